import { GET_TRANSACTION, PAYMENT_DETAILS } from '../../graphql/PaymentQueries';
import { client } from '../client';
import { orNone } from '../failure';
import { startedPurchases } from '../purchases/startedPurchases';
import { unseenPayments } from './unseenPayments';

export type Outcome =
  | 'captured'
  | 'refused'
  /** There is no payment, and can be none any more: the order is over, or was ordered in part meanwhile. */
  | 'gone'
  | 'open'
  /** Its page is over. That proves nothing about the money: the wallet may have taken it, and tell late. */
  | 'expired';

/** An order's latest payment. Without an id the order itself tells: it is paid, or can't be paid any more. */
export type FoundPayment = {
  paymentId: string | null;
  outcome: Outcome;
  /** In pesos, where it is known: the order may cost something else by now. */
  amount?: number;
  /** Where the person pays; a card has no such page. */
  checkoutUrl?: string | null;
  /** Of one that the backend doesn't know, or refuses to speak of: whether it is still asked what came of the start, or was for long enough. */
  unanswered?: 'still' | 'long';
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

type Told = { status?: string | null; isExpired?: boolean | null };

/** What a payment's record says: paid, not paid and never to be, still open, or open for too long. */
export function outcomeOf(payment: Told | null | undefined): Outcome {
  if (payment?.status === 'CAPTURED') return 'captured';
  if (payment?.status === 'FAILED') return 'refused';
  return payment?.isExpired ? 'expired' : 'open';
}

/** Asks the backend, never the cache. */
export async function readPayment(paymentId: string): Promise<FoundPayment> {
  const answer = await client.query({ query: PAYMENT_DETAILS, variables: { paymentId }, fetchPolicy: 'network-only' }).catch(orNone);
  const { amount, checkoutUrl, method } = answer?.data?.paymentDetails ?? {};
  const told = outcomeOf(answer?.data?.paymentDetails);
  const outcome = told !== 'captured' && (await unseenPayments.has(paymentId)) ? 'refused' : told;
  return {
    paymentId,
    outcome,
    amount: amount == null ? undefined : Number(amount),
    checkoutUrl,
    method,
    ...(outcome === 'expired' && { isLongOver: await startedPurchases.beganLongAgo(paymentId) }),
    ...(!answer && { unanswered: 'long' }),
  };
}

/** What became of a transaction's latest payment; null when it has none. */
export async function findPayment(transactionId: string): Promise<FoundPayment | null> {
  const answer = await client.query({ query: GET_TRANSACTION, variables: { transactionId }, fetchPolicy: 'network-only' }).catch(orNone);
  const paymentId = answer?.data?.transaction?.paymentId;
  return paymentId ? readPayment(paymentId) : null;
}
