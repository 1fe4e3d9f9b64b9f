/*
 * Runs the ending of a plan as one action and chooses what the person sees afterwards. The work
 * returns a function instead of showing anything itself: a toast when `endPlan` gives nothing
 * back, the receipt screen when it gives the ended plan. A run that fails goes a third way,
 * through the alert.
 */
import { useNavigation } from '@react-navigation/native';

import { showToast } from '../../../components/overlays/toast';
import { useAction } from '../../../components/useAction';
import type { HeldPlan } from '../../../graphql/AccountQueries';
import { showAlert } from '../../../platform/alert';
import { endPlan } from './endPlan';
import { UnsubscriptionSuccessTransaction } from './UnsubscriptionSuccessTransaction';

/** Ends a plan without a payment, and says so only once it has ended. */
export function useUnsubscribePlan() {
  const navigation = useNavigation();
  const { run, busy } = useAction(
    async (plan: HeldPlan, deleteType: boolean = false) => {
      const ended = await endPlan(plan);
      if (!ended) return () => showToast('Error: Failed to unsubscribe subscription', { closeOthers: true });
      return () => navigation.navigate('SubscriptionTransactionSnapshot', { Content: <UnsubscriptionSuccessTransaction ended={ended} amountPaid={0} deleteType={deleteType} /> });
    },
    {
      // Kept apart from the toast: here the outcome is unknown, so the text must not claim that
      // the plan is still held.
      onFailure: () =>
        showAlert({
          title: 'We don’t know yet whether your plan has ended',
          message: 'No answer came to your request. Please try again in a moment: a plan that has ended can’t be ended twice.',
        }),
    },
  );
  return { unsubscribePlan: run, busy };
}
