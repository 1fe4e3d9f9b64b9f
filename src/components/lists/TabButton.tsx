import { ScrollView, StyleSheet } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { Text } from '../Text';

type Props<Value extends string | number> = {
  tabs: readonly { title: string; value: Value }[];
  selected: Value;
  onPress: (value: Value) => void;
  /** Larger pills of one width, of which only the chosen one has a ground. */
  quiet?: boolean;
  /** Where the first pill begins, in a row that runs from edge to edge. */
  inset?: number;
};

/** A row of pills of which one is chosen; it scrolls when it is too long. */
export function TabButton<Value extends string | number>({ tabs, selected, onPress, quiet = false, inset = 0 }: Props<Value>) {
  return (
    // Nested: on pages that a swipe changes, a swipe over the pills is theirs.
    <ScrollView horizontal nestedScrollEnabled showsHorizontalScrollIndicator={false} style={styles.row} contentContainerStyle={[styles.pills, quiet && styles.apart, { paddingHorizontal: inset }]} role="radiogroup">
      {tabs.map(({ title, value }) => {
        const isSelected = value === selected;
        return (
          <Press key={value} role="radio" aria-checked={isSelected} onPress={() => onPress(value)} feedback="dim" style={[styles.pill, quiet && styles.quiet, isSelected && styles.selected]}>
            <Text font="Gilroy-Bold" size={quiet ? 'md' : 'sm'} color={isSelected ? Colors.white : Colors.textLightGray}>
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
  apart: { gap: 11 },
  pill: { minHeight: 40, justifyContent: 'center', paddingHorizontal: space(4), borderRadius: 20, backgroundColor: Colors.lighterGray },
  quiet: { minWidth: 110, alignItems: 'center', paddingHorizontal: space(2), backgroundColor: 'transparent' },
  selected: { backgroundColor: Colors.bgDark },
});
