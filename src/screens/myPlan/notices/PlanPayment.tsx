/*
 * Finds the card that a plan is charged to and shows its picture, processor and last digits. The
 * account's cards come from a query, and the plan's `tokenId` picks one of them.
 */
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { Section } from '../../../components/checkout/Section';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { HeldPlan } from '../../../graphql/AccountQueries';
import { GET_TOKENIZED_PAYMENT_CARDS } from '../../../graphql/PaymentQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { getCardImage, lastDigits } from '../../../services/payments/methods';

/** The card that a plan is charged to, while the account still has it. */
export function PlanPayment({ plan }: { plan?: HeldPlan }) {
  // With these Apollo options cached cards can show while the request runs, and data that arrives
  // together with errors is still used.
  const { data } = useFreshQuery(GET_TOKENIZED_PAYMENT_CARDS, { fetchPolicy: 'cache-and-network', errorPolicy: 'all' });
  // No plan, no `tokenId`, cards that haven't loaded and a card that is gone all give a falsy
  // value here, so each ends in `null` below.
  const card = plan?.tokenId && data?.tokenizedPaymentCards?.find(({ tokenId }) => tokenId === plan.tokenId);
  if (!card) return null;
  return (
    <View style={styles.block}>
      <Section title="Payment option">
        <View style={styles.card}>
          <Picture source={getCardImage(card.maskedCardNumber)} width={40} height={40} />
          <Text font="Gilroy-Bold" size="md">
            {card.paymentProcessor} {lastDigits(card.maskedCardNumber)}
          </Text>
        </View>
      </Section>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignSelf: 'stretch' },
  card: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
});
