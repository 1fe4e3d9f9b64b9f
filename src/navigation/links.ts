import { scheme } from './linkAddress';

type RouteName = keyof ReactNavigation.RootParamList;

/** The addresses that open a screen. A segment with a colon is a param; nothing else leads into the app. */
const table: Record<string, RouteName> = {
  splash: 'Splash',
  'order/:orderId': 'OrderStatusContent',
  'notifauto-renewal/:subscriptionId': 'NotifAutoRenewal',
  'notif-enterprise-subscription-plan/:subscriptionId': 'NotifEnterpriseSubscriptionPlan',
  'notif-unsuccessful-subscription-payment/:subscriptionId/:tokenId': 'UnSuccessSubscriptionPayment',
  'notif-suspended-subscription-payment/:subscriptionId': 'SuspendedSubscriptionPlan',
  'notif-continue-enterprise-perks/:subscriptionId': 'ContinueEnterprisePerks',
  'notif-plan-in-last-month-to-renewed/:subscriptionId': 'PlanIsInTheLastMonthToRenewed',
  'notif-plan-in-last-month-to-cancel/:subscriptionId': 'PlanIsInTheLastMonthToCancel',
  'consult-ondemand/:eventId': 'OnDemandConsultationNotification',
  'consult-scheduled-video/:eventId': 'Booking',
  'health-record/:encounterId/:userId': 'HealthRecordDetails',
  'sendbird-desk/:channel/:userId/:agentId': 'SendbirdDesk',
  'concierge-chat-box/:channel/:userId': 'ConciergeChatBox',
  'success-concierge-availment': 'ConciergeNav',
};

/** Routes of nested navigators that an address opens. */
const nested: Partial<Record<RouteName, string>> = { ConciergeNav: 'ConciergeAvailInfo' };

/** Their screens take more from inside the app, such as what a press does: an address says only what its path holds. */
const pathOnly: readonly RouteName[] = ['Booking', 'HealthRecordDetails', 'ConciergeNav'];

type Texts = Record<string, string>;

type LinkTarget = { name: RouteName; params: Texts | { screen: string; params: Texts } };

function match(pattern: string, path: string): Texts | null {
  const [expected, given] = [pattern.split('/'), path.split('/')];
  if (expected.length !== given.length) return null;
  const params: Texts = {};
  for (const [i, segment] of expected.entries()) {
    if (!segment.startsWith(':')) {
      if (segment !== given[i]) return null;
    } else if (given[i]) params[segment.slice(1)] = decodeURIComponent(given[i]);
    else return null;
  }
  return params;
}

/**
 * The screen behind an address of the app's own scheme, or null when the table doesn't know it.
 * `defaults` are params for an address that doesn't say them itself.
 */
export function linkTarget(address: string, defaults: Texts = {}): LinkTarget | null {
  if (!address.startsWith(scheme)) return null;
  try {
    // Raises an error for half a character, which no param may carry on.
    encodeURI(address);
    const [path, query = ''] = address.slice(scheme.length).split('#')[0].split('?');
    for (const [pattern, name] of Object.entries(table)) {
      const found = match(pattern, path.replace(/\/$/, ''));
      if (!found) continue;
      const asked = pathOnly.includes(name) ? {} : Object.fromEntries(new URLSearchParams(query));
      const params = { ...defaults, ...asked, ...found };
      const screen = nested[name];
      return { name, params: screen ? { screen, params } : params };
    }
  } catch {
    // A broken address leads nowhere.
  }
  return null;
}

/** The path that shows in a browser: only what the table names, never other params. */
export function linkPath(name: string, params: Record<string, unknown> = {}): string {
  const pattern = Object.keys(table).find((key) => (nested[table[key]] ?? table[key]) === name);
  if (!pattern) return '/';
  const segments = pattern.split('/').map((segment) => {
    if (!segment.startsWith(':')) return segment;
    const value = params[segment.slice(1)];
    return typeof value === 'string' ? encodeURIComponent(value) : undefined;
  });
  return segments.includes(undefined) ? '/' : `/${segments.join('/')}`;
}
