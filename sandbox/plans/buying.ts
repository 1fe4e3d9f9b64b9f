/*
 * Sells plans in three ways and writes what was bought into the world. A recurring plan is charged
 * by card and then begun at once. A plan that is bought once is first stored as an order; the
 * payments module finds it through the function registered here, and its pay step extends the time
 * held. A voucher begins a plan without any payment. The summary, the price and the later snapshot
 * all come from the same lines, so they have to agree.
 */
import { randomUUID } from 'node:crypto';

import { type Context, Refusal } from '../area';
import { type Discounts, totalOf, withDiscount } from '../booking/prices';
import { paymentInfo } from '../payments';
import { findOrder, sells } from '../payments/orders';
import { NotStarted, startPayment } from '../payments/start';
import { isoNow, now, world } from '../world';
import { ACTIVE, type Plan } from './catalogue';
import { periodAfter, type Subscription, subscriptionsOf } from './lifecycle';

const DAY = 24 * 3_600_000;

/**
 * Counts the subscriptions of all numbers, so with the single seeded one the next id is 6001. Ids
 * stay unique as long as ended subscriptions remain in their lists.
 */
export const nextId = () => 6000 + Object.values(world.subscriptions).flat().length;

/**
 * What a caller has to give; any other field may be given too and replaces the default.
 */
type Begun = Pick<Subscription, 'id' | 'tokenId' | 'channel'> & Partial<Subscription>;

/** A plan that somebody holds from now on. */
export function begin(plan: Plan, { number, user }: Pick<Context['caller'], 'number' | 'user'>, begun: Begun): Subscription {
  const today = isoNow();
  const expiry = periodAfter(today, plan);
  // The given fields are spread last, so they win over the defaults: a voucher replaces the date
  // and action of the renewal this way.
  const subscription: Subscription = {
    planId: plan.id,
    isLegacy: false,
    userDetailId: user.externalClientId,
    recurringPaymentId: `PAY-${begun.id}`,
    expiry,
    nextDate: expiry,
    nextAction: 'RENEW',
    retryCount: 0,
    retryDays: 0,
    subscribeDate: today,
    renewedAt: today,
    activateDate: today,
    status: ACTIVE,
    ...begun,
  };
  (world.subscriptions[number] ??= []).push(subscription);
  return subscription;
}

type Bought = { subscriptionPlanId: number; tokenId: string; authenticationId: string; channel: string; referrer: string; campaign: string };

/** Starts a plan once its first period is paid. */
export function subscribe(_: unknown, { subscriptionPlanId: planId, tokenId, authenticationId, ...told }: Bought, { caller }: Context): Subscription {
  const plan = world.plans.find(({ id }) => id === planId);
  if (!plan) throw new Refusal('This plan isn’t sold any more.', 404);
  // An ended subscription to the same plan doesn't stand in the way of a new one.
  if (subscriptionsOf(caller.number).some((one) => one.planId === planId && !one.unsubscribeDate)) throw new Refusal('You are already subscribed to this plan.');

  // Taken before the payment because the order carries it. Nothing is added to the lists in
  // between here, so the id still fits when the plan begins.
  const id = nextId();
  const recurringPaymentId = `PAY-${id}`;
  // The first period may be cheaper: plan 1 charges 299 at first and 599 as its recurring price.
  const price = () => plan.discountPeriod?.price ?? plan.recurringTariffs.value;
  // The pay step is empty, since the subscription is written below once the payment hasn't failed.
  // A declined card throws before that and leaves no subscription behind.
  const order = { id: `subscription-${id}`, transactionId: recurringPaymentId, serviceType: 'subscription', price, isPaid: () => false, pay: () => {} };
  if (startPayment(order, caller.number, { method: 'CARD', tokenId, authenticationId }).status === 'FAILED') throw new Refusal('The card was declined.');

  return begin(plan, caller, { id, tokenId, authenticationId, ...told });
}

/** Plans that are bought once. */
const packages: Partial<Record<string, { alias: string; price: number; days: number }>> = {
  CONCIERGE_PLAN_30: { alias: 'CONCIERGE_PLAN_30', price: 200, days: 30 },
};

export type PackageOrder = { transactionId: string; planId: string; number: string; userId: string; given: Discounts; paid?: { paymentId: string; at: string } };

type Asked = Discounts & { planId: string };

/**
 * Every price of a package comes from here, worked out anew from the plan's id and the given
 * discounts. An unknown id is refused before any line is made.
 */
function linesOf({ planId, ...given }: Asked) {
  const sold = packages[planId];
  if (!sold) throw new Refusal('This plan isn’t sold.', 404);
  return withDiscount([{ alias: sold.alias, type: 'PlanFee', value: sold.price, discount: false }], given, 'retail_plan');
}

export function orderSummary(_: unknown, { input }: { input: Asked }) {
  const breakdown = linesOf(input);
  return { breakdown: breakdown.map((line) => ({ ...line, unit: 'PHP' })), totalPayment: totalOf(breakdown).toFixed(2) };
}

// Looks an order up by its transaction. A number other than the one that placed it gets undefined,
// the same as for an unknown transaction.
sells((id, number) => {
  const order = world.packageOrders[id];
  if (order?.number !== number) return undefined;
  return {
    id,
    transactionId: id,
    serviceType: 'retail_plan',
    price: () => totalOf(linesOf({ planId: order.planId, ...order.given })),
    isPaid: () => order.paid !== undefined,
    pay(paymentId) {
      order.paid = { paymentId, at: isoNow() };
      const held = (world.oneTimePlans[number] ??= {});
      // Time that is left is kept: with 21 days to go, a package of 30 days ends 51 days from now.
      // An expired one counts from now. With nothing held, parsing gives NaN, which the zero
      // replaces; otherwise Math.max would give NaN and toISOString would throw.
      const from = Math.max(now(), Date.parse(held[order.planId] ?? '') || 0);
      held[order.planId] = new Date(from + packages[order.planId]!.days * DAY).toISOString();
    },
  };
});

type Start = Asked & { method: string; tokenId?: string; authenticationId?: string };

export function initializePayment(_: unknown, { input }: { input: Start }, { caller, origin }: Context) {
  // The plan and discounts go into the order, while the rest, the method and the card's proof,
  // goes to the payment.
  const { planId, seniorCitizenId, pwdId, voucherCode, ...choice } = input;
  const transactionId = `SUBSC-${randomUUID().slice(0, 8).toUpperCase()}`;
  // Has to be stored before the payment starts, because findOrder reaches it through the lookup
  // registered above.
  world.packageOrders[transactionId] = { transactionId, planId, number: caller.number, userId: caller.user._id, given: { seniorCitizenId, pwdId, voucherCode } };
  try {
    return { paymentInfo: paymentInfo(startPayment(findOrder(transactionId, caller.number)!, caller.number, choice), origin) };
  } catch (failure) {
    // A payment that didn't start takes its order away again and is told as an answer with errors;
    // other failures are thrown on.
    if (!(failure instanceof NotStarted)) throw failure;
    delete world.packageOrders[transactionId];
    return { errors: [{ message: failure.message }] };
  }
}

export function snapshot(_: unknown, { transactionId }: { transactionId: string }, { caller }: Context) {
  const order = world.packageOrders[transactionId];
  // An unknown transaction, somebody else's order and an unpaid one all give null.
  if (order?.number !== caller.number || !order.paid) return null;
  const { planId, userId, given, paid } = order;
  // The lines aren't stored with the order, so a changed package price would also change the
  // snapshots of earlier purchases.
  const breakdown = linesOf({ planId, ...given });
  const { method } = world.payments[paid.paymentId];
  const payment = { paymentId: paid.paymentId, paymentReferenceId: paid.paymentId, paymentMethod: method };
  return { _id: transactionId, transactionId, planId, userId, breakdown, totalPayment: totalOf(breakdown), transactionDate: paid.at, ...payment };
}

/**
 * Without a user id the caller's own packages are listed; another user's id gives an empty list.
 * Packages whose time is over are left out.
 */
export const bundles = (_: unknown, { userId }: { userId?: string }, { caller }: Context) =>
  Object.entries(userId && userId !== caller.user._id ? {} : (world.oneTimePlans[caller.number] ?? {}))
    .filter(([, until]) => Date.parse(until) > now())
    .map(([name, expiryDate]) => ({ name, expiryDate }));

/**
 * Keys are in capitals, because the code is trimmed and put in capitals before the lookup.
 */
const refusals: Partial<Record<string, string>> = {
  LUMANG2024: 'Sorry, the voucher code you entered has expired.',
  BUKAS2027: 'We apologize that your voucher cannot be activated now.  We will process it within the next 24 hours once it\'s ready.',
};

/** KALINGA30 gives a month of the second plan; each person claims it once. */
export function claimVoucher(_: unknown, { voucherCode }: { voucherCode: string }, { caller }: Context) {
  const refuse = (message: string) => ({ success: false, message });
  const code = voucherCode.trim().toUpperCase();
  if (refusals[code]) return refuse(refusals[code]);
  if (code !== 'KALINGA30') return refuse('Sorry, your voucher code is invalid');
  const claimed = (world.claimedVouchers[caller.number] ??= []);
  if (claimed.includes(code)) return refuse('Sorry, you have already used the entered voucher code');
  if (subscriptionsOf(caller.number).some(({ unsubscribeDate }) => !unsubscribeDate)) return refuse('Sorry, you currently have an existing active health plan');
  // Noted after the last check, so somebody refused for a running plan can claim the code later.
  claimed.push(code);
  const plan = world.plans.find(({ id }) => id === 2)!;
  // No card stands behind this plan, so the renewal that begin sets by default is switched off.
  const { id, subscribeDate, expiry } = begin(plan, caller, { id: nextId(), tokenId: '', channel: 'VOUCHER', nextDate: null, nextAction: 'NONE' });
  return {
    success: true,
    message: 'Your health plan is ready!',
    subscriptionDetails: { subscription: { id: String(id), name: plan.name, description: plan.tagline.split('*')[0] }, start_date: subscribeDate.slice(0, 10), end_date: expiry.slice(0, 10) },
  };
}
