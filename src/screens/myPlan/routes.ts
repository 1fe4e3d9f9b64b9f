/*
 * Declares the params of the plan screens and, under the same names, how each screen is loaded.
 * The `Record` over the keys of `MyPlanParams` makes TypeScript demand a route for every name and
 * refuse one that isn't listed. Each `require` stands inside a function, so a screen's module is
 * loaded when its route is asked for and not together with this table. The cast beside it restores
 * the types that `require` alone doesn't give, and is gone at run time.
 */
import type { HeldPlan, SubscriptionPlan } from '../../graphql/AccountQueries';
import type { StackScreen } from '../../navigation/createStack';
import type { EndedPlan } from '../../services/plans/held';

/** What a link hands over is text. `back` names the screen that the way back leads to. */
type Notice = { subscriptionId?: string; back?: string } | undefined;

/**
 * Params of both the upgrade and the downgrade. Whole plan objects travel here, not ids, and each
 * may be missing.
 */
export type PlanChange = { plan?: SubscriptionPlan; currentPlan?: HeldPlan; /** For somebody else beside the holder. */ dependent?: boolean };

export type MyPlanParams = {
  /**
   * `useNoticedPlan` replaces a notice with this screen and hands over the plan it has fetched.
   * The renewal notice opens it without params when it finds no plan, hence the `undefined`.
   */
  MySubscription: { currentPlan?: HeldPlan } | undefined;
  UnSubscribePlan: { plan?: HeldPlan; /** On the way to the account's deletion. */ deleteType?: boolean } | undefined;
  /** For a plan whose checkout didn't live to see it end. `paid`: in pesos, where it is known. `purchase`: see `Receipt`. */
  LeavingReceipt: { purchase?: string; ended: EndedPlan; paid?: number };
  AdditionalAddON: { plan?: HeldPlan } | undefined;
  // Nothing in the app opens these yet.
  CheckoutPaymentAdditionalAddOn: { subscription?: HeldPlan } | undefined;
  /**
   * The page reads the plan from here and looks none up, so its card is only as full as the object
   * that the caller passes.
   */
  UpdateSubscriptionPayment: { plan?: HeldPlan } | undefined;
  SubscriptionShareDependents: undefined;
  UpgradeSubscriptions: PlanChange | undefined;
  DowngradeSubscriptions: PlanChange | undefined;
  /** The page that leads out of the account; nothing in the app opens it. */
  DeleteProfileDetails: undefined;
  WhydoYouWantToDelete: undefined;
  /**
   * `subscriptionId` is matched as text by `findByLinkId`: `'42'` finds the plan whose id is 42,
   * and a missing or empty id finds none.
   */
  NotifAutoRenewal: Notice;
  NotifEnterpriseSubscriptionPlan: Notice;
  /**
   * This screen looks for the plan by the link's id, whereas the layer over the enterprise notice
   * takes the last plan in the list.
   */
  ContinueEnterprisePerks: Notice;
  SuspendedSubscriptionPlan: Notice;
  UnSuccessSubscriptionPayment: Notice;
  PlanIsInTheLastMonthToRenewed: Notice;
  PlanIsInTheLastMonthToCancel: Notice;
  /**
   * Takes no params, as its page looks up no plan. `useNoticeBack` still runs there, and its `??
   * {}` covers the missing params.
   */
  NotifUpgradedEnterpriseSubscriptionplan: undefined;
};

/**
 * Shared by two routes. `require` runs a module once and gives the same exports afterwards, so
 * calling this for both loads nothing twice.
 */
const lastMonth = () => require('./notices/LastMonth') as typeof import('./notices/LastMonth');

/**
 * The keys are the names that `navigate` and `replace` are called with, so a key can't be renamed
 * without its callers. They needn't match the component: `NotifAutoRenewal` loads `AutoRenewal`,
 * and the upgrade and the downgrade take two exports of the one `ChangeCheckout` module.
 */
export const myPlanRoutes: Record<keyof MyPlanParams, StackScreen> = {
  MySubscription: { getComponent: () => (require('./current/MySubscription') as typeof import('./current/MySubscription')).MySubscription },
  UnSubscribePlan: {
    getComponent: () => (require('./leaving/UnSubscribePlan') as typeof import('./leaving/UnSubscribePlan')).UnSubscribePlan,
    options: { undisturbed: true },
  },
  LeavingReceipt: {
    getComponent: () => (require('./leaving/UnsubscriptionSuccessTransaction') as typeof import('./leaving/UnsubscriptionSuccessTransaction')).LeavingReceipt,
  },
  AdditionalAddON: {
    getComponent: () => (require('./addOns/AdditionalAddOn') as typeof import('./addOns/AdditionalAddOn')).AdditionalAddOn,
  },
  CheckoutPaymentAdditionalAddOn: {
    getComponent: () => (require('./addOns/AdditionalAddOnCheckout') as typeof import('./addOns/AdditionalAddOnCheckout')).AdditionalAddOnCheckout,
    options: { undisturbed: true },
  },
  UpdateSubscriptionPayment: {
    getComponent: () => (require('./payment/UpdateSubscriptionPaymentDetails') as typeof import('./payment/UpdateSubscriptionPaymentDetails')).UpdateSubscriptionPaymentDetails,
    options: { undisturbed: true },
  },
  SubscriptionShareDependents: {
    getComponent: () => (require('./share/SubscriptionShareIndependent') as typeof import('./share/SubscriptionShareIndependent')).SubscriptionShareIndependent,
  },
  UpgradeSubscriptions: {
    getComponent: () => (require('./change/ChangeCheckout') as typeof import('./change/ChangeCheckout')).UpgradeSubscription,
    options: { undisturbed: true },
  },
  DowngradeSubscriptions: {
    getComponent: () => (require('./change/ChangeCheckout') as typeof import('./change/ChangeCheckout')).DowngradeSubscription,
    options: { undisturbed: true },
  },
  DeleteProfileDetails: {
    getComponent: () => (require('./deletion/DeleteUserAccount') as typeof import('./deletion/DeleteUserAccount')).DeleteUserAccount,
  },
  WhydoYouWantToDelete: {
    getComponent: () => (require('./deletion/WhyDoyouWantoDeleteAccount') as typeof import('./deletion/WhyDoyouWantoDeleteAccount')).WhyDoyouWantoDeleteAccount,
  },
  NotifAutoRenewal: {
    getComponent: () => (require('./notices/AutoRenewal') as typeof import('./notices/AutoRenewal')).AutoRenewal,
  },
  NotifEnterpriseSubscriptionPlan: {
    getComponent: () => (require('./notices/EnterpriseSubscriptionPLan') as typeof import('./notices/EnterpriseSubscriptionPLan')).EnterpriseSubscriptionPLan,
  },
  ContinueEnterprisePerks: {
    getComponent: () => (require('./notices/ContinueEnterprisePerk') as typeof import('./notices/ContinueEnterprisePerk')).ContinueEnterprisePerk,
  },
  SuspendedSubscriptionPlan: {
    getComponent: () => (require('./notices/SuspendedSubscriptionPlan') as typeof import('./notices/SuspendedSubscriptionPlan')).SuspendedSubscriptionPlan,
  },
  UnSuccessSubscriptionPayment: {
    getComponent: () => (require('./notices/UnSuccessSubscriptionPayment') as typeof import('./notices/UnSuccessSubscriptionPayment')).UnSuccessSubscriptionPayment,
  },
  NotifUpgradedEnterpriseSubscriptionplan: {
    getComponent: () => (require('./notices/WithUpgradedEnterpriseSubscriptionPlan') as typeof import('./notices/WithUpgradedEnterpriseSubscriptionPlan')).WithUpgradedEnterpriseSubscriptionPlan,
  },
  PlanIsInTheLastMonthToRenewed: { getComponent: () => lastMonth().PlanIsInTheLastMonthToRenewed },
  PlanIsInTheLastMonthToCancel: { getComponent: () => lastMonth().PlanIsInTheLastMonthToCancel },
};
