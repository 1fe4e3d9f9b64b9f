/*
 * Joins the plans area together: it declares what the world holds for plans, maps the queries and
 * mutations to the functions that buy, change and leave them, and seeds the first data. Small
 * answers are given here straight from the world. The seed sets up every record, even the empty
 * ones, because buying code writes into packageOrders and claimedVouchers without creating them
 * first.
 */
import type { Area, Context } from '../area';
import { now, world } from '../world';
import { bundles, claimVoucher, initializePayment, orderSummary, type PackageOrder, snapshot, subscribe } from './buying';
import { ACTIVE, catalogue, type Plan } from './catalogue';
import { skus } from './addOns';
import { benefits, cancel, change, lockInStatus, preTerminationFee } from './leaving';
import { planOf, type Subscription, subscriptionsOf } from './lifecycle';

const DAY = 24 * 3_600_000;

declare module '../world' {
  interface World {
    plans: Plan[];
    subscriptions: Record<string, Subscription[]>;
    /** Until when somebody holds a plan that is bought once, by the number and the plan's id. */
    oneTimePlans: Record<string, Record<string, string>>;
    /** Orders of such plans, by their transactions. */
    packageOrders: Record<string, PackageOrder>;
    /**
     * The codes that each number has used up, trimmed and in capitals.
     */
    claimedVouchers: Record<string, string[]>;
  }
}

/**
 * Offsets count from the moment of the call, negative ones into the past.
 */
const day = (offset: number) => new Date(now() + offset * DAY).toISOString();

/**
 * A function, so its dates are set when the seed runs. Bought 43 days ago and renewed 13 days ago,
 * it is in its second month, with plan 2's lock-in of three months still running.
 */
const maria = (): Subscription => ({
  id: 5001,
  planId: 2,
  isLegacy: false,
  userDetailId: 'client-maria',
  recurringPaymentId: 'PAY-5001',
  expiry: day(18),
  nextAction: 'RENEW',
  nextDate: day(18),
  retryCount: 0,
  retryDays: 0,
  subscribeDate: day(-43),
  renewedAt: day(-13),
  activateDate: day(-43),
  channel: 'APP',
  tokenId: 'tok-maria-1',
  status: ACTIVE,
  consumed: { 'Chat consultation': 3 },
});

export const plans: Area = {
  folder: __dirname,
  resolvers: {
    Query: {
      subscriptionPlanList: () => ({ data: world.plans }),
      subscriptionPlansCurrent(_, { filter }: { filter?: 'OPT_IN' | 'OPT_OUT' }, { caller }: Context) {
        const all = subscriptionsOf(caller.number);
        // Keeps a subscription when both sides agree: OPT_OUT wants an unsubscribeDate, OPT_IN
        // wants none. Without a filter both kinds are given.
        return filter ? all.filter(({ unsubscribeDate }) => (filter === 'OPT_OUT') === Boolean(unsubscribeDate)) : all;
      },
      subscriptionBenefits: benefits,
      verifySubscriptionPlanLockInPeriod: lockInStatus,
      preTerminationFee,
      subscriptionOrderSummary: orderSummary,
      subscriptionSnapshot: snapshot,
      viewSubscriptionBundle: bundles,
      skuList: () => ({ data: skus() }),
      verifyActivePlan(_, { planId }: { planId: string }, { caller }: Context) {
        const until = world.oneTimePlans[caller.number]?.[planId];
        // A plan that was never bought has no date and gives false, as does one whose date has
        // passed.
        return { planId, status: until !== undefined && Date.parse(until) > now(), userId: caller.user._id };
      },
    },
    Mutation: {
      subscriptionPlanToCancel: cancel,
      subscriptionPlanToSubscribe: subscribe,
      // Stores nothing; the token comes back as the id of the card.
      subscriptionPaymentCardToSave: (_, { tokenId }: { tokenId: string }) => ({ _id: tokenId }),
      initializeSubscriptionPayment: initializePayment,
      claimSubscriptionVoucher: claimVoucher,
      subscriptionPlanToUpgrade: change,
      subscriptionPlanToDowngrade: change,
    },
    UserSubscription: {
      // Its vouchers have another shape than the catalogue's.
      subscriptionPlan(subscription: Subscription) {
        // Builds new voucher records under the other name, so the plan in the world stays as it
        // is.
        const plan = planOf(subscription);
        return { ...plan, vouchers: plan.vouchers.map(({ subscriptionPlanVouchers: planVouchers, ...rest }) => ({ ...rest, planVouchers })) };
      },
    },
  },
  // The outer keys are mobile numbers, the same ones that callers are known by.
  seed: () => ({
    plans: catalogue(),
    subscriptions: { '9175550101': [maria()] },
    packageOrders: {},
    claimedVouchers: {},
    oneTimePlans: { '9175550101': { CONCIERGE_PLAN_30: day(21) } },
  }),
};
