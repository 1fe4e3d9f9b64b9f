/*
 * Shows the price block of a plan. planPrice splits the plan into the recurring price, the price
 * due first and whether they differ by a discount; the row with the old price and the percentage
 * appears just for a discounted plan. The period after the price comes from pricedPeriod.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { greys, space } from '../../../assets/tokens';
import { Text } from '../../../components/Text';
import type { SubscriptionPlan } from '../../../graphql/AccountQueries';
import { discountPercent, per, planPrice, pricedPeriod } from '../../../services/plans/planPrice';
import { peso } from '../../../utils/money';

/** What a plan costs, and by how much the first period is cheaper. */
export function DicountedCard({ data }: { data: SubscriptionPlan }) {
  // With a discount, `recurring` is struck through above and `price` stands large below it;
  // without one, `price` stands alone. The label "Instead of …" tells a screen reader what the
  // line through the number tells the eye.
  const { recurring, price, isDiscounted } = planPrice(data);
  return (
    <View>
      {isDiscounted && (
        <View style={styles.row}>
          <Text size="md" color={greys['gray.400']} style={styles.struck} aria-label={`Instead of ${peso(recurring)}`}>
            {peso(recurring)}
          </Text>
          <Text font="Gilroy-Bold" color={Colors.textWarning}>
            {discountPercent(data)}% OFF
          </Text>
        </View>
      )}
      <Text font="Gilroy-Bold" size="3xl" color={isDiscounted ? Colors.primary : undefined}>
        {peso(price)}
        <Text size="md" color={isDiscounted ? Colors.primary : undefined}>
          {per(pricedPeriod(data))}
        </Text>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
  struck: { textDecorationLine: 'line-through' },
});
