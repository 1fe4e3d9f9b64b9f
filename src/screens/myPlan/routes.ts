import type { HeldPlan } from '../../graphql/AccountQueries';
import type { StackScreen } from '../../navigation/createStack';

/** What a link hands over is text. `back` names the screen that the way back leads to. */
type Notice = { subscriptionId?: string; back?: string } | undefined;

export type MyPlanParams = {
  MySubscription: { currentPlan?: HeldPlan } | undefined;
  NotifAutoRenewal: Notice;
  NotifEnterpriseSubscriptionPlan: Notice;
  ContinueEnterprisePerks: Notice;
  SuspendedSubscriptionPlan: Notice;
  UnSuccessSubscriptionPayment: Notice;
  PlanIsInTheLastMonthToRenewed: Notice;
  PlanIsInTheLastMonthToCancel: Notice;
  NotifUpgradedEnterpriseSubscriptionplan: undefined;
};

const lastMonth = () => require('./notices/LastMonth') as typeof import('./notices/LastMonth');

export const myPlanRoutes: Record<keyof MyPlanParams, StackScreen> = {
  MySubscription: { getComponent: () => (require('./current/MySubscription') as typeof import('./current/MySubscription')).MySubscription },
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
