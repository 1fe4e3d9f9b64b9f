import { type HeldPlan, type SubscriptionPlan, SubscriptionPlansCurrent } from '../../graphql/AccountQueries';
import { client } from '../client';
import { Unanswered } from '../failure';
import { isRunning, isSuspended } from './billDue';

/** Whose plan is suspended gets no second one, of whatever kind. */
export type Holding = { holds: 'nothing' } | { holds: 'this' | 'another' | 'suspended'; current: HeldPlan };

/** Somebody's plans, from the backend itself. It may answer without a list where there are none. */
export async function readPlans(filter?: 'OPT_IN'): Promise<readonly HeldPlan[]> {
  const { data } = await client.query({ query: SubscriptionPlansCurrent, variables: { filter }, fetchPolicy: 'network-only' });
  if (!data) throw new Unanswered();
  return data.subscriptionPlansCurrent ?? [];
}

/** What somebody who wants this plan holds already, by the backend's own word. */
export async function holdingOf({ id, name }: Pick<SubscriptionPlan, 'id' | 'name'>): Promise<Holding> {
  const isThis = (held: HeldPlan['subscriptionPlan']) => held?.id === id || Boolean(name && held?.name?.toLowerCase().includes(name.toLowerCase()));
  const running = (await readPlans('OPT_IN')).filter(isRunning);
  const suspended = running.find(isSuspended);
  if (suspended) return { holds: 'suspended', current: suspended };
  const same = running.find(({ subscriptionPlan }) => isThis(subscriptionPlan));
  if (same) return { holds: 'this', current: same };
  const current = running.at(-1);
  return current ? { holds: 'another', current } : { holds: 'nothing' };
}

/** What the backend tells of a plan that has ended. */
export type EndedPlan = Pick<HeldPlan, 'id' | 'recurringPaymentId' | 'unsubscribeDate'>;

/** One that the backend has ended this moment, whether it names the time or not. */
export const justEnded = (plan: EndedPlan): EndedPlan => ({ ...plan, unsubscribeDate: plan.unsubscribeDate ?? new Date().toISOString() });

const isCancelled = ({ status }: Pick<HeldPlan, 'status'>) => /^[Cc]ancelled$/.test(status?.description ?? '');

/** A plan that was given up won't be charged again; it may stay in the backend's list. */
export const wasLeft = (plan: HeldPlan) => isCancelled(plan) || Boolean(plan.unsubscribeDate);

/** Looks in the backend's own list whether a plan is over; gives nothing while it runs on. */
export async function findEnded({ id, recurringPaymentId }: EndedPlan): Promise<EndedPlan | undefined> {
  const plan = (await readPlans()).find((one) => one.id === id);
  return !plan || wasLeft(plan) ? { id, recurringPaymentId, unsubscribeDate: plan?.unsubscribeDate } : undefined;
}

/** Somebody's subscription to a plan, while it runs. */
export async function findHeld(planId: number): Promise<HeldPlan | undefined> {
  return (await readPlans('OPT_IN')).find((held) => held.subscriptionPlan?.id === planId && !wasLeft(held));
}
