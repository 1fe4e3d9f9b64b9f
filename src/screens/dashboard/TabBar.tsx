import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { Pressable, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { Text } from '../../components/Text';

/** The row of tabs at the foot of the dashboard. */
export function TabBar({ state, descriptors, navigation }: BottomTabBarProps) {
  return (
    <View role="navigation" style={styles.bar}>
      {state.routes.map((route, index) => {
        const { options } = descriptors[route.key];
        const { tabBarLabel, title, tabBarIcon, tabBarAccessibilityLabel } = options;
        const focused = index === state.index;
        const color = focused ? Colors.primary : Colors.unfocusedGray;

        function onPress() {
          const { defaultPrevented } = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
          if (!focused && !defaultPrevented) navigation.navigate(route.name, route.params);
        }

        return (
          <Pressable
            key={route.key}
            role="button"
            aria-label={tabBarAccessibilityLabel}
            aria-current={focused}
            accessibilityState={{ selected: focused }}
            onPress={onPress}
            onLongPress={() => navigation.emit({ type: 'tabLongPress', target: route.key })}
            style={styles.item}
          >
            <View style={styles.icon}>{tabBarIcon?.({ focused, color, size: 25 })}</View>
            <Text size="xs" color={color}>
              {typeof tabBarLabel === 'string' ? tabBarLabel : (title ?? route.name)}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 80,
    backgroundColor: Colors.white,
    boxShadow: '0 -4px 16px rgba(30, 34, 46, 0.08)',
  },
  icon: { height: 28, justifyContent: 'center' },
  item: { flex: 1, height: 64, alignItems: 'center', justifyContent: 'center', gap: 4 },
});
