/*
 * Shows the price on a plan's card, with the old one struck through above it if there is a
 * discount. The plan comes in spread as props and goes whole to planPrice and pricedPeriod.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { greys } from '../../../assets/tokens';
import { Text } from '../../../components/Text';
import type { SubscriptionPlan } from '../../../graphql/AccountQueries';
import { planPrice, pricedPeriod } from '../../../services/plans/planPrice';
import { peso } from '../../../utils/money';

/**
 * Puts a slash before the period and writes it in lower case: "Month" becomes "/month".
 */
const TypePayment = ({ type }: { type: string }) => (
  <Text size="xs" color={greys['gray.500']}>
    /<Text font="Gilroy-Bold" size="xs" color={Colors.black}>{type.toLowerCase()}</Text>
  </Text>
);

/** What a plan costs, and what it would without its discount. */
export function PriceBox(plan: SubscriptionPlan) {
  const { recurring, price, isDiscounted } = planPrice(plan);
  // An empty string means no period, and then the slash is left out too.
  const period = pricedPeriod(plan);
  return (
    <View>
      {isDiscounted && (
        <Text size="xs" color={greys['gray.500']} style={styles.struck} aria-label={`Instead of ${peso(recurring)}`}>
          {peso(recurring)}
        </Text>
      )}
      <Text font="Gilroy-Bold" size="xl">
        {peso(price)}
        {period !== '' && <TypePayment type={period} />}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ struck: { textDecorationLine: 'line-through' } });
