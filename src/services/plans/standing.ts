import { type HeldPlan, type SubscriptionPlan, SubscriptionPlansCurrent } from '../../graphql/AccountQueries';
import { client } from '../client';
import { Unanswered } from '../failure';
import { isRunning, isSuspended } from './billDue';

/** Whose plan is suspended gets no second one, of whatever kind. */
export type Standing = { holds: 'nothing' } | { holds: 'this' | 'another' | 'suspended'; current: HeldPlan };

/** Somebody's plans, from the backend itself. It may answer without a list where there are none. */
export async function readPlans(filter?: 'OPT_IN'): Promise<readonly HeldPlan[]> {
  const { data } = await client.query({ query: SubscriptionPlansCurrent, variables: { filter }, fetchPolicy: 'network-only' });
  if (!data) throw new Unanswered();
  return data.subscriptionPlansCurrent ?? [];
}

/** What somebody who wants this plan holds already, by the backend's own word. */
export async function standingOf({ id, name }: Pick<SubscriptionPlan, 'id' | 'name'>): Promise<Standing> {
  const isThis = (held: HeldPlan['subscriptionPlan']) => held?.id === id || Boolean(name && held?.name?.toLowerCase().includes(name.toLowerCase()));
  const running = (await readPlans('OPT_IN')).filter(isRunning);
  const suspended = running.find(isSuspended);
  if (suspended) return { holds: 'suspended', current: suspended };
  const same = running.find(({ subscriptionPlan }) => isThis(subscriptionPlan));
  if (same) return { holds: 'this', current: same };
  const current = running.at(-1);
  return current ? { holds: 'another', current } : { holds: 'nothing' };
}
