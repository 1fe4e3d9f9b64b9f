import type { HeldPlan } from '../../graphql/AccountQueries';
import type { CreatedOrders } from '../../graphql/pharmacyCheckoutQueries';
import { lookForOrder } from '../orders/lookForOrder';
import { lookForPackage } from '../plans/packages';
import { readPaid } from '../plans/readPaid';
import { type EndedPlan, findEnded, findHeld } from '../plans/standing';
import { isYoung, type Started, type StartedOf, startedPurchases } from './startedPurchases';

/** What came of a purchase. `paid`: in pesos, as it was charged; absent where nobody knows. */
export type PurchaseResult =
  | { kind: 'medicines'; transactionId: string; created: CreatedOrders }
  /** The pharmacies have it, and the backend tells no more. */
  | { kind: 'placed' }
  | { kind: 'package'; transactionId?: string; paid?: number }
  | { kind: 'plan'; subscription: HeldPlan; paid?: number }
  | { kind: 'ended'; ended: EndedPlan; paid?: number };

/** "open": it may still come. "nothing": the money didn't move, and nothing was bought. "unclear": the backend knows of neither. */
type Verdict = PurchaseResult | 'open' | 'nothing' | 'unclear';

const unanswered = (started: Started) => (isYoung(started) ? 'open' : 'unclear');

async function lookAtOrder(started: StartedOf<'medicines'>): Promise<Verdict> {
  const { payment, isPaid, transactionId, created } = await lookForOrder(started);
  // Paid by another payment, while this one's page still waits: whoever did that has read of it.
  if (payment?.outcome === 'open') return 'open';
  if (created && transactionId) return { kind: 'medicines', transactionId, created };
  if (isPaid) return started.isPaid || payment ? 'open' : { kind: 'placed' };
  return payment ? 'nothing' : unanswered(started);
}

async function lookAtPackage(started: StartedOf<'package'>): Promise<Verdict> {
  const { payment, isThere } = await lookForPackage(started);
  if (payment?.outcome === 'open') return 'open';
  const isPaid = payment?.outcome === 'captured';
  if (isPaid && !started.isPaid) await startedPurchases.note(started.id, { isPaid });
  if (isThere) return { kind: 'package', ...(isPaid && { transactionId: started.transactionId, paid: payment?.amount }) };
  if (isPaid) return 'open';
  return payment ? 'nothing' : unanswered(started);
}

async function lookAtPlan(started: StartedOf<'subscribe' | 'change' | 'leave'>): Promise<Verdict> {
  if (started.kind === 'leave') {
    const ended = await findEnded({ id: started.subscription, recurringPaymentId: started.reference ?? null });
    return ended ? { kind: 'ended', ended, paid: await readPaid(ended, started) } : unanswered(started);
  }
  const subscription = await findHeld(started.plan);
  return subscription ? { kind: 'plan', subscription, paid: await readPaid(subscription) } : unanswered(started);
}

function lookAt(started: Started): Promise<Verdict> {
  if (started.kind === 'medicines') return lookAtOrder(started);
  return started.kind === 'package' ? lookAtPackage(started) : lookAtPlan(started);
}

/**
 * Goes once through what the person has begun to pay for. What surely came to nothing is forgotten without a word.
 * `isOpen`: it is worth to ask again in a moment.
 */
export async function lookAtPurchases(): Promise<{ results: { id: string; result: PurchaseResult }[]; isOpen: boolean }> {
  const results: { id: string; result: PurchaseResult }[] = [];
  let isOpen = false;
  for (const started of await startedPurchases.own()) {
    const verdict = await lookAt(started).catch((): Verdict => 'open');
    if (verdict === 'open') isOpen = true;
    else if (verdict === 'nothing') await startedPurchases.remove(started.id);
    else if (verdict !== 'unclear') results.push({ id: started.id, result: verdict });
  }
  return { results, isOpen };
}
