import { Refusal, type Context } from '../area';
import { startPayment } from '../payments/start';
import { now } from '../world';
import { retail } from './addOns';
import { end, later, planOf, type Subscription, subscriptionsOf, usesOf } from './lifecycle';

const MONTH = 30 * 24 * 3_600_000;

export function ownSubscription(id: number, { caller }: Context): Subscription {
  const found = subscriptionsOf(caller.number).find((one) => one.id === id);
  if (!found) throw new Refusal('There is no such subscription.', 404);
  return found;
}

function lockInEnd(subscription: Subscription): string | undefined {
  const { lockInPeriod } = planOf(subscription);
  return lockInPeriod && later(subscription.subscribeDate, lockInPeriod.type, lockInPeriod.length ?? 0);
}

const isLocked = (subscription: Subscription) => Date.parse(lockInEnd(subscription) ?? '') > now();

/** Of the plan that was bought last. */
export function lockInStatus(_: unknown, __: unknown, { caller }: Context) {
  const subscription = subscriptionsOf(caller.number).findLast(({ unsubscribeDate }) => !unsubscribeDate);
  if (!subscription) throw new Refusal('There is no subscription.', 404);
  const { subscribeDate } = subscription;
  return { isLockedIn: isLocked(subscription), lockInEndDate: lockInEnd(subscription), lockInPeriod: planOf(subscription).lockInPeriod, subscribeDate };
}

/** What leaving a plan now costs: its fee while it is locked in, and what was used beyond what was paid. */
function feeOf(subscription: Subscription, number: string) {
  const plan = planOf(subscription);
  const { subscribeDate } = subscription;
  const usagesBreakdown = plan.benefits
    .map((benefit) => ({ skuName: benefit.subscriptionPlanBenefit.benefit, consumedCount: usesOf(subscription, number, benefit, subscribeDate) }))
    .filter(({ consumedCount }) => consumedCount > 0)
    .map((used) => ({ ...used, subscriptionPlanName: plan.name, skuRetailPrice: retail[used.skuName] }));
  const used = usagesBreakdown.reduce((sum, { skuRetailPrice, consumedCount }) => sum + skuRetailPrice * consumedCount, 0);
  const paid = plan.recurringTariffs.value * Math.max(1, Math.ceil((now() - Date.parse(subscribeDate)) / MONTH));
  return {
    totalRetailPriceOfConsumedEntitlements: used,
    totalPaidToDate: paid,
    preterminationFee: (isLocked(subscription) ? plan.preTerminationFee : 0) + Math.max(0, used - paid),
    usagesBreakdown,
  };
}

export const preTerminationFee = (_: unknown, { subsId }: { subsId: number }, context: Context) =>
  feeOf(ownSubscription(subsId, context), context.caller.number);

type Cancellation = { subsId?: number; tokenId?: string; authId?: string };

/** Ends a plan at once, and collects what is due for it. */
export function cancel(_: unknown, { subsId = 0, tokenId, authId: authenticationId }: Cancellation, context: Context): Subscription {
  const subscription = ownSubscription(subsId, context);
  if (subscription.unsubscribeDate) throw new Refusal('This subscription has ended already.');
  const { number } = context.caller;
  const fee = feeOf(subscription, number).preterminationFee;
  if (fee > 0) {
    if (!tokenId || !authenticationId) throw new Refusal(`A pre-termination fee of ₱${fee.toFixed(2)} is due.`);
    const id = `leave-${subsId}`;
    const order = { id, transactionId: subscription.recurringPaymentId, serviceType: 'subscription', price: () => fee, isPaid: () => false, pay: () => {} };
    const payment = startPayment(order, number, { method: 'CARD', tokenId, authenticationId });
    if (payment.status === 'FAILED') throw new Refusal('The card was declined.');
  }
  end(subscription);
  return subscription;
}

/** What a plan brings, and how much of it is left in this period. */
export function benefits(_: unknown, { subscriptionId }: { subscriptionId: number }, context: Context) {
  const subscription = ownSubscription(subscriptionId, context);
  return planOf(subscription).benefits.map((benefit) => {
    const consumedCredits = usesOf(subscription, context.caller.number, benefit);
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
