/*
 * Draws grey bars in the rough shape of a cart while there is nothing to show yet. The screen uses
 * it while the place is looked for, and the list while the cart is read, so the picture stays the
 * same from one wait to the next.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { HorizontalRule } from '../../../components/layout/HorizontalRule';
import { Shimmer } from '../../../components/lists/Shimmer';

/** A pharmacy and its line while the cart loads. */
export function CartSkeletonUI() {
  // The bars mean nothing to a screen reader, so the outer view announces the whole as one
  // progress bar. The round bar has the 35 by 35 of the pharmacy's logo in StoreRow.
  return (
    <View role="progressbar" aria-label="Loading">
      <View style={styles.row}>
        <Shimmer width={20} height={20} />
        <Shimmer width={35} height={35} radius={17.5} />
        <View style={styles.bars}>
          <Shimmer width="80%" radius={8} />
          <Shimmer width="25%" height={12} radius={6} />
        </View>
      </View>
      <HorizontalRule height={2} color={Colors.lightGrayer} />
      <View style={styles.row}>
        <Shimmer width={20} height={20} />
        <Shimmer width={50} height={50} />
        <View style={styles.bars}>
          <Shimmer width="80%" radius={8} />
          <Shimmer width="25%" height={12} radius={6} />
          <Shimmer width={100} height={30} radius={15} />
        </View>
        <Shimmer width="20%" style={styles.price} />
      </View>
      <Shimmer width="95%" height={40} style={styles.instruction} />
    </View>
  );
}

/**
 * The row centres its parts vertically; price opts out and stays at the top, beside the first bar.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), padding: space(4) },
  bars: { flex: 1, gap: space(2) },
  price: { alignSelf: 'flex-start' },
  instruction: { alignSelf: 'center' },
});
