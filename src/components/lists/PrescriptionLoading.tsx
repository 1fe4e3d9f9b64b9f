/*
 * Draws `page` placeholder rows, each a circle beside two bars, in a scroll view of its own.
 */
import { Dimensions, ScrollView, StyleSheet, View } from 'react-native';

import { Shimmer } from '../../components/lists/Shimmer';

/**
 * Read once when the module loads, so the bars keep their width after a rotation or resize. In a
 * window 400 wide they measure 200 and 280.
 */
const { width } = Dimensions.get('window');

/** Stands in for a list of pictures with two lines each. `page`: how many rows. */
export function PrescriptionLoading({ page = 10 }: { page?: number }) {
  // The rows hold no state and keep their order, so the index will do as key.
  return (
    <ScrollView showsVerticalScrollIndicator={false} style={styles.fill} contentContainerStyle={styles.rows}>
      {Array.from({ length: page }, (_, row) => (
        <View key={row} style={styles.row}>
          <Shimmer width={50} height={50} radius={25} />
          <View style={styles.bars}>
            <Shimmer width={width / 2} height={20} radius={5} />
            <Shimmer width={width * 0.7} height={30} radius={5} />
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  rows: { gap: 10 },
  row: { flexDirection: 'row', gap: 10 },
  bars: { gap: 10 },
});
