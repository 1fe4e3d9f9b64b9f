/*
 * Declares which screens the plans area has, what parameters each one takes and how its component
 * is loaded. Each of the three parameter types is paired with a table keyed by the same names, so
 * the compiler reports a route that is in one and not in the other. Components are required inside
 * functions, so a screen's module is first evaluated when its `getComponent` is called and not
 * when the tables are imported.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';

import type { HeldPlan, SubscriptionPlan } from '../../graphql/AccountQueries';
import type { StackScreen } from '../../navigation/createStack';

/** The routes inside "ConciergeNav", reached by `navigate('ConciergeNav', { screen, params })`. */
export type ConciergeScreens = {
  Availment: undefined;
  ConciergePlan: undefined;
  ConciergeCheckout: { planId?: 'CONCIERGE_PLAN_30' } | undefined;
  /** `amount`: in pesos, for a payment whose transaction is unknown. `purchase`: see `Receipt`. */
  ConciergeTransactionDetails: { type?: 'success' | 'failed'; tryAgain?: () => void; transactionId?: string; amount?: number; purchase?: string } | undefined;
  /**
   * Callbacks travel as parameters here and in the transaction details. React Navigation can't
   * serialize functions, so such a route can't be restored from saved state or opened by a link
   * with its callback intact.
   */
  ConciergeAvailInfo: { onClose?: () => void } | undefined;
  /** Opens on a tab: the plans, or what the person has bought. */
  SubscriptionPackages: { active?: number } | undefined;
};

/** The routes inside "VeloraCare". Nothing leads there yet. */
export type CareScreens = {
  VeloraCarePlan: undefined;
  ExploreBundlesList: undefined;
  VeloraCareCheckout: undefined;
  VeloraCareAvailInfo: undefined;
  VeloraCareTransactionFailed: undefined;
  VeloraCareTransactionSuccess: undefined;
};

/**
 * A union with `undefined` lets a caller navigate without parameters. The routes without it, such
 * as `SubscriptionCheckout`, need their data from the caller.
 */
export type PlansParams = {
  Subscriptions: { title?: string; subtitle?: string } | undefined;
  SubscriptionsTypeInfo: { data: SubscriptionPlan };
  SubscriptionCheckout: { plan: SubscriptionPlan };
  /** For a plan whose checkout didn't live to see it bought. `paid`: in pesos, where it is known. `purchase`: see `Receipt`. */
  SubscriptionReceipt: { purchase?: string; subscription: HeldPlan; paid?: number };
  ConciergeNav: NavigatorScreenParams<ConciergeScreens> | undefined;
  VeloraCare: NavigatorScreenParams<CareScreens> | undefined;
};

/**
 * The path stands twice in each entry: the literal in `require` is the one Metro bundles, the one
 * in `typeof import` only gives the result its type. Moving a screen means changing both, since
 * the cast would hide a mismatch between them.
 */
export const plansRoutes: Record<keyof PlansParams, StackScreen> = {
  Subscriptions: { getComponent: () => (require('./list/Subscription') as typeof import('./list/Subscription')).Subscription },
  SubscriptionsTypeInfo: {
    getComponent: () => (require('./details/SubscriptionInformation') as typeof import('./details/SubscriptionInformation')).SubscriptionInformation,
  },
  SubscriptionCheckout: {
    getComponent: () => (require('./checkout/SubscriptionCheckout') as typeof import('./checkout/SubscriptionCheckout')).SubscriptionCheckoutMain,
    options: { undisturbed: true },
  },
  SubscriptionReceipt: { getComponent: () => (require('./checkout/SubscriptionSuccess') as typeof import('./checkout/SubscriptionSuccess')).SubscriptionReceipt },
  ConciergeNav: {
    getComponent: () => (require('./concierge/ConciergeStackScreen') as typeof import('./concierge/ConciergeStackScreen')).ConciergeStackScreen,
  },
  VeloraCare: {
    getComponent: () => (require('./care/VeloraCareStackNavigation') as typeof import('./care/VeloraCareStackNavigation')).VeloraCareStackNavigation,
  },
};

const results = () => require('./concierge/results') as typeof import('./concierge/results');

/**
 * The screens of the nested navigator, whose names are those allowed as `screen` in the parameters
 * of `ConciergeNav`.
 */
export const conciergeScreens: Record<keyof ConciergeScreens, StackScreen> = {
  Availment: {
    getComponent: () => (require('./concierge/ConciergeAvailPayment') as typeof import('./concierge/ConciergeAvailPayment')).ConciergeAvailPayment,
  },
  ConciergePlan: { getComponent: () => (require('./concierge/ConciergePlan') as typeof import('./concierge/ConciergePlan')).ConciergePlan },
  ConciergeCheckout: { getComponent: () => (require('./concierge/ConciergeCheckout') as typeof import('./concierge/ConciergeCheckout')).ConciergeCheckout, options: { undisturbed: true } },
  ConciergeTransactionDetails: { getComponent: () => results().ConciergeTransactionDetails },
  ConciergeAvailInfo: { getComponent: () => (require('./concierge/ConciergeAvailInfo') as typeof import('./concierge/ConciergeAvailInfo')).ConciergeAvailInfo },
  SubscriptionPackages: {
    getComponent: () => (require('./packages/SubscriptionAndPackages') as typeof import('./packages/SubscriptionAndPackages')).SubscriptionAndPackages,
  },
};

/**
 * Several screens share this module. `require` caches it, so calling this for a second screen
 * returns the same exports without evaluating the module again.
 */
const care = () => require('./care/pages') as typeof import('./care/pages');
const careResults = () => require('./care/results') as typeof import('./care/results');

export const careScreens: Record<keyof CareScreens, StackScreen> = {
  VeloraCarePlan: { getComponent: () => care().VeloraCarePlan },
  ExploreBundlesList: { getComponent: () => care().ExploreBundleList },
  VeloraCareCheckout: { getComponent: () => (require('./care/VeloraCareCheckout') as typeof import('./care/VeloraCareCheckout')).VeloraCareCheckout, options: { undisturbed: true } },
  VeloraCareAvailInfo: { getComponent: () => care().VeloraCareAvailInfo },
  VeloraCareTransactionFailed: { getComponent: () => careResults().VeloraCareTransactionFailed },
  VeloraCareTransactionSuccess: { getComponent: () => careResults().VeloraCareTransactionSuccess },
};
