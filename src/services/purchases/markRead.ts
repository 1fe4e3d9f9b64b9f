import type { ConsultationEvent } from '../../graphql/ConsultationQueries';
import { isConsultationOver, paymentOf } from '../consultations/standing';
import { waitingConsultations } from '../consultations/waiting';
import { readPayment } from '../payments/readPayment';
import { findHeld } from '../plans/held';
import { isAmong, isSamePurchase, partsIn } from './compare';
import { judge } from './judge';
import { hasPayment, isYoung, type Started, startedPurchases } from './startedPurchases';

/** What counts as read, and is told no more. `judge.ts` says the rules. */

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
      const replaced = [...(one.replaced ?? []), ...partsIn(read, one)];
      return [one.kind === 'medicines' ? { ...one, replaced, before: [...(one.before ?? []), order] } : { ...one, replaced, before: null }];
    });
  });

/** The person has read that this payment didn't go through: so has what failed before for the same. */
export async function markDeclined(read: Started): Promise<void> {
  await startedPurchases.remove(read.id);
  for (const one of await startedPurchases.own()) {
    if (isSamePurchase(one, read, 'sku') && isAmong(one, partsIn(read, one)) && (await judge(one)).is === 'declined') await startedPurchases.remove(one.id);
  }
}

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
