import { waitingConsultations } from '../consultations/waiting';
import { decisive, type FoundPayment } from '../payments/readPayment';
import { changeSince, isSamePurchase } from './compare';
import { byPayment, isPaid, judge, type PurchaseResult, readPlanResult, type Verdict } from './judge';
import { type ConsultationPurchase, hasPayment, isYoung, type Purchase, type Started, startedPurchases } from './startedPurchases';

/** What the next checkout and Home hear of what was begun. `judge.ts` says the rules. */

type Earlier = Verdict & {
  /** By its own payment; else whatever was bought, another one has paid. */
  isPaid?: boolean;
  /** Of the entry; absent where there is none, and only the person's plans tell. */
  id?: string;
  /** As a checkout's `find` gives it. */
  payment: FoundPayment;
};

/** An earlier payment of which the backend knows nothing. */
const unanswered = (started: Started): FoundPayment => ({ paymentId: null, outcome: isYoung(started) ? 'awaited' : 'inDoubt', amount: started.amount });

/** What was begun before for any of what is wanted now: what has bought it, or else what may still be paid. Null: nothing. */
export async function findEarlierPurchase(wanted: Exclude<Purchase, ConsultationPurchase>): Promise<Earlier | null> {
  const begun = (await startedPurchases.own()).filter((one) => isSamePurchase(one, wanted));
  let bought: Earlier | undefined;
  const pending: Earlier[] = [];
  const ordered: string[] = [];
  for (const started of begun) {
    const first = await judge(started, wanted);
    // What this phone has paid is told as it was ordered, whatever was added since.
    const verdict = first.is === 'partly' && isPaid(first.payment, started) ? await judge(started) : first;
    const earlier = { id: started.id, ...verdict, payment: { ...(verdict.payment ?? unanswered(started)), change: changeSince(started, wanted) } };
    if (verdict.is === 'bought') {
      const found: Earlier = { ...earlier, isPaid: isPaid(verdict.payment, started), payment: { ...earlier.payment, outcome: 'captured' } };
      // Of several, the one whose own payment went through has bought it.
      if (found.isPaid) return found;
      bought ??= found;
    }
    // As long as it is on its way, nobody knows whether it has bought the rest.
    if (verdict.is === 'partly' && earlier.payment.outcome !== 'awaited') ordered.push(...verdict.ordered ?? []);
    else if (verdict.is !== 'nothing' && verdict.is !== 'bought') pending.push(earlier);
  }
  if (bought) return bought;
  if (ordered.length > 0) return { is: 'partly', payment: { paymentId: null, outcome: 'gone' }, ordered };
  if (begun.length === 0 && wanted.kind !== 'medicines' && wanted.kind !== 'package') {
    const result = await readPlanResult(wanted);
    return result ? { is: 'bought', payment: { paymentId: null, outcome: 'captured' }, result } : null;
  }
  const payment = decisive(pending.map((one) => one.payment));
  return pending.find((one) => one.payment === payment) ?? null;
}

type Unread = { id: string; result: PurchaseResult };

/** What the signed-in person hasn't read yet, first what its own payment has bought. `isOpen`: it is worth to ask again in a moment. */
export async function unread(): Promise<{ results: Unread[]; isOpen: boolean }> {
  const results: Unread[] = [];
  const others: Unread[] = [];
  let isOpen = false;
  for (const started of await startedPurchases.own()) {
    const verdict = await judge(started).catch(() => undefined);
    if (!verdict) {
      isOpen = true;
      continue;
    }
    const { payment, result } = verdict;
    const isKnown = result?.kind === 'consultation' && result.is === 'waiting' && waitingConsultations.isKnown(result.eventId);
    if (verdict.is === 'nothing' || isKnown) continue;
    // What another payment has bought was told where that was made.
    const isNews = verdict.is === 'bought' && (isPaid(payment, started) || !hasPayment(started));
    const is = isNews ? 'bought' : byPayment(payment, started);
    if (is === 'nothing') await startedPurchases.remove(started.id);
    else if (is === 'bought' && result) (isPaid(payment, started) ? results : others).push({ id: started.id, result });
    else if (is !== 'unclear') isOpen = true;
  }
  const waiting = await waitingConsultations.find().catch(() => void (isOpen = true));
  for (const eventId of waiting ?? []) others.push({ id: eventId, result: { kind: 'consultation', eventId, is: 'waiting' } });
  return { results: [...results, ...others], isOpen };
}
