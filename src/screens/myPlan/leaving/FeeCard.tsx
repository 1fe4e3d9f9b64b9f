/*
 * Draws the checkout cards for leaving a plan. FeeCard puts the fee above the consumed inclusions
 * of the quote, with the plan that follows on top if there is one, and ItemTotal shows a single
 * amount. Both are built from Row. No sums are made here: fee and amount come from the caller, and
 * the quote only supplies the breakdown.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Section } from '../../../components/checkout/Section';
import { Separator } from '../../../components/layout/Separator';
import { Text } from '../../../components/Text';
import type { PreTerminationFeeQuote } from '../../../graphql/SupportQueries';
import { numberFormat } from '../../../utils/CommonUtils';

/**
 * The count is compared with undefined so that a 0 is shown as well. A plain count && would leave
 * a bare 0 in the View, and React Native raises an error for text outside a Text.
 */
const Row = ({ label, count, value, bold }: { label: string; count?: number; value: string; bold?: boolean }) => (
  <View style={styles.row}>
    <Text font={bold ? 'Gilroy-Bold' : undefined} style={styles.label}>
      {label}
    </Text>
    {count !== undefined && <Text>{count}</Text>}
    <Text font={bold ? 'Gilroy-Bold' : undefined}>{value}</Text>
  </View>
);

type Inclusion = NonNullable<PreTerminationFeeQuote['usagesBreakdown']>[number];

/** What was used, how often, and what it costs outside the plan. */
const InclusionConsumed = ({ skuName, consumedCount, skuRetailPrice }: Inclusion) => (
  <View style={[styles.row, styles.inclusion]}>
    <Text size="xs" color={Colors.secondaryBlack} style={styles.name}>
      {skuName}
    </Text>
    <Text size="xs" color={Colors.secondaryBlack}>
      {consumedCount}
    </Text>
    <Text size="xs" color={Colors.secondaryBlack} align="right" style={styles.price}>
      {`₱ ${skuRetailPrice ?? 0}`}
    </Text>
  </View>
);

type Props = {
  quote: PreTerminationFeeQuote;
  /**
   * Passed beside the quote because it has already been read as a number; the quote's own
   * preterminationFee isn't used here.
   */
  fee: number;
  /** The plan that follows. */
  plan?: { name: string; price: number };
};

/** The fee for leaving a plan, and what it is made of. */
export function FeeCard({ quote, fee, plan }: Props) {
  // Anything but an array, such as null, counts as nothing used: the total stays, with no rows
  // below it.
  const used = Array.isArray(quote.usagesBreakdown) ? quote.usagesBreakdown : [];
  return (
    <Section title="Subscriptions">
      {plan && <Row bold label={plan.name} count={1} value={`₱ ${numberFormat(plan.price)}`} />}
      <Row bold label="Pre-termination" value={`₱ ${numberFormat(fee)}`} />
      <Separator />
      <Row label="Consumed inclusions" value={`₱ ${quote.totalRetailPriceOfConsumedEntitlements ?? 0}`} />
      {used.map((inclusion, index) => (
        <InclusionConsumed key={index} {...inclusion} />
      ))}
    </Section>
  );
}

export const ItemTotal = ({ amount }: { amount: number }) => (
  <Section title="Order summary">
    <Row label="Item total" value={`₱${numberFormat(amount)}`} />
  </Section>
);

/**
 * A long label shrinks instead of pushing its price out of the row. Among the inclusions the name
 * takes the free width, and the least width of the price keeps short prices in one column.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: space(3) },
  label: { flexShrink: 1 },
  inclusion: { paddingLeft: space(4) },
  name: { flex: 1 },
  price: { minWidth: 64 },
});
