import type { StackScreen } from './createStack';

/** Routes whose area isn't there yet. An area that arrives takes its names from here into its own routes. */
const names = [
  // Pharmacy shop, cart and order tracking
  'AppCamera',
  // Pharmacy checkout, delivery and prescriptions
  'VLRProfile',
  // Support chat and desk tickets
  'ChatSupport', 'ChatBox',
  // Global search
  'Search', 'SearchFilter',
  // Profile, settings and account
  'DeleteProfileDetails', 'WhydoYouWantToDelete',
  // Dependents and health records
  'Encounters', 'HealthRecordDetails', 'Dependents', 'DependentProfile', 'DependentsForm', 'Prescription',
  'DependentEncounters', 'AttachmentViewer',
  // Plans, packages and purchase
  'Subscriptions', 'SubscriptionsTypeInfo', 'SubscriptionCheckout', 'SubscriptionTransactionSnapshot', 'ConciergeNav',
  'VeloraCare',
  // Current plan and plan notices
  'SubscriptionShareDependents', 'MySubscription', 'UnSubscribePlan', 'AdditionalAddON', 'CheckoutPaymentAdditionalAddOn',
  'NotifEnterpriseSubscriptionPlan', 'NotifUpgradedEnterpriseSubscriptionplan', 'NotifAutoRenewal',
  'UpdateSubscriptionPayment', 'UnSuccessSubscriptionPayment', 'SuspendedSubscriptionPlan', 'UpgradeSubscriptions',
  'DowngradeSubscriptions', 'ContinueEnterprisePerks', 'PlanIsInTheLastMonthToRenewed', 'PlanIsInTheLastMonthToCancel',
  // Nothing leads to these
  'Explore', 'WelcomeVeloraMd', 'Concierge', 'Presentation',
] as const;

export type UnbuiltParams = Record<(typeof names)[number], object | undefined>;

const screen: StackScreen = {
  getComponent: () => (require('../screens/shell/NotAvailableYet') as typeof import('../screens/shell/NotAvailableYet')).NotAvailableYet,
};

export const unbuiltRoutes = Object.fromEntries(names.map((name) => [name, screen])) as Record<
  keyof UnbuiltParams,
  StackScreen
>;
