import { useApolloClient } from '@apollo/client/react';

import { SubscriptionPlansCurrent } from '../../graphql/AccountQueries';
import { useFreshQuery } from '../live/useFreshQuery';
import { useUntilKnown } from '../live/useUntilKnown';
import { isLate, isNextDatePast, isRunning } from './billDue';
import { isEssential } from './planPrice';

const variables = { filter: 'OPT_IN' } as const;

/** The plan by which a person's avatar is coloured, and how. */
export function useCurrentPlan() {
  const client = useApolloClient();
  const request = useFreshQuery(SubscriptionPlansCurrent, { variables, fetchPolicy: 'network-only' });
  useUntilKnown(request);
  const { data, loading } = request;
  const last = loading ? client.readQuery({ query: SubscriptionPlansCurrent, variables }) : data;
  const plans = data?.subscriptionPlansCurrent ?? [];
  const plan = plans.at(-1);
  return {
    loading,
    plan,
    /** How many are not cancelled; the avatar names the last one all the same. */
    active: plans.filter(isRunning).length,
    /** By the last answer there is one: its room is kept while the next answer is on its way. */
    isExpected: last?.subscriptionPlansCurrent?.some(isRunning) ?? false,
    billDue: plan ? isNextDatePast(plan) : false,
    isLegacy: plan?.isLegacy ?? false,
    isPersonal: isEssential(plan?.subscriptionPlan),
  };
}

export type CurrentPlan = ReturnType<typeof useCurrentPlan>;

/** The plan that Home names: the last one that isn't cancelled. */
export function useHomePlan() {
  const { data, partError, askUnseen } = useFreshQuery(SubscriptionPlansCurrent, { variables, fetchPolicy: 'network-only', errorPolicy: 'all' });
  const plans = data?.subscriptionPlansCurrent;
  useUntilKnown({ error: plans ? undefined : partError, askUnseen });
  const plan = plans?.findLast(isRunning);
  return {
    plan,
    billDue: plan ? isLate(plan) : false,
    isLegacy: plan?.isLegacy ?? false,
    isPersonal: isEssential(plan?.subscriptionPlan),
  };
}
