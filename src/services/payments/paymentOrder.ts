import type { PaymentMethod } from '../../stores/PaymentStore';
import type { FoundPayment } from './readPayment';

/** What the backend tells of a payment that has begun. */
export type StartedPayment = {
  paymentId?: string | null;
  /** What people who help know it by. */
  transactionId?: string | null;
  status?: string | null;
  isExpired?: boolean | null;
  /** Where the person pays; a card has no such page. */
  checkoutUrl?: string | null;
  /** In pesos, as a number or as text. */
  amount?: unknown;
};

/** Why a card can't pay: the gateway said so at once, or its bank after it had asked the owner. */
export type CardRefusal = { by: 'gateway' | 'bank'; reason: string };

export type PaymentOrder = {
  /** In pesos, by the last answered price. */
  amount: number;
  /** What is bought; a consultation when absent. */
  service?: 'consult' | 'pharmacy' | 'plan';
  eventId?: string;
  /** The card is needed even where nothing is due yet: it pays what comes later. */
  alwaysByCard?: boolean;
  /** What the agents call the page that says that it failed. */
  helpPage?: string;
  /** Has the backend begin the payment; the card and its proof are in `PaymentStore`. */
  start: (method: PaymentMethod) => Promise<StartedPayment>;
  /**
   * Looks for the order's decisive payment: before each start, and when a start got no answer. Null: the backend knows
   * of none.
   */
  find: () => Promise<FoundPayment | null>;
  /**
   * Asks for the price anew, shows it in the checkout and gives it in pesos; nothing when it can't be read. Asked
   * before each payment, and after a start that was refused: nobody pays what they haven't seen.
   */
  askPrice?: () => Promise<number | undefined>;
  /** The checkout follows it from now on: also one whose start got no answer, or that another phone has begun. */
  onFollowed?: (payment: FoundPayment) => void | Promise<void>;
  /** The backend has the money. Called once, as soon as the checkout is in front. */
  onPaid: () => void;
  /** It can't be paid any more, such as since a part of it was ordered elsewhere. Without it the person reads just that. */
  onGone?: () => void;
  /** Says why a plan's card can't pay. "stay": the checkout goes on as it was, without a page about the failure. */
  onCardRefused?: (refusal: CardRefusal) => 'stay' | void;
  /** "Try Again" on the page of a payment that failed, before it closes. Without it the checkout is where to try again. */
  onTryAgain?: () => void;
};

/** How a payment's page ended: its work is done, the person left it, or came back from the wallet, or the card can't pay. */
export type PageEnd = 'done' | 'left' | 'returned' | CardRefusal;
