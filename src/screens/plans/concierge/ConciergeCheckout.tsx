/*
 * Prices the plan with the chosen discount, shows what the price is made of and hands the same
 * discounts to the payment. A discount ID and a voucher exclude each other: each control is told
 * that it is prohibited while the other is in use. A change of either alters the query's variables
 * and comes back as a new total and new lines. Once the payment has a page of its own to show,
 * that page takes the place of the checkout.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { idDiscount, usePriceAnswer } from '../../../components/checkout/priceAnswer';
import { useRefusedDiscount } from '../../../components/checkout/useRefusedDiscount';
import { PWDSRID } from '../../../components/ids/PWDSRID';
import { HorizontalRule } from '../../../components/layout/HorizontalRule';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { ListFailure } from '../../../components/lists/ListFailure';
import { AmounToPay } from '../../../components/payments/AmounToPay';
import { PaymentOption } from '../../../components/payments/PaymentOption';
import { planPaymentPage } from '../../../components/plans/planPaymentPage';
import type { VerifiedVoucher } from '../../../graphql/VoucherQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { DiscountIdStore } from '../../../stores/DiscountIdStore';
import { PaymentStore } from '../../../stores/PaymentStore';
import { toAmount } from '../../../utils/money';
import { OneItem } from '../checkout/OneItem';
import { SameSubscriptionToSubscribeModal } from '../details/notices';
import { CONCIERGE_ORDER_SUMMARY } from '../graphql/ConciergeSubscriptionQueries';
import { CONCIERGE } from '../packages/useBundles';
import type { ConciergeScreens } from '../routes';
import { CheckoutLoader } from './CheckoutLoader';
import { CheckoutOrderSummary } from './CheckoutOrderSummary';
import { PlanVoucher } from './PlanVoucher';
import { ConciergeTransactionFailed, showPlan } from './results';
import { useConciergePayment } from './useConciergePayment';

/** Buys the concierge's plan, with a discount ID or a promo code. */
export function ConciergeCheckout() {
  const navigation = useNavigation();
  const { planId = CONCIERGE } = useRoute<RouteProp<ConciergeScreens, 'ConciergeCheckout'>>().params ?? {};
  const { idSelected } = useSnapshot(DiscountIdStore.store);
  const [voucher, setVoucher] = useState<VerifiedVoucher | null>(null);
  const voucherCode = voucher?.verifyVoucher?.data?.voucher_code ?? undefined;
  // Spreading undefined adds no key, so without a code the input has no voucherCode at all; with
  // the code 'ABC' it gains { voucherCode: 'ABC' }. The query and the payment both take this
  // object, so what is priced and what is paid carry the same discounts.
  const discounts = { ...idDiscount(idSelected), ...(voucherCode && { voucherCode }) };

  // The network-only policy asks the server instead of answering from the cache, because a price
  // from an earlier visit may no longer hold.
  const { data, loading, error, partError, refetch } = useFreshQuery(CONCIERGE_ORDER_SUMMARY, { variables: { input: { planId, ...discounts } }, fetchPolicy: 'network-only' });
  const { price, lines, total, totalText } = usePriceAnswer(data?.subscriptionOrderSummary, loading);
  // The error counts as a refused discount only while there is an ID discount or a code to refuse.
  // The callback drops both kinds, so the next price is asked without them.
  useRefusedDiscount(idDiscount(idSelected) || voucherCode ? partError : undefined, () => {
    setVoucher(null);
    DiscountIdStore.reset();
  });
  // Hooks run on every render, also before there is a price, so 0 fills in for the amount until
  // then. It can't be paid, since the pay button is not drawn while the total is undefined.
  const { pay, busy, holds, ...payment } = useConciergePayment({
    planId,
    amount: total ?? 0,
    discounts,
    // Gives the payment a price fetched at that moment, not the total that has been standing on
    // the screen.
    askPrice: async () => toAmount((await refetch()).data?.subscriptionOrderSummary?.totalPayment as string),
  });

  // What another checkout chose has no say here, and nothing of this one stays.
  useEffect(() => {
    // Both stores live outside this component, so a payment method or an ID picked elsewhere would
    // otherwise still be set here.
    PaymentStore.resetPayment();
    DiscountIdStore.reset();
    return DiscountIdStore.reset;
  }, []);

  // This early return has to stay below the hooks: React needs the same hooks in the same order on
  // every render.
  const page = planPaymentPage(payment, <ConciergeTransactionFailed tryAgain={payment.chooseAgain} transactionId={payment.transactionId} isExpired={payment.isExpired} />);
  if (page) return page;

  function content() {
    // Without a total there is either the loader, while the price is being asked, or the failure
    // with a retry. With a total the page stays up even while a new price is asked, and the
    // summary shows its own loader.
    if (total === undefined) return price === 'asking' ? <CheckoutLoader /> : <ListFailure error={error ?? 'The price could not be read.'} refresh={refetch} />;
    // At a total of 0, for example after a discount that covers it all, there is nothing to
    // charge, so the payment options and the voucher are disabled.
    const isNothingDue = total <= 0;
    return (
      <>
        <ScrollView contentContainerStyle={styles.content}>
          <OneItem name="Concierge Plan" amount={`₱${totalText}`} />
          <PWDSRID isProhibited={voucher !== null} />
          <PaymentOption isEWallet disable={isNothingDue} />
          <PlanVoucher applied={voucher} onChange={setVoucher} isProhibited={idSelected !== null} disabled={isNothingDue} />
          <CheckoutOrderSummary totalPayment={totalText} breakPoints={lines} loading={price === 'asking'} />
        </ScrollView>
        <AmounToPay amount={total} price={price} busy={busy} onPayment={pay} askAgain={() => void refetch().catch(() => undefined)} />
      </>
    );
  }

  return (
    <BaseScreen backgroundColor={Colors.lightGrayer}>
      <ProfileHeader title="Checkout" viewProfile={false} onClose={navigation.goBack} style={styles.header} />
      <HorizontalRule height={3.5} color={Colors.primary} />
      {content()}
      <SameSubscriptionToSubscribeModal open={holds} onClose={showPlan} />
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { gap: space(3), padding: space(4) },
});
