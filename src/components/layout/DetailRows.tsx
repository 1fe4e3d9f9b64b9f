import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { Text } from '../Text';

export type DetailRow = {
  label: string;
  /** Small, behind the label: "(incl. VAT)". */
  note?: string;
  value: ReactNode;
  /** Of a value that is plain text. */
  color?: string;
  /** What the others add up to, such as the amount that was paid. */
  isMain?: boolean;
};

/** What was booked, paid or sent, line by line under a title. */
export function DetailRows({ title, rows }: { title: string; rows: readonly DetailRow[] }) {
  return (
    <View style={styles.block}>
      <Text role="heading" font="Gilroy-Bold" size="md">
        {title}
      </Text>
      {rows.map(({ label, note, value, color, isMain }) => (
        <View key={label} style={styles.row}>
          <Text font={isMain ? 'Gilroy-Bold' : undefined} color={isMain ? undefined : Colors.secondaryBlack} style={styles.label}>
            {label}
            {note && <Text size="2xs" color={Colors.secondaryBlack}>{` ${note}`}</Text>}
          </Text>
          {typeof value === 'string' ? (
            <Text font="Gilroy-Bold" size={isMain ? 'md' : undefined} color={color} align="right" selectable style={styles.value}>
              {value}
            </Text>
          ) : (
            value
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: space(3), alignSelf: 'stretch' },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: space(4) },
  label: { flexShrink: 0, maxWidth: '60%' },
  // Long numbers without a blank break, also in a browser.
  value: { flexShrink: 1, minWidth: 0 },
});
