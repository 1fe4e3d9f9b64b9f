/*
 * Finds out, before an account is deleted, whether a plan has to end first. check reads the plans,
 * takes the last one that was not left, reads its terms and lets wayOut choose between a question
 * put through ask and the fee page. Without such a plan, or when the backend refuses, it goes
 * straight on to the deletion page.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { useAction } from '../../../components/useAction';
import type { HeldPlan } from '../../../graphql/AccountQueries';
import { showAlert } from '../../../platform/alert';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { failureKind, Unanswered } from '../../../services/failure';
import { wasLeft, readPlans } from '../../../services/plans/held';
import { readTerms, wayOut } from '../leaving/useLeaving';

const logDeletion = () => logEventWithDefaultKey('delete_account', 'clicked Yes');

/**
 * Whether a plan must end before the account goes. Only an answer leads on: an account that is gone can't end its plan
 * any more.
 */
export function usePlanCheck(ask: (question: 'free' | 'locked') => void) {
  const navigation = useNavigation();
  const [plan, setPlan] = useState<HeldPlan>();
  const goOn = () => navigation.navigate('WhydoYouWantToDelete');

  function payFee(due = plan) {
    logDeletion();
    navigation.navigate('UnSubscribePlan', { plan: due, deleteType: true });
  }

  const { run, busy } = useAction(
    async () => {
      const plans = await readPlans('OPT_IN');
      // One that was left can't end again.
      const current = plans.findLast((one) => !wasLeft(one));
      setPlan(current);
      if (!current) return goOn;
      const terms = await readTerms(current.id);
      // A fee that is no number would pass wayOut's test for nothing due, since NaN <= 0 is false,
      // and would lead on to the payment.
      if (Number.isNaN(terms.fee)) throw new Unanswered();
      // The plan is handed over because setPlan only shows in the next render: payFee's default
      // would still be the plan from before.
      return wayOut(terms, { ask, payFee: () => payFee(current) });
    },
    {
      onFailure(failure) {
        if (failureKind(failure) === 'refused') return goOn();
        return showAlert({
          title: 'Your plan could not be checked',
          message: 'We can’t delete your account before we know whether you hold a plan.',
          buttons: [{ text: 'Cancel', style: 'cancel' }, { text: 'Try again', onPress: () => void run() }],
        });
      },
    },
  );
  return { plan, check: run, payFee, busy };
}
