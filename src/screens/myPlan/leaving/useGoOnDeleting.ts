import { useAction } from '../../../components/useAction';
import { resetTo } from '../../../navigation/navigationRef';
import { showAlert } from '../../../platform/alert';
import { orNone } from '../../../services/failure';
import { wasLeft, readPlans } from '../../../services/plans/held';

/** From the end of a plan to the account's deletion; or, where another plan would go on being charged, to its end first. */
export function useGoOnDeleting(endedId: number) {
  return useAction(async () => {
    const plans = (await readPlans('OPT_IN').catch(orNone)) ?? [];
    const next = plans.findLast((plan) => plan.id !== endedId && !wasLeft(plan));
    return () => {
      if (!next) return resetTo('Dashboard', 'ProfileDetails', 'DeleteProfileDetails', 'WhydoYouWantToDelete');
      resetTo('Dashboard', 'ProfileDetails', 'DeleteProfileDetails');
      const name = next.subscriptionPlan?.name ?? 'another plan';
      showAlert({ title: `You still hold ${name}`, message: 'It has to end as well before your account is deleted.' });
    };
  });
}
