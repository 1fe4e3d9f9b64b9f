import { SubscriptionPlansCurrent } from '../../../graphql/AccountQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { isBillDue, isRunning } from '../../../services/plans/billDue';

/** The plan that the user holds now, if any, and whether it has run out. */
export function useCheckIfSubscriber() {
  const { data } = useFreshQuery(SubscriptionPlansCurrent, { variables: { filter: 'OPT_IN' }, fetchPolicy: 'cache-first' });
  const plan = data?.subscriptionPlansCurrent?.findLast(isRunning);
  return { plan, isExpired: plan !== undefined && isBillDue(plan) };
}
