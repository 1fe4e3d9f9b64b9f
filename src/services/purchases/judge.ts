import type { HeldPlan } from '../../graphql/AccountQueries';
import type { ConsultationEvent } from '../../graphql/ConsultationQueries';
import type { CreatedOrders } from '../../graphql/pharmacyCheckoutQueries';
import { kindOf } from '../consultations/services';
import { isConsultationOver, paymentOf, readEvent } from '../consultations/standing';
import { hasTakenPlace, isAwaited, isGivenUp, waitingConsultations } from '../consultations/waiting';
import { lookForOrder, type PlacedOrder } from '../orders/lookForOrder';
import { type FoundPayment, readPayment } from '../payments/readPayment';
import { lookForPackage, readEnd } from '../plans/packages';
import { readPaid } from '../plans/readPaid';
import { type EndedPlan, findEnded, findHeld } from '../plans/held';
import { type ConsultationPurchase, hasPayment, isOld, isRecent, isYoung, type Order, type PlanChange, type Purchase, type Started, type StartedOf, startedPurchases } from './startedPurchases';

/**
 * The one judge of what became of a purchase that was begun. The next checkout asks it before anything is paid, and
 * Home once no checkout is there to tell. Its rules:
 *
 * - An order answers for the lines of its transaction, also for those that a pharmacy turned down, and for no others. A
 *   captured payment answers for all that it was begun for.
 * - Everything is told once, as what came of its own payment where that went through. What was begun besides for the same
 *   takes what was told as given: only money of its own, or something further, is news.
 * - Age alone ends nothing that may be paid. After a day the backend is asked once more: what was bought is told, any
 *   other answer ends it, and no answer keeps it.
 * - A consultation tells by itself whether it is paid. One that waits for its patient now is told at each start of the
 *   app, from whichever phone it was paid.
 * - It is read once its receipt was in front for a second (`Receipt`). Until then Home opens that again.
 */

/** What came of a purchase, for its receipt. `paid`: in pesos, as it was charged; absent where nobody knows. */
export type PurchaseResult =
  | { kind: 'medicines'; transactionId: string; created: CreatedOrders }
  /** The pharmacies have it, and the backend tells no more. `order`: its transaction's id, or else its own. */
  | { kind: 'placed'; order: string }
  | { kind: 'package'; transactionId?: string; paid?: number }
  | { kind: 'plan'; plan: HeldPlan; paid?: number }
  | { kind: 'ended'; plan: EndedPlan; paid?: number }
  /** "waiting": for its patient, at this moment. */
  | { kind: 'consultation'; eventId: string; is: 'booked' | 'waiting' | 'over' }
  /** A consultation was paid a second time. */
  | { kind: 'twice'; transactionId?: string; paid: number };

export type Verdict = {
  /**
   * "partly": some of its lines are ordered, and nobody may order them again. "open": it may come any moment. "unclear": a
   * later look may tell. "nothing": the money didn't move, and nothing was bought.
   */
  is: 'bought' | 'partly' | 'open' | 'unclear' | 'nothing';
  /** Its own; null: the backend knows of none. */
  payment: FoundPayment | null;
  /** Absent as long as the backend doesn't tell it. */
  result?: PurchaseResult;
  /** The ids of the lines that are ordered, where it is "partly". */
  ordered?: readonly string[];
};

const isPaid = (payment: FoundPayment | null, started: Started) => started.isPaid === true || payment?.outcome === 'captured';

/** What its own payment says, where nothing else has bought it. */
function byPayment(payment: FoundPayment | null, started: Started): Verdict['is'] {
  if (isPaid(payment, started)) return 'bought';
  if (payment?.outcome === 'refused' || isOld(started)) return 'nothing';
  if (!payment) return isYoung(started) ? 'open' : 'unclear';
  return payment.outcome === 'expired' && !isRecent(started) ? 'unclear' : 'open';
}

/** `wanted`: what is to be ordered now, which may be other lines of the cart. */
async function judgeOrder(started: StartedOf<'medicines'>, wanted: Purchase): Promise<Verdict> {
  const ids = (wanted.kind === 'medicines' ? wanted : started).lines.map(({ id }) => id);
  // Ordered lines leave the cart: of two with the same medicine it is the one that isn't wanted now.
  const lines = [...started.lines].sort((one, other) => Number(ids.includes(one.id)) - Number(ids.includes(other.id)));
  const { payment, placed } = await lookForOrder({ ...started, lines });
  const isIn = (id: string) => (order: PlacedOrder) => order.lines.includes(id);
  const whole = placed.find((order) => ids.every((id) => isIn(id)(order)));
  if (whole) {
    const { id, transactionId, created } = whole;
    const isTold = created && transactionId;
    return { is: 'bought', payment, result: isTold ? { kind: 'medicines', transactionId, created } : isPaid(payment, started) ? undefined : { kind: 'placed', order: id } };
  }
  const ordered = ids.filter((id) => placed.some(isIn(id)));
  return ordered.length > 0 ? { is: 'partly', payment, ordered } : { is: byPayment(payment, started), payment };
}

async function judgePackage(started: StartedOf<'package'>): Promise<Verdict> {
  const { payment, isThere } = await lookForPackage(started);
  if (isPaid(payment, started)) {
    return { is: 'bought', payment, result: { kind: 'package', transactionId: started.transactionId, paid: payment?.amount ?? started.amount } };
  }
  return isThere ? { is: 'bought', payment, result: { kind: 'package' } } : { is: byPayment(payment, started), payment };
}

/** The consultation itself tells that it is paid, also from another phone. What isn't, each start's own payment tells. */
async function judgeConsultation(started: StartedOf<'consultation'>): Promise<Verdict> {
  const { eventId, paymentId, transactionId } = started;
  if (started.isBesides && paymentId) {
    const payment = await readPayment(paymentId);
    return { is: byPayment(payment, started), payment, result: { kind: 'twice', transactionId, paid: payment.amount ?? started.amount } };
  }
  const event = await readEvent(eventId);
  const payment = event ? await paymentOf(event) : null;
  if (payment?.outcome !== 'captured') {
    // Of a start that got no answer the latest payment may be another one: that it has failed says nothing then.
    const latest = paymentId || payment?.outcome !== 'refused' ? payment : null;
    const own = paymentId && paymentId !== payment?.paymentId ? await readPayment(paymentId) : latest;
    return { is: byPayment(own, started), payment: own };
  }
  // Whoever was there has nothing more to read.
  if (!event || hasTakenPlace(event.status)) return { is: 'nothing', payment };
  // Some are never ended by their doctor: after a day nobody waits there.
  const is = kindOf(event.service) === 'scheduled' ? 'booked' : isAwaited(event) && !isGivenUp(event.createdAt) ? 'waiting' : 'over';
  return { is: 'bought', payment, result: { kind: 'consultation', eventId, is } };
}

/** There is no payment to ask for: the person's plans tell, whoever has changed them. */
async function readPlanResult(change: PlanChange, amount?: number): Promise<PurchaseResult | undefined> {
  if (change.kind === 'leave') {
    const plan = await findEnded({ id: change.subscription, recurringPaymentId: change.reference ?? null });
    return plan && { kind: 'ended', plan, paid: await readPaid(plan, amount) };
  }
  const plan = await findHeld(change.plan);
  return plan && { kind: 'plan', plan, paid: await readPaid(plan) };
}

async function judgeBy(started: Started, wanted: Purchase): Promise<Verdict> {
  if (started.kind === 'medicines') return judgeOrder(started, wanted);
  if (started.kind === 'package') return judgePackage(started);
  if (started.kind === 'consultation') return judgeConsultation(started);
  const result = await readPlanResult(started, started.amount);
  return result ? { is: 'bought', payment: null, result } : { is: byPayment(null, started), payment: null };
}

/** What the person holds by now counts as known, where another purchase of the same package was read. */
async function withBefore(started: Started): Promise<Started> {
  if (started.kind !== 'package' || started.before !== null) return started;
  const before = await readEnd(started.plan);
  await startedPurchases.note(started.id, { before });
  return { ...started, before };
}

/** Asks the backend what became of it. What surely came to nothing is forgotten. */
export async function judge(entry: Started, wanted: Purchase = entry): Promise<Verdict> {
  const started = await withBefore(entry);
  const verdict = await judgeBy(started, wanted);
  if (verdict.is === 'nothing') await startedPurchases.remove(started.id);
  else if (!started.isPaid && verdict.payment?.outcome === 'captured') await startedPurchases.note(started.id, { isPaid: true });
  return verdict;
}

type Earlier = Verdict & {
  /** Of the entry; absent where there is none, and only the person's plans tell. */
  id?: string;
  /** As a checkout's `find` gives it. */
  payment: FoundPayment;
};

type Named = { kind: string; plan?: string | number; subscription?: number; eventId?: string };

/** What it is for, where that isn't the lines of an order. */
const subjectOf = ({ kind, plan, subscription, eventId }: Named) => JSON.stringify([kind, plan, subscription, eventId]);

/** Whether they are for any of the same lines, or for the same package, plan or consultation. `by` "sku": also for lines that were put into the cart anew. */
function isSamePurchase(one: Purchase, other: Purchase, by: 'id' | 'sku' = 'id'): boolean {
  if (one.kind === 'medicines' && other.kind === 'medicines') return one.lines.some((line) => other.lines.some((its) => its[by] === line[by]));
  return subjectOf(one) === subjectOf(other);
}

const sorted = (lines: Order['lines']) => JSON.stringify(lines.map((line) => JSON.stringify(line)).sort());

/** How what is wanted now differs from an earlier purchase. */
function changeSince(earlier: Purchase, wanted: Purchase): FoundPayment['change'] {
  if (earlier.kind === 'medicines' && wanted.kind === 'medicines') {
    if (earlier.lines.some(({ id }) => !wanted.lines.some((line) => line.id === id))) return 'more';
    if ((earlier.goods && earlier.goods !== wanted.goods) || sorted(earlier.lines) !== sorted(wanted.lines)) return 'order';
  }
  return 'digest' in earlier && 'digest' in wanted && earlier.digest !== wanted.digest ? 'discount' : undefined;
}

/** An earlier payment of which the backend knows nothing. */
const inDoubt = (started: Started): FoundPayment => ({ paymentId: null, outcome: 'open', amount: started.amount, unanswered: isYoung(started) ? 'still' : 'long' });

/** What was begun before for any of what is wanted now: what has bought it, or else what may still be paid. Null: nothing. */
export async function findEarlierPurchase(wanted: Exclude<Purchase, ConsultationPurchase>): Promise<Earlier | null> {
  const begun = (await startedPurchases.own()).filter((one) => isSamePurchase(one, wanted));
  let bought: Earlier | undefined;
  const pending: Earlier[] = [];
  const ordered: string[] = [];
  for (const started of begun) {
    const verdict = await judge(started, wanted);
    const earlier = { id: started.id, ...verdict, payment: { ...(verdict.payment ?? inDoubt(started)), change: changeSince(started, wanted) } };
    if (verdict.is === 'bought') {
      const found: Earlier = { ...earlier, payment: { ...earlier.payment, outcome: 'captured', unanswered: undefined } };
      // Of several, the one whose own payment went through has bought it.
      if (isPaid(verdict.payment, started)) return found;
      bought ??= found;
    }
    // As long as its start may still be answered, nobody knows whether it has bought the rest.
    if (verdict.is === 'partly' && earlier.payment.unanswered !== 'still') ordered.push(...verdict.ordered ?? []);
    else if (verdict.is !== 'nothing' && verdict.is !== 'bought') pending.push(earlier);
  }
  if (bought) return bought;
  if (ordered.length > 0) return { is: 'partly', payment: { paymentId: null, outcome: 'gone' }, ordered };
  if (begun.length === 0 && wanted.kind !== 'medicines' && wanted.kind !== 'package') {
    const result = await readPlanResult(wanted);
    return result ? { is: 'bought', payment: { paymentId: null, outcome: 'captured' }, result } : null;
  }
  // The one to ask about: its page can still be paid.
  return pending.find(({ payment }) => payment.outcome === 'open') ?? pending[0] ?? null;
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

/** The person has read what came of it. `id`: its entry's; a consultation's is its own. `order`: the transaction that was told, where it was for medicines. */
export const markRead = (id: string, order = ''): Promise<void> =>
  startedPurchases.change((all) => {
    const read = all.find((one) => one.id === id || (one.kind === 'consultation' && one.eventId === id && !one.isBesides));
    return all.flatMap((one) => {
      const isSubscription = read && 'subscription' in one && 'subscription' in read && one.subscription === read.subscription;
      if (one.owner !== read?.owner || !(isSubscription || isSamePurchase(one, read, 'sku'))) return [one];
      if (one !== read && 'isBesides' in one) return [one];
      // Another payment may have bought it: then its own can still take money.
      const isOver = !('digest' in one) || (one === read && (one.isPaid || !hasPayment(one))) || one.transactionId === order;
      if (isOver) return [];
      if (one.isPaid) return [one];
      return [one.kind === 'medicines' ? { ...one, before: [...(one.before ?? []), order] } : { ...one, before: null }];
    });
  });

/** After “Pay again” the first payment may still take money. Gives those that can, once it is sure that another one has paid. */
async function findBesides(begun: readonly Started[]): Promise<readonly string[]> {
  if (begun.length < 2) return [];
  const outcomes = await Promise.all(begun.map(({ paymentId }) => (paymentId ? readPayment(paymentId).then(({ outcome }) => outcome, () => undefined) : undefined)));
  const paid = outcomes.indexOf('captured');
  return paid < 0 ? [] : begun.filter((_, index) => index !== paid && outcomes[index] && outcomes[index] !== 'refused').map(({ id }) => id);
}

/** The person has read where a consultation stands. Of one that was over before anybody had paid for it, the money is still news. */
export async function markConsultationRead(event: Pick<ConsultationEvent, '_id' | 'status' | 'transactionId'>): Promise<void> {
  waitingConsultations.know(event._id);
  const begun = await startedPurchases.ofConsultation(event._id);
  if (begun.length === 0 || (isConsultationOver(event.status) && (await paymentOf(event))?.outcome !== 'captured')) return;
  const besides = await findBesides(begun);
  await startedPurchases.change((all) => all.map((one) => (besides.includes(one.id) ? ({ ...one, isBesides: true } as Started) : one)));
  await markRead(event._id);
}

/**
 * The backend gives no plan for a voucher to whoever has one: what was begun to be paid for a plan has brought none. Only
 * a start that may still be answered can bring another plan.
 */
export async function noteClaim(): Promise<void> {
  const begun = (await startedPurchases.own()).filter((one) => one.kind === 'subscribe');
  for (const one of begun) if (!isYoung(one) || (await findHeld(one.plan))) await startedPurchases.remove(one.id);
}
