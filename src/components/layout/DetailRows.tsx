import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { radii, space } from '../../assets/tokens';
import { Text } from '../Text';

export type DetailRow = {
  label: string;
  /** Small, behind the label: "(incl. VAT)". */
  note?: string;
  value: ReactNode;
  /** Of a value that is plain text. */
  color?: string;
  /** What the others lead to: it stands out. */
  isTotal?: boolean;
};

type Props = {
  title: string;
  rows: readonly DetailRow[];
  /** With lines around them, under a larger title. */
  isTable?: boolean;
};

/** What was booked, paid or sent, line by line under a title. */
export function DetailRows({ title, rows, isTable = false }: Props) {
  return (
    <View style={styles.block}>
      <Text role="heading" font="Gilroy-Bold" size={isTable ? 'xl' : 'md'}>
        {title}
      </Text>
      <View style={isTable ? styles.table : styles.rows}>
        {rows.map(({ label, note, value, color, isTotal }, index) => (
          <View key={label} style={[styles.row, isTable && styles.cell, isTable && index > 0 && styles.line]}>
            <Text font={isTotal ? 'Gilroy-Bold' : undefined} color={isTotal ? undefined : Colors.secondaryBlack} style={styles.label}>
              {label}
              {note && <Text size="2xs" color={Colors.secondaryBlack}>{` ${note}`}</Text>}
            </Text>
            {typeof value === 'string' ? (
              <Text font="Gilroy-Bold" size={isTotal ? 'md' : undefined} color={color} align="right" selectable style={styles.value}>
                {value}
              </Text>
            ) : (
              value
            )}
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: space(3), alignSelf: 'stretch' },
  rows: { gap: space(3) },
  table: { borderWidth: 1, borderRadius: radii.card, borderColor: Colors.lighterGray },
  cell: { padding: space(3) },
  line: { borderTopWidth: 1, borderColor: Colors.lighterGray },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: space(4) },
  label: { flexShrink: 0, maxWidth: '60%' },
  // Long numbers without a blank break, also in a browser.
  value: { flexShrink: 1, minWidth: 0 },
});
