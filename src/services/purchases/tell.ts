import { waitingConsultations } from '../consultations/waiting';
import { decisive, type FoundPayment, isMoving, readPayment } from '../payments/readPayment';
import { hasPage } from '../../stores/PaymentStore';
import { insist } from '../../utils/flow';
import { within } from '../failure';
import { changeSince, isSamePurchase } from './compare';
import { byPayment, type DeclinedCard, isPaid, judge, type PurchaseResult, readPlanResult, type Verdict } from './judge';
import { type ConsultationPurchase, hasPayment, isOld, isYoung, mayTakeLong, type Purchase, type Started, startedPurchases } from './startedPurchases';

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
  // Nobody may hold two plans: another one waits for the first.
  const begun = (await startedPurchases.own()).filter((one) => isSamePurchase(one, wanted) || (one.kind === 'subscribe' && wanted.kind === 'subscribe'));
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
    else if (verdict.is !== 'nothing' && verdict.is !== 'bought' && verdict.is !== 'declined') pending.push(earlier);
  }
  if (bought) return bought;
  if (ordered.length > 0) return { is: 'partly', payment: { paymentId: null, outcome: 'gone' }, ordered };
  if (wanted.kind !== 'medicines' && wanted.kind !== 'package' && !begun.some((one) => isSamePurchase(one, wanted))) {
    const result = await readPlanResult(wanted);
    if (result) return { is: 'bought', payment: { paymentId: null, outcome: 'captured' }, result };
  }
  const payment = decisive(pending.map((one) => one.payment));
  return pending.find((one) => one.payment === payment) ?? null;
}

/** One that waits for its patient is told once in each run of the app. */
const isKnown = (result: PurchaseResult | undefined) => result?.kind === 'consultation' && result.is === 'waiting' && waitingConsultations.isKnown(result.eventId);

/** Its own payment has bought it, or nobody knows of one. What another payment has bought was told where that was made. */
const hasBought = ({ is, payment }: Verdict, started: Started) => is === 'bought' && (isPaid(payment, started) || !hasPayment(started));

/** So long a look-up holds somebody up who wants to pay. */
const PATIENCE = 10_000;

/** Another payment of the person's, beside the one that they want to make. */
export type Beside = {
  started: Started;
  /** Absent where nobody knows of one. */
  paymentId?: string | null;
  /** "quiet": there is nothing that the person would have to hear of. */
  stands: 'moving' | 'paid' | 'failed' | 'quiet';
};

async function readBeside(started: Started): Promise<Beside> {
  const { paymentId } = started;
  // Most are known by their own payment: only of what has paid the rest has to be looked up.
  const own = paymentId ? await readPayment(paymentId) : null;
  const verdict = !own || own.outcome === 'captured' ? await judge(started) : { is: byPayment(own, started), payment: own };
  const { payment, result } = verdict;
  const isTold = started.isHeard || isKnown(result) || (result?.kind === 'consultation' && result.is === 'over');
  const stands = () => {
    if (isMoving(payment?.outcome) || (!payment && verdict.is !== 'bought' && isYoung(started))) return 'moving';
    if (payment?.outcome === 'refused') return 'failed';
    return hasBought(verdict, started) && !isTold ? 'paid' : 'quiet';
  };
  return { started, paymentId: payment?.paymentId, stands: stands() };
}

/**
 * What the person has begun to pay by card, for whatever it is, and hasn't read of. A wallet's page moves nothing by itself,
 * and of what is besides they have read that it may still be charged.
 */
export async function findBesides(): Promise<Beside[]> {
  const own = await startedPurchases.own();
  const begun = own.filter((one) => !hasPage(one.method) && one.amount > 0 && !isOld(one) && !('isBesides' in one));
  // What can't be looked up may still be charged.
  return Promise.all(begun.map((started) => within(PATIENCE, insist(() => readBeside(started))).catch(() => ({ started, paymentId: started.paymentId, stands: 'moving' as const }))));
}

type Unread = { id: string; result: PurchaseResult };

/** What the signed-in person hasn't read yet, first what its own payment has bought. `isOpen`: it is worth to ask again in a moment. */
export async function unread(): Promise<{ results: Unread[]; isOpen: boolean }> {
  const results: Unread[] = [];
  const others: Unread[] = [];
  const declined: { id: string; result: DeclinedCard }[] = [];
  /** What was bought, or is being paid. */
  const live: Started[] = [];
  let isOpen = false;
  for (const started of await startedPurchases.own()) {
    const verdict = await judge(started).catch(() => undefined);
    if (!verdict) {
      live.push(started);
      isOpen = true;
      continue;
    }
    const { payment, result } = verdict;
    if (verdict.is === 'nothing' || isKnown(result)) continue;
    // What else has bought it says nothing of its own payment.
    const own = verdict.is === 'bought' || verdict.is === 'partly' ? byPayment(payment, started) : verdict.is;
    const is = hasBought(verdict, started) ? 'bought' : own;
    // A wallet's page that was left moves nothing.
    if (is === 'bought' || (is === 'pending' && (!hasPage(started.method) || mayTakeLong(started)))) live.push(started);
    if (is === 'declined' && verdict.is === 'bought') {
      // It may be an earlier order of the same that was placed: once that is read, this one is judged anew.
      if (isOld(started)) await startedPurchases.remove(started.id);
    } else if (is === 'nothing') await startedPurchases.remove(started.id);
    else if (is === 'declined') declined.push({ id: started.id, result: { kind: 'declined', started, canBePaid: verdict.canBePaid } });
    else if (is === 'bought' && result) (isPaid(payment, started) ? results : others).push({ id: started.id, result });
    else if (is !== 'unclear') isOpen = true;
  }
  const waiting = await waitingConsultations.find().catch(() => void (isOpen = true));
  for (const eventId of waiting ?? []) others.push({ id: eventId, result: { kind: 'consultation', eventId, is: 'waiting' } });
  const news = declined.filter(({ result }) => !live.some((one) => isSamePurchase(one, result.started, 'sku')));
  return { results: [...results, ...others, ...news], isOpen };
}
