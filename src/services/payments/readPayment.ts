import { GET_TRANSACTION, PAYMENT_DETAILS } from '../../graphql/PaymentQueries';
import { hasPage } from '../../stores/PaymentStore';
import { client } from '../client';
import { orNone } from '../failure';
import { isRecent, mayTakeLong, startedPurchases } from '../purchases/startedPurchases';
import { unseenPayments } from './unseenPayments';

/** What the app does about a payment: each word asks for something else. */
export type Outcome =
  | 'captured'
  | 'refused'
  /** There is no payment, and can be none any more: the order is over, or was ordered in part meanwhile. */
  | 'gone'
  /** It moves by itself: a card's, or a start without an answer. Nothing else is paid until it is known. */
  | 'awaited'
  /** The same for too long, or the backend won't speak of it: nobody waits any more, and whoever pays again is asked. */
  | 'inDoubt'
  /** Its page waits for the person, who can leave it. */
  | 'page'
  /** That proves nothing about the money: the wallet may have taken it, and tell late. */
  | 'pageOver';

const undecided: readonly Outcome[] = ['awaited', 'inDoubt', 'page'];

/** Whether the money may still come, and nobody can say yet that it won't. */
export const isUndecided = (outcome: Outcome): boolean => undecided.includes(outcome);

/** Whether it may charge somebody who does nothing more. */
export const isMoving = (outcome: string | undefined): boolean => outcome === 'awaited' || outcome === 'inDoubt';

/** One of an order's payments. Without an id it is the order that tells, or a start that got no answer. */
export type FoundPayment = {
  paymentId: string | null;
  outcome: Outcome;
  /** In pesos, where it is known: the order may cost something else by now. */
  amount?: number;
  /** Where the person pays; a card has no such page. */
  checkoutUrl?: string | null;
  /** What the person pays with there, by the backend's name. */
  method?: string | null;
  /** Its page is over, and this phone began it over an hour ago: nobody is asked about it. Late money is told all the same. */
  isLongOver?: boolean;
  /**
   * How the order has changed since this one began. "discount": an ID or a code alone. "order": its address, lines or
   * prescription. "more": it would also buy something that isn't wanted now, or was ordered meanwhile: nobody goes on with it.
   */
  change?: 'discount' | 'order' | 'more';
};

type Told = { status?: string | null; isExpired?: boolean | null; checkoutUrl?: string | null; method?: string | null };

/** What a payment's record says. `isYoung`: a card's began so recently that it is waited for. */
export function outcomeOf({ status, isExpired, checkoutUrl, method }: Told, isYoung = true): Outcome {
  if (status === 'CAPTURED') return 'captured';
  if (status === 'FAILED') return 'refused';
  // Nobody leaves a card's payment, and its time being over says nothing about the money.
  if (checkoutUrl || (method && hasPage(method))) return isExpired ? 'pageOver' : 'page';
  return isYoung ? 'awaited' : 'inDoubt';
}

/**
 * The one that counts among several for the same, given the latest first: what went through, then what moves by
 * itself, then what may still be paid or charged. Of pages that wait, one for just what is wanted now comes first.
 */
export function decisive(all: readonly FoundPayment[]): FoundPayment | undefined {
  const find = (...outcomes: Outcome[]) => all.find(({ outcome }) => outcomes.includes(outcome));
  const last = find('inDoubt', 'page');
  const unchanged = last?.outcome === 'page' ? all.find(({ outcome, change }) => outcome === 'page' && !change) : undefined;
  return find('captured') ?? find('awaited') ?? unchanged ?? last ?? find('pageOver') ?? all[0];
}

/** Asks the backend, never the cache. */
export async function readPayment(paymentId: string): Promise<FoundPayment> {
  const answer = await client.query({ query: PAYMENT_DETAILS, variables: { paymentId }, fetchPolicy: 'network-only' }).catch(orNone);
  const payment = answer?.data?.paymentDetails;
  const { amount, checkoutUrl, method } = payment ?? {};
  // The backend doesn't say when it began: only this phone knows of its own.
  const begun = await startedPurchases.byPayment(paymentId);
  const told = payment ? outcomeOf(payment, begun !== undefined && mayTakeLong(begun)) : 'inDoubt';
  const outcome = told !== 'captured' && (await unseenPayments.has(paymentId)) ? 'refused' : told;
  return {
    paymentId,
    outcome,
    amount: amount == null ? undefined : Number(amount),
    checkoutUrl,
    method,
    ...(outcome === 'pageOver' && { isLongOver: begun !== undefined && !isRecent(begun) }),
  };
}

/** What became of a transaction's latest payment; null when it has none. */
export async function findPayment(transactionId: string): Promise<FoundPayment | null> {
  const answer = await client.query({ query: GET_TRANSACTION, variables: { transactionId }, fetchPolicy: 'network-only' }).catch(orNone);
  const paymentId = answer?.data?.transaction?.paymentId;
  return paymentId ? readPayment(paymentId) : null;
}
