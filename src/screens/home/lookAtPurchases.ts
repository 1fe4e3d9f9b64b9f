import type { HeldPlan } from '../../graphql/AccountQueries';
import type { CreatedOrders } from '../../graphql/pharmacyCheckoutQueries';
import { lookForOrder } from '../../services/orders/lookForOrder';
import { type FoundPayment, isPending } from '../../services/payments/readPayment';
import { lookForPackage } from '../../services/plans/packages';
import { readPaid } from '../../services/plans/readPaid';
import { type EndedPlan, findEnded, findHeld } from '../../services/plans/standing';
import { isYoung, type Started, type StartedOf, startedPurchases } from '../../services/purchases/startedPurchases';

/** What came of a purchase. `paid`: in pesos, as it was charged; absent where nobody knows. */
export type PurchaseResult =
  | { kind: 'medicines'; transactionId: string; created: CreatedOrders }
  /** The pharmacies have it, and the backend tells no more. */
  | { kind: 'placed' }
  | { kind: 'package'; transactionId?: string; paid?: number }
  | { kind: 'plan'; subscription: HeldPlan; paid?: number }
  | { kind: 'ended'; ended: EndedPlan; paid?: number };

/** "open": it may come any moment. "nothing": the money didn't move, and nothing was bought. "unclear": a later look may tell. */
type Verdict = PurchaseResult | 'open' | 'nothing' | 'unclear';

/** Of a purchase that isn't there. */
function verdictBy(payment: FoundPayment | null, started: Started): Verdict {
  if (!payment) return isYoung(started) ? 'open' : 'unclear';
  if (payment.outcome === 'refused') return 'nothing';
  return payment.outcome === 'expired' ? 'unclear' : 'open';
}

/** Another payment may have bought it, while this one's page still waits, or after the person has read of that. */
const isNoNews = (payment: FoundPayment | null, { isRead }: Started) => isPending(payment) || (isRead && payment?.outcome !== 'captured');

async function lookAtOrder(started: StartedOf<'medicines'>): Promise<Verdict> {
  const { payment, isPaid, transactionId, created } = await lookForOrder(started);
  if (!isPaid || isNoNews(payment, started)) return verdictBy(payment, started);
  if (created && transactionId) return { kind: 'medicines', transactionId, created };
  return started.isPaid || payment ? 'open' : { kind: 'placed' };
}

async function lookAtPackage(started: StartedOf<'package'>): Promise<Verdict> {
  const { payment, isThere } = await lookForPackage(started);
  const isPaid = payment?.outcome === 'captured';
  if (isPaid && !started.isPaid) await startedPurchases.note(started.id, { isPaid });
  if (!isThere || isNoNews(payment, started)) return verdictBy(payment, started);
  return { kind: 'package', ...(isPaid && { transactionId: started.transactionId, paid: payment.amount }) };
}

async function lookAtPlan(started: StartedOf<'subscribe' | 'change' | 'leave'>): Promise<Verdict> {
  if (started.kind === 'leave') {
    const ended = await findEnded({ id: started.subscription, recurringPaymentId: started.reference ?? null });
    return ended ? { kind: 'ended', ended, paid: await readPaid(ended, started) } : verdictBy(null, started);
  }
  const subscription = await findHeld(started.plan);
  return subscription ? { kind: 'plan', subscription, paid: await readPaid(subscription) } : verdictBy(null, started);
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
