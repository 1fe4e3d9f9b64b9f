/*
 * Works out what moving to another plan costs, takes the payment and swaps the page for a receipt
 * once the backend has confirmed the move. Both exported screens feed their route params and a
 * direction into one shared component. The fee for leaving the present plan comes from a query and
 * is added to the new plan's price; that sum drives the page, and it is worked out anew from a
 * refetch when the payment asks for the price. A result from the backend is kept in state and
 * takes precedence over the payment pages, which in turn take precedence over the checkout itself.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { PageState } from '../../../components/layout/PageState';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { ListMessage } from '../../../components/lists/ListMessage';
import { LoadingSpinner } from '../../../components/overlays/LoadingSpinner';
import { AmounToPay } from '../../../components/payments/AmounToPay';
import { PaymentOption } from '../../../components/payments/PaymentOption';
import { planPaymentPage } from '../../../components/plans/planPaymentPage';
import { SubscriptionError } from '../../../components/plans/SubscriptionError';
import { useAction } from '../../../components/useAction';
import { PreTerminationFee } from '../../../graphql/SupportQueries';
import { useParams } from '../../../navigation/useParams';
import { showAlert } from '../../../platform/alert';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { planPrice } from '../../../services/plans/planPrice';
import { usePlanPayment } from '../../../services/plans/usePlanPayment';
import { errorText } from '../../../utils/errorText';
import { PlanNotFound } from '../current/PlanNotFound';
import { feeOf } from '../leaving/fee';
import { FeeCard, ItemTotal } from '../leaving/FeeCard';
import type { PlanChange } from '../routes';
import { changePlan, type ChangedPlan, type Direction } from './changePlan';
import { SuccessTransaction } from './SuccessTransaction';

/** What a plan costs more for somebody else beside its holder. */
const DEPENDENT = 99;

/**
 * The two screens differ only in the route they read and in the direction, which picks the
 * mutation and, further down, whether the inactivity option is on.
 */
export const UpgradeSubscription = () => <ChangeCheckout direction="Upgrade" {...useParams('UpgradeSubscriptions')} />;
export const DowngradeSubscription = () => <ChangeCheckout direction="Downgrade" {...useParams('DowngradeSubscriptions')} />;

/** Pays for another plan in place of the present one, and the fee for leaving that. Nothing in the app opens it yet. */
function ChangeCheckout({ direction, plan, currentPlan, dependent }: PlanChange & { direction: Direction }) {
  // Without a present plan there are no query options at all, since the fee can't be asked for
  // without its id. 'network-only' keeps an old quote in the cache from deciding what is charged.
  const asked = currentPlan && ({ variables: { subsId: currentPlan.id }, fetchPolicy: 'network-only' } as const);
  const { data, loading, error, refetch } = useFreshQuery(PreTerminationFee, asked);
  const quote = data?.preTerminationFee;
  const fee = feeOf(quote);
  const price = plan && planPrice(plan).price;
  // Gives undefined unless both the fee and the price are known, so a half-known sum never passes
  // for a total. The tests are against undefined because a fee of 0 is a valid one: price 500,
  // dependent and fee 1000 give 500 + 99 + 1000 = 1599, while fee 0 without a dependent gives 500.
  const totalWith = (due: number | undefined) => (due !== undefined && price !== undefined ? price + (dependent ? DEPENDENT : 0) + due : undefined);
  const total = totalWith(fee);

  // Stays undefined until the payment has gone through; setting it is what turns this page into
  // the receipt.
  const [changed, setChanged] = useState<{ plan: ChangedPlan; purchase?: string }>();
  // pay is split off to be run by the button, and the rest of the payment's state goes to
  // planPaymentPage. The zeros below only fill in for values that aren't known yet; the pay button
  // isn't drawn while a plan is missing.
  const { pay, ...payment } = usePlanPayment<ChangedPlan>({
    change: { kind: 'change', subscription: currentPlan?.id ?? 0, plan: plan?.id ?? 0 },
    amount: total ?? 0,
    // Refetches the quote and adds it up by the same totalWith as the page, so the shown and the
    // asked price can't follow different rules. If the answer holds no fee, this gives undefined,
    // not a sum without it.
    askPrice: async () => totalWith(feeOf((await refetch()).data?.preTerminationFee)),
    onCardRefused({ by, reason }) {
      showAlert({ title: by === 'bank' ? 'Failed to Authenticate' : reason });
      return by === 'bank' ? undefined : 'stay';
    },
    // The assertions hold because pay is reached through the button alone, and content() draws
    // that only after it has found both plans.
    send: (card) => changePlan(direction, currentPlan!, plan!, card),
    onPaid: setChanged,
  });
  // The general spinner is off because busy is handed to the pay bar instead. A failure that pay
  // throws ends up in an alert.
  const { run, busy } = useAction(pay, { spinner: false, onFailure: (failure) => showAlert({ title: errorText(failure) }) });

  if (changed) return <SuccessTransaction purchase={changed.purchase} subscription={changed.plan} />;
  // The second argument is the page for a failed payment. Both of its buttons lead back to
  // choosing how to pay, so trying again starts from there and sends nothing by itself.
  const page = planPaymentPage(
    payment,
    <BaseScreen>
      <SubscriptionError page="Failed Payment Transaction Upgrade Downgrade Subscription" onclose={payment.chooseAgain} tryAgain={payment.chooseAgain} />
    </BaseScreen>,
  );
  // This has to come after every hook above, as an earlier return would change the order of hooks
  // between renders.
  if (page) return page;

  function content() {
    if (!plan || !currentPlan) return <PlanNotFound />;
    const unread = <ListMessage title="The price could not be read" onRetry={refetch} />;
    return (
      <PageState of={total} loading={loading} error={error} refetch={refetch} whileLoading={<LoadingSpinner />} gone={unread}>
        {(due) => (
          <>
            <ScrollView contentContainerStyle={styles.content}>
              <FeeCard quote={quote!} fee={fee!} plan={{ name: plan.name ?? '', price: price ?? 0 }} />
              <PaymentOption />
              <ItemTotal amount={due} />
            </ScrollView>
            <AmounToPay amount={due} busy={busy} onPayment={run} />
          </>
        )}
      </PageState>
    );
  }

  return (
    <BaseScreen backgroundColor={Colors.lightGrayer} enableInactivity={direction === 'Downgrade'}>
      <ProfileHeader title="checkout" viewProfile={false} style={styles.header} />
      {content()}
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { gap: space(3), padding: space(4) },
});
