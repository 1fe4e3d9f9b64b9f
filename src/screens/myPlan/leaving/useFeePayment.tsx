/*
 * Ends a plan from its fee page in one of two ways. With a fee, usePlanPayment takes the payment,
 * send ends the plan with it and onPaid opens the receipt; with nothing due, useUnsubscribePlan
 * ends it directly. The page sees one leave and one busy for both, and gets stage and chooseAgain
 * for the payment's own pages.
 */
import { useNavigation } from '@react-navigation/native';

import { useAction } from '../../../components/useAction';
import type { HeldPlan } from '../../../graphql/AccountQueries';
import { showAlert } from '../../../platform/alert';
import { client } from '../../../services/client';
import { Unanswered } from '../../../services/failure';
import { keepCard } from '../../../services/plans/keepCard';
import { type EndedPlan, justEnded } from '../../../services/plans/held';
import { usePlanPayment } from '../../../services/plans/usePlanPayment';
import { PaymentStore } from '../../../stores/PaymentStore';
import { errorText } from '../../../utils/errorText';
import { UserSubscriptionPlanToCancel } from '../graphql/feeDocuments';
import { UnsubscriptionSuccessTransaction } from './UnsubscriptionSuccessTransaction';
import { useUnsubscribePlan } from './useUnsubscribePlan';

type Fee = { fee: number | undefined; askPrice: () => Promise<number | undefined> };

/** Leaves a plan by paying its fee once; or, where nothing is due, at once. */
export function useFeePayment(plan: HeldPlan | undefined, { fee = 0, askPrice }: Fee, deleteType?: boolean) {
  const navigation = useNavigation();
  const { unsubscribePlan, busy: isEnding } = useUnsubscribePlan();

  // Without a plan the subscription is 0, but leave then does nothing. The same check is what
  // plan! in send relies on.
  const { stage, pay, chooseAgain } = usePlanPayment<EndedPlan>({
    change: { kind: 'leave', subscription: plan?.id ?? 0, reference: plan?.recurringPaymentId },
    amount: fee,
    askPrice,
    // A refusal by the bank is left to usePlanPayment; another one is told here, with 'stay' as
    // the answer.
    onCardRefused({ by, reason }) {
      if (by === 'bank') return undefined;
      showAlert({ title: reason });
      return 'stay';
    },
    async send({ tokenId, authenticationId: authId }) {
      const variables = { subsId: plan!.id, tokenId, authId };
      const { data } = await client.mutate({ mutation: UserSubscriptionPlanToCancel, variables });
      // An answer without a record doesn't tell whether the plan has ended, so it counts as no
      // answer rather than as a refusal.
      if (!data?.subscriptionPlanToCancel) throw new Unanswered();
      return justEnded(data.subscriptionPlanToCancel);
    },
    onPaid({ plan: ended, paid, purchase }) {
      // A card that was given for this payment only is kept nowhere.
      if (paid && !PaymentStore.store.isForOnce) keepCard();
      const page = <UnsubscriptionSuccessTransaction purchase={purchase} ended={ended} amountPaid={paid} deleteType={deleteType} />;
      navigation.navigate('SubscriptionTransactionSnapshot', { Content: page });
    },
  });
  const { run, busy } = useAction(pay, { spinner: false, onFailure: (failure) => showAlert({ title: errorText(failure) }) });

  // A fee of 500 goes through the payment, one of 0 ends the plan at once. An unknown fee comes in
  // as 0 too, so the button belongs where the fee has been read, as it does on the page.
  function leave() {
    if (plan) void (fee > 0 ? run() : unsubscribePlan(plan));
  }

  return { stage, leave, chooseAgain, busy: busy || isEnding };
}
