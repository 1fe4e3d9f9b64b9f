import type { Area, Context } from '../area';
import { now, world } from '../world';
import { ACTIVE, catalogue, type Plan, type RecordStatus } from './catalogue';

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
};

declare module '../world' {
  interface World {
    plans: Plan[];
    subscriptions: Record<string, Subscription[]>;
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
    },
    UserSubscription: {
      subscriptionPlan: ({ planId }: Subscription) => world.plans.find(({ id }) => id === planId),
    },
  },
  seed: () => ({ plans: catalogue(), subscriptions: { '9175550101': [maria()] } }),
};
