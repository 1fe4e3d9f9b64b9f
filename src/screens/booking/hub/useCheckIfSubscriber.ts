import { SubscriptionPlansCurrent } from '../../../graphql/AccountQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';

/** The plan that the user holds now, if any, and whether it has run out. */
export function useCheckIfSubscriber() {
  const { data } = useFreshQuery(SubscriptionPlansCurrent, { variables: { filter: 'OPT_IN' }, fetchPolicy: 'cache-first' });
  const plan = data?.subscriptionPlansCurrent?.filter(({ status }) => status?.description !== 'Cancelled').at(-1);
  return { plan, isExpired: Boolean(plan?.expiry) && Date.parse(plan?.expiry ?? '') <= Date.now() };
}
