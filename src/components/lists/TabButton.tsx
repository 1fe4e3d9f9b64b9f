import { ScrollView, StyleSheet } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { Text } from '../Text';

type Props<Value extends string> = { tabs: readonly { title: string; value: Value }[]; selected: Value; onPress: (value: Value) => void };

/** A row of pills of which one is chosen; it scrolls when it is too long. */
export function TabButton<Value extends string>({ tabs, selected, onPress }: Props<Value>) {
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.row} contentContainerStyle={styles.pills} role="radiogroup">
      {tabs.map(({ title, value }) => {
        const isSelected = value === selected;
        return (
          <Press key={value} role="radio" aria-checked={isSelected} onPress={() => onPress(value)} feedback="dim" style={[styles.pill, isSelected && styles.selected]}>
            <Text font="Gilroy-Bold" color={isSelected ? Colors.white : Colors.textLightGray}>
              {title}
            </Text>
          </Press>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  pills: { gap: space(2) },
  pill: { minHeight: 40, justifyContent: 'center', paddingHorizontal: space(4), borderRadius: 20, backgroundColor: Colors.lighterGray },
  selected: { backgroundColor: Colors.bgDark },
});
