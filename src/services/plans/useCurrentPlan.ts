import { SubscriptionPlansCurrent } from '../../graphql/AccountQueries';
import { useFreshQuery } from '../live/useFreshQuery';
import { isNextDatePast } from './billDue';

/** The plan by which a person's avatar is coloured, and how. */
export function useCurrentPlan() {
  const { data, loading } = useFreshQuery(SubscriptionPlansCurrent, { variables: { filter: 'OPT_IN' }, fetchPolicy: 'network-only' });
  const plans = data?.subscriptionPlansCurrent ?? [];
  const plan = plans.at(-1);
  return {
    loading,
    plan,
    /** How many are not cancelled; the avatar names the last one all the same. */
    active: plans.filter(({ status }) => status?.description !== 'Cancelled').length,
    billDue: plan ? isNextDatePast(plan) : false,
    isLegacy: plan?.isLegacy ?? false,
    isPersonal: /essential 399/i.test(plan?.subscriptionPlan?.name ?? ''),
  };
}

export type CurrentPlan = ReturnType<typeof useCurrentPlan>;
