import { type HeldPlan, type SubscriptionPlan, SubscriptionPlansCurrent } from '../../graphql/AccountQueries';
import { client } from '../client';
import { Unanswered } from '../failure';

export type Standing = { holds: 'nothing' } | { holds: 'this' | 'another'; current: HeldPlan };

/** What somebody who wants this plan holds already, by the backend's own word. */
export async function standingOf({ id, name }: Pick<SubscriptionPlan, 'id' | 'name'>): Promise<Standing> {
  const { data } = await client.query({ query: SubscriptionPlansCurrent, variables: { filter: 'OPT_IN' }, fetchPolicy: 'network-only' });
  if (!data?.subscriptionPlansCurrent) throw new Unanswered();
  const running = data.subscriptionPlansCurrent.filter(({ status }) => status?.description !== 'Cancelled');
  const same = running.find(({ subscriptionPlan: held }) => held?.id === id || held?.name?.toLowerCase().includes(name.toLowerCase()));
  if (same) return { holds: 'this', current: same };
  const current = running.at(-1);
  return current ? { holds: 'another', current } : { holds: 'nothing' };
}
