import type { HeldPlan } from '../../graphql/AccountQueries';
import type { CreatedOrders } from '../../graphql/pharmacyCheckoutQueries';
import { moneySince } from '../consultations/begunBefore';
import { kindOf } from '../consultations/services';
import { isConsultationOver, paymentOf, readEvent } from '../consultations/standing';
import { hasTakenPlace, isAwaited, isGivenUp } from '../consultations/waiting';
import { lookForOrder, type PlacedOrder } from '../orders/lookForOrder';
import { type FoundPayment, isMoving, readPayment } from '../payments/readPayment';
import { lookForPackage, readEnd } from '../plans/packages';
import { readPaid } from '../plans/readPaid';
import { hasPage } from '../../stores/PaymentStore';
import { type EndedPlan, findEnded, findHeld } from '../plans/held';
import { isAmong } from './compare';
import { isOld, isRecent, isYoung, type PlanChange, type Purchase, type Started, type StartedOf, startedPurchases } from './startedPurchases';

/**
 * The one judge of what became of a purchase that was begun. A verdict depends on three things: what the backend holds of
 * what was to be bought (`judgeBy`, a function for each kind), what it says of the purchase's own payment (`byPayment`), and
 * how long ago that began (`isYoung`, `isRecent` and `isOld` in `startedPurchases.ts`). What the phone remembers helps: that it
 * was paid (`isPaid`), and what there was `before`.
 *
 * The next checkout asks before anything is paid, and Home once no checkout is there to tell: `tell.ts` says what they
 * hear, `markRead.ts` what counts as read. The rules of all three:
 *
 * - An order answers for the lines of its transaction, also for those that a pharmacy turned down, and for no others. A
 *   captured payment answers for all that it was begun for.
 * - Whoever has withdrawn all of an order has nothing more to read of it. Of a part, the rest is still news.
 * - Everything is told once, as what came of its own payment where that went through. What was begun besides for the same
 *   takes what was told as given: only money of its own, or something further, is news.
 * - Age alone ends nothing that may be paid. After a day the backend is asked once more: what was bought is told, any
 *   other answer ends it, and no answer keeps it.
 * - A consultation tells by itself whether it is paid. One that waits for its patient now is told at each start of the
 *   app, from whichever phone it was paid.
 * - A card that was declined is told, too, unless all of it was bought since, or is being paid now.
 * - It is read once its receipt was in front for a second (`Receipt`). Until then Home opens that again.
 */

/** Nothing was charged, and nothing bought. */
export type DeclinedCard = { kind: 'declined'; started: Started } & Pick<Verdict, 'canBePaid'>;

/** What came of a purchase, for its receipt. `paid`: in pesos, as it was charged; absent where nobody knows. */
export type PurchaseResult =
  | { kind: 'medicines'; transactionId: string; created: CreatedOrders; isEarlier?: boolean }
  /** The pharmacies have it, and the backend tells no more. `order`: its transaction's id, or else its own. */
  | { kind: 'placed'; order: string }
  | { kind: 'package'; transactionId?: string; paid?: number }
  | { kind: 'plan'; plan: HeldPlan; paid?: number }
  | { kind: 'ended'; plan: EndedPlan; paid?: number }
  /** "waiting": for its patient, at this moment. */
  | { kind: 'consultation'; eventId: string; is: 'booked' | 'waiting' | 'over' }
  /** Money came for a consultation that was paid already, or has given way to another one. */
  | { kind: 'twice'; transactionId?: string; paid: number }
  | DeclinedCard;

export type Verdict = {
  /**
   * "partly": some of its lines are ordered, and nobody may order them again. "pending": it may come any moment. "unclear": a
   * later look may tell. "declined": the card was, and nobody has read that. "nothing": the money didn't move, and nothing was
   * bought; or nobody has to hear of it any more.
   */
  is: 'bought' | 'partly' | 'pending' | 'unclear' | 'declined' | 'nothing';
  /** Its own; null: the backend knows of none. */
  payment: FoundPayment | null;
  /** Absent as long as the backend doesn't tell it. */
  result?: PurchaseResult;
  /** The ids of the lines that are ordered, where it is "partly". */
  ordered?: readonly string[];
  /** Of a consultation: nobody has paid for it, and it can still take place. */
  canBePaid?: boolean;
};

export const isPaid = (payment: FoundPayment | null, started: Started) => started.isPaid === true || payment?.outcome === 'captured';

/** Whoever leaves a wallet's page unpaid knows it. A card's is expected to come. */
export const isExpected = (started: Started) => !hasPage(started.method) && started.amount > 0 && !isAmong(started, started.replaced) && !('isBesides' in started);

/** What its own payment says, where nothing else has bought it. */
export function byPayment(payment: FoundPayment | null, started: Started): Verdict['is'] {
  if (isPaid(payment, started)) return 'bought';
  if (payment?.outcome === 'refused' && isExpected(started)) return 'declined';
  if (payment?.outcome === 'refused' || isOld(started)) return 'nothing';
  if (!payment) return isYoung(started) ? 'pending' : 'unclear';
  return payment.outcome === 'pageOver' && !isRecent(started) ? 'unclear' : 'pending';
}

/** `wanted`: what is to be ordered now, which may be other lines of the cart. */
async function judgeOrder(started: StartedOf<'medicines'>, wanted: Purchase): Promise<Verdict> {
  const ids = (wanted.kind === 'medicines' ? wanted : started).lines.map(({ id }) => id);
  // Ordered lines leave the cart: of two with the same medicine it is the one that isn't wanted now.
  const lines = [...started.lines].sort((one, other) => Number(ids.includes(one.id)) - Number(ids.includes(other.id)));
  const found = await lookForOrder({ ...started, lines });
  const { payment } = found;
  const isIn = (id: string) => (order: PlacedOrder) => order.lines.includes(id);
  const placed = found.placed.filter(({ isWithdrawn }) => !isWithdrawn);
  const whole = placed.find((order) => ids.every((id) => isIn(id)(order)));
  if (whole) {
    const { id, transactionId, created } = whole;
    const isTold = created && transactionId;
    return { is: 'bought', payment, result: isTold ? { kind: 'medicines', transactionId, created, isEarlier: isPaid(payment, started) && started.isEarlier } : isPaid(payment, started) ? undefined : { kind: 'placed', order: id } };
  }
  const ordered = ids.filter((id) => placed.some(isIn(id)));
  if (ordered.length > 0) return { is: 'partly', payment, ordered };
  const isWithdrawn = found.placed.some((order) => order.isWithdrawn && order.id === started.transactionId);
  return { is: isWithdrawn ? 'nothing' : byPayment(payment, started), payment };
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
    // As long as a start may be answered, the latest payment may be another one: that it has failed says nothing then.
    const latest = paymentId || payment?.outcome !== 'refused' || !isYoung(started) ? payment : null;
    const own = paymentId && paymentId !== payment?.paymentId ? await readPayment(paymentId) : latest;
    const is = byPayment(own, started);
    if (is !== 'declined' || !event) return { is, payment: own };
    // The same may be paid otherwise, such as on another phone, or another one in its place.
    const money = isMoving(payment?.outcome) ? payment?.outcome : await moneySince(event);
    if (money === 'captured') return { is: 'nothing', payment: own };
    return { is: isMoving(money) ? 'pending' : is, payment: own, canBePaid: !isConsultationOver(event.status) };
  }
  // Whoever was there has nothing more to read.
  if (!event || hasTakenPlace(event.status)) return { is: 'nothing', payment };
  // Some are never ended by their doctor: after a day nobody waits there.
  const is = kindOf(event.service) === 'scheduled' ? 'booked' : isAwaited(event) && !isGivenUp(event.createdAt) ? 'waiting' : 'over';
  return { is: 'bought', payment, result: { kind: 'consultation', eventId, is } };
}

/** There is no payment to ask for: the person's plans tell, whoever has changed them. */
export async function readPlanResult(change: PlanChange, amount?: number): Promise<PurchaseResult | undefined> {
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
