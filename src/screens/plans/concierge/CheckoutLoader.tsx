/*
 * Draws placeholders in the layout of the checkout while its price is not there yet. The page
 * stacks segment rows and the summary's bars in a scroll view and keeps the foot outside it, so
 * the foot stays put while the rest scrolls. The summary's part is exported on its own because the
 * order summary and the success page also show it while they wait.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Shimmer } from '../../../components/lists/Shimmer';
import { SegmentsLoading } from '../../../components/plans/SegmentsLoading';

const ListSummary = () => {
  // The bars take shares of the window's width, so they follow a rotation: at 400 wide they are
  // 200 and 100, and the row's space-between leaves the other 100 as the gap.
  const { width } = useWindowDimensions();
  return (
    <View style={styles.row}>
      <Shimmer width={width * 0.5} height={20} />
      <Shimmer width={width * 0.25} height={20} />
    </View>
  );
};

/** Stands in for what an order is made of. */
export function CheckoutOrderSummaryLoader() {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.summary}>
      <Shimmer width={width * 0.3} height={20} />
      <ListSummary />
      <ListSummary />
      <ListSummary />
    </View>
  );
}

function CheckoutFooterLoader() {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.foot}>
      <View style={styles.row}>
        <Shimmer width={width * 0.35} height={20} />
        <Shimmer width={width * 0.25} height={20} />
      </View>
      <Shimmer height={50} radius={25} />
    </View>
  );
}

/** Stands in for the checkout until it knows its price. */
export const CheckoutLoader = () => (
  <>
    <ScrollView contentContainerStyle={styles.page}>
      {[0, 1, 2, 3].map((row) => (
        <SegmentsLoading key={row} />
      ))}
      <CheckoutOrderSummaryLoader />
    </ScrollView>
    <CheckoutFooterLoader />
  </>
);

const styles = StyleSheet.create({
  page: { gap: space(4), padding: space(4) },
  summary: { gap: space(3) },
  foot: { gap: space(3), padding: space(4), borderTopWidth: 1, borderColor: Colors.lighterGray, backgroundColor: Colors.white },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
});
