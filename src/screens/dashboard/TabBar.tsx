/*
 * Draws one button per route from the navigator's state and turns presses into navigation events.
 * The bar has no state of its own: the focused tab comes from state.index, icons and labels from
 * each route's options. Listeners hear of a press first and can stop the move.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '../../assets/colors';
import { Press } from '../../components/buttons/Press';
import { Text } from '../../components/Text';

const HEIGHT = 80;
/** A phone's strip for gestures takes no more: the tabs are clear of it. Android's three buttons would cover them. */
const STRIP = 34;

/** The row of tabs at the foot of the dashboard. */
export function TabBar({ state, descriptors, navigation }: BottomTabBarProps) {
  const { bottom } = useSafeAreaInsets();
  // An inset of 34 or less adds nothing and the bar stays 80 high; an inset of 48 makes it 128,
  // with the extra 48 as padding below the tabs.
  const buttons = bottom > STRIP ? bottom : 0;
  return (
    <View role="navigation" style={[styles.bar, { height: HEIGHT + buttons, paddingBottom: buttons }]}>
      {state.routes.map((route, index) => {
        const { options } = descriptors[route.key];
        // Only a string is taken from tabBarLabel; a label given as a function falls through to
        // the title, then to the route name.
        const { tabBarLabel, title, tabBarIcon, tabBarAccessibilityLabel } = options;
        const focused = index === state.index;
        const color = focused ? Colors.primary : Colors.unfocusedGray;

        function onPress() {
          // Sent for the focused tab too, so its screen can react to a second press; a listener
          // that calls preventDefault keeps the navigation from happening.
          const { defaultPrevented } = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
          // By name alone: old params would open again what they once led to.
          if (!focused && !defaultPrevented) navigation.navigate(route.name);
        }

        return (
          <Press
            key={route.key}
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
          </Press>
        );
      })}
    </View>
  );
}

/**
 * Items are 64 high in the 80 left after the padding, so 8 stays free above and below. Icons get
 * 28, enough for the 27 of the messages icon, which keeps the labels level.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Colors.white,
    boxShadow: '0 -4px 16px rgba(30, 34, 46, 0.08)',
  },
  icon: { height: 28, justifyContent: 'center' },
  item: { flex: 1, height: 64, alignItems: 'center', justifyContent: 'center', gap: 4 },
});
