/*
 * Draws the checkout of one plan and leaves the buying to its hook. The plan from the route is
 * just the start: the hook may replace it with the same plan at a new price, so name, price and
 * lock-in text are all read from the plan it returns. The pay button calls buy, and the result
 * comes back as a busy state, a payment page or a notice about a plan already held.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { AmountRow } from '../../../components/checkout/AmountRow';
import { Section } from '../../../components/checkout/Section';
import { HorizontalRule } from '../../../components/layout/HorizontalRule';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { AmounToPay } from '../../../components/payments/AmounToPay';
import { PaymentOption } from '../../../components/payments/PaymentOption';
import { planPaymentPage } from '../../../components/plans/planPaymentPage';
import { Text } from '../../../components/Text';
import { useParams } from '../../../navigation/useParams';
import { lockInNotice, planPrice } from '../../../services/plans/planPrice';
import { numberFormat } from '../../../utils/CommonUtils';
import { asWritten, peso } from '../../../utils/money';
import { SameSubscriptionToSubscribeModal, UpgradeDownGrade } from '../details/notices';
import { OneItem } from './OneItem';
import { useSubscriptionPayment } from './useSubscriptionPayment';

/** Buys a plan with a card, which pays its later bills too. */
export function SubscriptionCheckoutMain() {
  // What remains in payment is the state of the card payment, which goes to planPaymentPage as a
  // whole.
  const { plan, buy, busy, holding, closeNotice, ...payment } = useSubscriptionPayment(useParams('SubscriptionCheckout').plan);
  const { price } = planPrice(plan);
  const lockIn = lockInNotice(plan);

  const page = planPaymentPage(payment);
  // A running payment that needs a page of its own takes the place of the checkout. The hooks
  // stand above this return, since React needs them to run in the same order on every render.
  if (page) return page;
  // The holding has one value at a time, so at most one of the two notices is open, and closing
  // either sets it back to "nothing". The current plan is read after the check for "another", as
  // the other cases needn't have one to show.
  return (
    <BaseScreen backgroundColor={Colors.lightGrayer}>
      <ProfileHeader title="Checkout" viewProfile={false} style={styles.header} />
      <HorizontalRule height={3.5} color={Colors.primary} />
      <ScrollView contentContainerStyle={styles.content}>
        <OneItem name={plan.name} amount={peso(price)} />
        <PaymentOption startsWithDefault />
        <Section title="Order summary">
          <AmountRow label="Item total" value={asWritten('₱', numberFormat(price))} />
          {lockIn && (
            <Text size="xs" color={Colors.secondaryBlack}>
              {lockIn}
            </Text>
          )}
        </Section>
      </ScrollView>
      <AmounToPay needsCard amount={price} busy={busy} onPayment={buy} />
      <SameSubscriptionToSubscribeModal open={holding.holds === 'this'} onClose={closeNotice} />
      <UpgradeDownGrade visible={holding.holds === 'another'} close={closeNotice} plan={holding.holds === 'another' ? holding.current : undefined} newPlan={plan} />
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { gap: space(3), padding: space(4) },
});
