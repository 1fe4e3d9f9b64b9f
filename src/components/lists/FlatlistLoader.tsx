import { StyleSheet, View } from 'react-native';

import { space } from '../../assets/tokens';
import { Shimmer } from './Shimmer';

const rows = Array.from({ length: 20 }, (_, row) => row);

/** Stands in for a list of records while it loads. */
export function FlatlistLoader() {
  return (
    <View role="progressbar" aria-label="Loading" style={styles.list}>
      {rows.map((row) => (
        <View key={row} style={styles.row}>
          <Shimmer width={39} height={39} radius={8} />
          <View style={styles.lines}>
            <Shimmer width="80%" height={14} />
            <Shimmer width="55%" height={12} />
          </View>
          <Shimmer width={56} height={12} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flexShrink: 1, width: '100%', overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), paddingHorizontal: space(4), paddingVertical: space(3) },
  lines: { flex: 1, gap: 10 },
});
