// What time does to plans: they renew, and without a card that pays they are suspended and end.
import { outcomeOf } from '../payments/cards';
import { now, world } from '../world';
import { ACTIVE, type Plan, type RecordStatus } from './catalogue';

export type Subscription = {
  id: number;
  planId: number;
  isLegacy: boolean;
  userDetailId: string;
  recurringPaymentId: string;
  /** The end of the time that is paid. The next bill is due on the same day. */
  expiry: string;
  /** None where nothing will be charged: a voucher's plan. */
  nextDate: string | null;
  nextAction: string;
  /** How often the present bill could not be collected. */
  retryCount: number;
  retryDays: number;
  subscribeDate: string;
  /** When the credits were filled up last. */
  renewedAt: string;
  activateDate: string;
  suspendDate?: string;
  unsubscribeDate?: string;
  channel: string;
  campaign?: string;
  referrer?: string;
  tokenId: string;
  authenticationId?: string;
  status: RecordStatus;
  /** Uses of each benefit since the last renewal, beside the consultations that this backend knows. */
  consumed?: Record<string, number>;
};

const DAY = 24 * 3_600_000;
const TRIES = 3;
const SUSPENDED_FOR = 30 * DAY;

const ended = (description: string, id: number): RecordStatus => ({ ...ACTIVE, id, code: description.toUpperCase(), description, success: false });
const SUSPENDED = ended('Suspended', 2);
const CANCELLED = ended('Cancelled', 3);

export const planOf = ({ planId }: Subscription): Plan => {
  const plan = world.plans.find(({ id }) => id === planId);
  if (!plan) throw new Error(`No plan ${planId}`);
  return plan;
};

/** The same hour so many periods later. */
export function later(date: string, type: string, count: number): string {
  const then = new Date(date);
  if (type === 'MONTHLY') then.setUTCMonth(then.getUTCMonth() + count);
  else then.setTime(then.getTime() + count * DAY * (type === 'WEEKLY' ? 7 : 1));
  return then.toISOString();
}

export const periodAfter = (date: string, { recurringPeriod: { type, intervals } }: Plan) => later(date, type, intervals ?? 1);

export function end(subscription: Subscription, at = new Date(now()).toISOString()): void {
  Object.assign(subscription, { status: CANCELLED, unsubscribeDate: at, nextAction: 'NONE' });
}

/** Any card that the account holds pays, the plan's own first. */
function payingCard({ tokenId }: Subscription, number: string) {
  const cards = (world.cards[number] ?? []).filter((card) => !outcomeOf(world.cardTokens[card.tokenId]?.number).declined);
  return cards.find((card) => card.tokenId === tokenId) ?? cards[0];
}

/** A card pays for the period that begins then. */
function collect(subscription: Subscription, at: string): void {
  const plan = planOf(subscription);
  const bill = `plan-${subscription.id}-${at.slice(0, 10)}`;
  world.charges.push({ orderId: bill, paymentId: `pay-${bill}`, amount: plan.recurringTariffs.value, method: 'CARD', at });
  const next = periodAfter(at, plan);
  Object.assign(subscription, { status: ACTIVE, renewedAt: at, expiry: next, nextDate: next, retryCount: 0, consumed: {} });
}

function renew(subscription: Subscription, number: string): void {
  const { nextDate, expiry, retryCount } = subscription;
  // What a voucher gave is over after its period.
  if (!nextDate) end(subscription, expiry);
  else if (payingCard(subscription, number)) collect(subscription, expiry);
  else if (retryCount < TRIES) subscription.retryCount += 1;
  else Object.assign(subscription, { status: SUSPENDED, suspendDate: new Date(Date.parse(expiry) + retryCount * DAY).toISOString() });
}

/** What happens next to a subscription, and when. */
function nextStep(subscription: Subscription, number: string): [at: number, step: () => void] | undefined {
  const { status, expiry, retryCount, suspendDate } = subscription;
  if (status.code === 'ACTIVE') return [Date.parse(expiry) + retryCount * DAY, () => renew(subscription, number)];
  if (status.code !== 'SUSPENDED' || !suspendDate) return undefined;
  const at = Date.parse(suspendDate) + SUSPENDED_FOR;
  if (at > now() && payingCard(subscription, number)) return [now(), () => collect(subscription, new Date(now()).toISOString())];
  return [at, () => end(subscription, new Date(at).toISOString())];
}

/** Somebody's subscriptions, as they stand by the backend's clock. */
export function subscriptionsOf(number: string): Subscription[] {
  const all = world.subscriptions[number] ?? [];
  for (const subscription of all) {
    for (let next = nextStep(subscription, number); next && next[0] <= now(); next = nextStep(subscription, number)) next[1]();
  }
  return all;
}

type Benefit = Plan['benefits'][number];

/** How often a benefit was used since that moment. */
export function usesOf({ consumed, renewedAt }: Subscription, number: string, { id, subscriptionPlanBenefit }: Benefit, since = renewedAt): number {
  const consultations = Object.values(world.consultations).filter(({ owner, paid, usageId }) => owner === number && usageId === id && paid && paid.at >= since);
  return consultations.length + (consumed?.[subscriptionPlanBenefit.benefit] ?? 0);
}

/** The credits that somebody's running plans still hold for a benefit. */
export function creditOf(number: string, benefit: string | undefined): { credit: string; usageId: number | null } {
  for (const subscription of subscriptionsOf(number).filter(({ status }) => status.code === 'ACTIVE')) {
    const found = planOf(subscription).benefits.find(({ subscriptionPlanBenefit }) => subscriptionPlanBenefit.benefit === benefit);
    if (!found) continue;
    if (found.count === 0) return { credit: 'unlimited', usageId: found.id };
    const left = Math.max(0, found.count - usesOf(subscription, number, found));
    return { credit: String(left), usageId: left > 0 ? found.id : null };
  }
  return { credit: '0', usageId: null };
}
