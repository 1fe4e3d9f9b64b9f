import type { Area, Context } from '../area';
import { now, world } from '../world';
import { ACTIVE, catalogue, type Plan, type RecordStatus } from './catalogue';
import { preTerminationFee, skus } from './entitlements';

const DAY = 24 * 3_600_000;

type Subscription = {
  id: number;
  planId: number;
  isLegacy: boolean;
  userDetailId: string;
  recurringPaymentId: string;
  expiry: string;
  nextAction: string;
  nextDate: string;
  retryCount: number;
  retryDays: number;
  subscribeDate: string;
  activateDate: string;
  unsubscribeDate?: string;
  channel: string;
  tokenId: string;
  status: RecordStatus;
  /** How many of each benefit were used. */
  consumed?: Record<string, number>;
};

declare module '../world' {
  interface World {
    plans: Plan[];
    subscriptions: Record<string, Subscription[]>;
    /** Until when somebody holds a plan that is bought once, by the number and the plan's id. */
    oneTimePlans: Record<string, Record<string, string>>;
  }
}

const day = (offset: number) => new Date(now() + offset * DAY).toISOString();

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
  activateDate: day(-43),
  channel: 'APP',
  tokenId: 'tok-maria-1',
  status: ACTIVE,
  consumed: { 'Video consultation': 2 },
});

export const plans: Area = {
  folder: __dirname,
  resolvers: {
    Query: {
      subscriptionPlanList: () => ({ data: world.plans }),
      subscriptionPlansCurrent(_, { filter }: { filter?: 'OPT_IN' | 'OPT_OUT' }, { caller }: Context) {
        const all = world.subscriptions[caller.number] ?? [];
        return filter ? all.filter(({ unsubscribeDate }) => (filter === 'OPT_OUT') === Boolean(unsubscribeDate)) : all;
      },
      preTerminationFee(_, { subsId }: { subsId: number }, { caller }: Context) {
        const subscription = world.subscriptions[caller.number]?.find(({ id }) => id === subsId);
        return preTerminationFee(subscription, world.plans.find(({ id }) => id === subscription?.planId), now());
      },
      skuList: () => ({ data: skus() }),
      verifyActivePlan(_, { planId }: { planId: string }, { caller }: Context) {
        const until = world.oneTimePlans[caller.number]?.[planId];
        return { planId, status: until !== undefined && Date.parse(until) > now(), userId: caller.user._id };
      },
    },
    UserSubscription: {
      subscriptionPlan: ({ planId }: Subscription) => world.plans.find(({ id }) => id === planId),
    },
  },
  seed: () => ({
    plans: catalogue(),
    subscriptions: { '9175550101': [maria()] },
    oneTimePlans: { '9175550101': { CONCIERGE_PLAN_30: day(21) } },
  }),
};
