import { SubscriptionPlansCurrent } from '../../../graphql/AccountQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';

const isPast = (moment: string | null | undefined) => Boolean(moment) && Date.parse(moment ?? '') <= Date.now();

/** The plan that the user holds now, if any, and whether it has run out. */
export function useCheckIfSubscriber() {
  const { data } = useFreshQuery(SubscriptionPlansCurrent, { variables: { filter: 'OPT_IN' }, fetchPolicy: 'cache-first' });
  const plan = data?.subscriptionPlansCurrent?.filter(({ status }) => status?.description !== 'Cancelled').at(-1);
  return { plan, isExpired: isPast(plan?.expiry) };
}
