/**
 * Where a payment stands. "paid" and "failed" are the backend's word; "unknown" is neither, and the app goes on asking.
 */
export type Stage =
  | 'idle'
  /** Whether an earlier one went through will be known in a moment: until then no other begins. */
  | 'earlier'
  /** The app has asked the gateway or the backend. */
  | 'started'
  /** A page of the bank or of the wallet waits for the person. */
  | 'person'
  /** The payment exists, and its outcome is on its way. */
  | 'gateway'
  | 'paid'
  | 'failed'
  | 'unknown';

export type PaymentEvent =
  /** The person pressed the button. */
  | 'start'
  /** An earlier start may still be answered. */
  | 'doubt'
  | 'page'
  /** The bank has confirmed the card's owner: now the payment itself begins. */
  | 'confirmed'
  /** The person went back to the order: from a page without an outcome, from a wait or from a failure. */
  | 'left'
  /** The backend has taken the payment up, or the person is done on the wallet's page. */
  | 'accepted'
  | 'captured'
  | 'refused'
  /** No answer came, or no outcome in time. */
  | 'lost';

const ends = { captured: 'paid', refused: 'failed' } as const;

/** What each event leads to. An event that a stage doesn't name changes nothing: a late answer undoes no outcome. */
const road: Record<Stage, Partial<Record<PaymentEvent, Stage>>> = {
  // A page that was left may still have been paid.
  idle: { start: 'started', doubt: 'earlier', captured: 'paid' },
  earlier: { left: 'idle', captured: 'paid' },
  started: { page: 'person', accepted: 'gateway', lost: 'unknown', left: 'idle', ...ends },
  person: { confirmed: 'started', accepted: 'gateway', left: 'idle', ...ends },
  gateway: { lost: 'unknown', left: 'idle', ...ends },
  // Its page may be found after all.
  unknown: { page: 'person', left: 'idle', ...ends },
  failed: { start: 'started', doubt: 'earlier', left: 'idle', captured: 'paid' },
  paid: {},
};

export const follow = (stage: Stage, event: PaymentEvent): Stage => road[stage][event] ?? stage;

/** Whether the person may begin to pay: not while nobody knows what became of the payment before. */
export const mayStart = (stage: Stage): boolean => 'start' in road[stage];
