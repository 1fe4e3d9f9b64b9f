/*
 * Handles a subscription after it was bought: its lock-in, the cost of leaving, the end, the
 * change to another plan, and what is left of its benefits. Each request first finds the
 * subscription among the caller's own. Cancelling and changing then work out the fee, have the
 * card charged, and write to the subscription last, so a declined card leaves it untouched. One
 * fee calculation serves both of them and the query that shows the fee beforehand.
 */
import { Refusal, type Context } from '../area';
import { startPayment } from '../payments/start';
import { isoNow, now, world } from '../world';
import { retail } from './addOns';
import { end, later, periodAfter, planOf, type Subscription, subscriptionsOf, usesOf } from './lifecycle';

/**
 * Somebody else's id is refused with the same 404 as an unknown one.
 */
function ownSubscription(id: number, { caller }: Context): Subscription {
  const found = subscriptionsOf(caller.number).find((one) => one.id === id);
  if (!found) throw new Refusal('There is no such subscription.', 404);
  return found;
}

/**
 * Counted from the subscribe date, so a change of plan starts it anew. Plans without a lock-in
 * give undefined.
 */
function lockInEnd(subscription: Subscription): string | undefined {
  const { lockInPeriod } = planOf(subscription);
  return lockInPeriod && later(subscription.subscribeDate, lockInPeriod.type, lockInPeriod.length ?? 0);
}

/**
 * Without a lock-in the empty text parses to NaN, and NaN is never greater than now, so the answer
 * is false.
 */
const isLocked = (subscription: Subscription) => Date.parse(lockInEnd(subscription) ?? '') > now();

/** Of the plan that was bought last. */
export function lockInStatus(_: unknown, __: unknown, { caller }: Context) {
  // New subscriptions are pushed at the end of the list, so the last one without an
  // unsubscribeDate is the latest bought.
  const subscription = subscriptionsOf(caller.number).findLast(({ unsubscribeDate }) => !unsubscribeDate);
  if (!subscription) throw new Refusal('There is no subscription.', 404);
  const { subscribeDate } = subscription;
  return { isLockedIn: isLocked(subscription), lockInEndDate: lockInEnd(subscription), lockInPeriod: planOf(subscription).lockInPeriod, subscribeDate };
}

/** How many periods have begun since the plan was bought. */
function billsOf(subscription: Subscription): number {
  const { type, intervals = 1 } = planOf(subscription).recurringPeriod;
  // The first period counts from the start. A monthly plan bought 43 days ago has passed one month
  // but not two, so the loop stops at 2. Each date is counted from the subscribe date, and
  // intervals must be above zero for it to move on.
  let bills = 1;
  while (Date.parse(later(subscription.subscribeDate, type, bills * intervals)) <= now()) bills += 1;
  return bills;
}

/** What leaving a plan now costs: its fee while it is locked in, and what was used beyond what was paid. */
function feeOf(subscription: Subscription, number: string) {
  const plan = planOf(subscription);
  const { subscribeDate } = subscription;
  // Use is counted since the subscribe date, over all periods, to match the bills that it is
  // weighed against. Benefits that weren't used are dropped from the breakdown.
  const usagesBreakdown = plan.benefits
    .map((benefit) => ({ skuName: benefit.subscriptionPlanBenefit.benefit, consumedCount: usesOf(subscription, number, benefit, subscribeDate) }))
    .filter(({ consumedCount }) => consumedCount > 0)
    .map((used) => ({ ...used, subscriptionPlanName: plan.name, skuRetailPrice: retail[used.skuName] }));
  const used = usagesBreakdown.reduce((sum, { skuRetailPrice, consumedCount }) => sum + skuRetailPrice * consumedCount, 0);
  const paid = plan.recurringTariffs.value * billsOf(subscription);
  // Plan 1 in its first month, locked in, with 6 video consultations: 6 × 499 = 2994 used, 599
  // paid, so 2395 and the fee of 500 make 2895. After the lock-in the 500 falls away, and an ended
  // subscription costs nothing.
  return {
    totalRetailPriceOfConsumedEntitlements: used,
    totalPaidToDate: paid,
    preterminationFee: subscription.unsubscribeDate ? 0 : (isLocked(subscription) ? plan.preTerminationFee : 0) + Math.max(0, used - paid),
    usagesBreakdown,
  };
}

export const preTerminationFee = (_: unknown, { subsId }: { subsId: number }, context: Context) =>
  feeOf(ownSubscription(subsId, context), context.caller.number);

type CardProof = { tokenId?: string; authenticationId?: string };

/** Has a card pay for a change of plans. */
function charge({ id, recurringPaymentId }: Subscription, amount: number, { tokenId, authenticationId }: CardProof, number: string) {
  // Thrown before any payment starts; the message carries the amount.
  if (!tokenId || !authenticationId) throw new Refusal(`A pre-termination fee of ₱${amount.toFixed(2)} is due.`);
  // Payment changes nothing by itself: the pay step is empty, and the caller writes to the
  // subscription after this returns.
  const order = { id: `plan-${id}`, transactionId: recurringPaymentId, serviceType: 'subscription', price: () => amount, isPaid: () => false, pay: () => {} };
  const payment = startPayment(order, number, { method: 'CARD', tokenId, authenticationId });
  if (payment.status === 'FAILED') throw new Refusal('The card was declined.');
}

/**
 * Guards the two mutations, so an ended subscription can't be ended or changed again.
 */
function runningSubscription(id: number, context: Context): Subscription {
  const subscription = ownSubscription(id, context);
  if (subscription.unsubscribeDate) throw new Refusal('This subscription has ended already.');
  return subscription;
}

type Cancellation = { subsId?: number; tokenId?: string; authId?: string };

/** Ends a plan at once, and collects what is due for it. */
export function cancel(_: unknown, { subsId = 0, tokenId, authId: authenticationId }: Cancellation, context: Context): Subscription {
  const subscription = runningSubscription(subsId, context);
  const { number } = context.caller;
  // Taken before the subscription ends, since the fee is 0 once there is an unsubscribeDate.
  // Nothing due means no card is needed.
  const fee = feeOf(subscription, number).preterminationFee;
  if (fee > 0) charge(subscription, fee, { tokenId, authenticationId }, number);
  end(subscription);
  return subscription;
}

type Change = CardProof & { id: number; subscriptionPlanId: number };

/** Another plan takes the place of the present one, from now on. */
export function change(_: unknown, { id, subscriptionPlanId, ...card }: Change, context: Context): Subscription {
  const subscription = runningSubscription(id, context);
  const plan = world.plans.find((one) => one.id === subscriptionPlanId);
  if (!plan || plan.id === subscription.planId) throw new Refusal('This plan can’t take the place of yours.');
  const { number } = context.caller;
  const price = plan.discountPeriod?.price ?? plan.recurringTariffs.value;
  // The fee still belongs to the old plan, so it has to be worked out before the assignment below.
  // Going from plan 1 to plan 4 while locked in, with no use beyond what was paid, costs 749 + 500
  // = 1249.
  charge(subscription, price + feeOf(subscription, number).preterminationFee, card, number);
  const today = isoNow();
  const expiry = periodAfter(today, plan);
  // The same record goes on under its old id and payment id. The new subscribe date restarts the
  // lock-in and the count of bills, and the old use is cleared.
  return Object.assign(subscription, { planId: plan.id, subscribeDate: today, renewedAt: today, expiry, nextDate: expiry, consumed: {}, tokenId: card.tokenId });
}

/** What a plan brings, and how much of it is left in this period. */
export function benefits(_: unknown, { subscriptionId }: { subscriptionId: number }, context: Context) {
  const subscription = ownSubscription(subscriptionId, context);
  return planOf(subscription).benefits.map((benefit) => {
    // Without a start date, unlike in the fee, where use is counted from the subscribe date.
    const consumedCredits = usesOf(subscription, context.caller.number, benefit);
    // A count of 0 is an unlimited benefit, told below as -1 at most and null left. With a limit,
    // what is left stops at 0: 3 used of 2 gives 0, not -1.
    const isLimited = benefit.count > 0;
    return {
      id: benefit.id,
      // Some answers hold the name one record deeper.
      benefitDetails: isLimited ? { benefit: { benefit: benefit.subscriptionPlanBenefit.benefit } } : benefit.subscriptionPlanBenefit,
      consumedCredits,
      maxCredits: isLimited ? benefit.count : -1,
      remainingCredits: isLimited ? Math.max(0, benefit.count - consumedCredits) : null,
      metadata: {},
    };
  });
}
