import { type ConsultationEvent, GET_CONSULTATION_EVENT_BY_ID, GET_TRANSACTION_SNAPSHOT } from '../../graphql/ConsultationQueries';
import { EventStatus } from '../../utils/enumerations';
import { client } from '../client';
import { orNone } from '../failure';
import { decisive, findPayment, type FoundPayment, readPayment } from '../payments/readPayment';
import { isYoung, startedPurchases } from '../purchases/startedPurchases';
import { asVisited } from './roomVisits';

/** Whether a consultation still waits for its money, has it, or will never take place. */
export type Standing = 'unpaid' | 'paid' | 'over';

type Told = Pick<ConsultationEvent, '_id' | 'status' | 'transactionId'>;

const over: string[] = Object.values(EventStatus).filter((status) => /_(cancelled|declined|declined_ondemand)$/.test(status));

/** Whether a consultation with this status will never take place. A word like "payment_declined" doesn't say so. */
export const isConsultationOver = (status: string | null | undefined) => over.includes(status ?? '');

/** Specialists accept before the payment or after it. */
const maybeUnpaid: string[] = [EventStatus.RESERVED, EventStatus.DOCTOR_ACCEPTED_ONDEMAND];
const afterPayment: string[] = [...Object.values(EventStatus).filter((status) => !isConsultationOver(status) && !maybeUnpaid.includes(status)), 'session_ended'];

/** Whether a status alone tells that the money is there. One that the app doesn't know tells nothing. */
export const isAfterPayment = (status: string | null | undefined) => afterPayment.includes(status ?? '');

/** Whether a status is in the words of another backend, which prove nothing. */
export const isUnknown = (status: string | null | undefined) => !isAfterPayment(status) && !isConsultationOver(status) && !maybeUnpaid.includes(status ?? '');

export async function readEvent(eventId: string): Promise<ConsultationEvent | null | undefined> {
  const { data } = await client.query({ query: GET_CONSULTATION_EVENT_BY_ID, variables: { eventId }, fetchPolicy: 'network-only' });
  const event = data?.getConsultationEventById;
  return event && asVisited(event);
}

/** Only what is paid has one, also where nothing was due. */
async function hasSnapshot(transactionId: string): Promise<boolean> {
  // Not into the cache: a bill that is read later must not find "none" there.
  const answer = await client.query({ query: GET_TRANSACTION_SNAPSHOT, variables: { transactionId }, fetchPolicy: 'no-cache' }).catch(orNone);
  return Boolean(answer?.data?.transactionSnapshot);
}

/** The latest payment, those that were begun on this phone before, and a start whose answer may still come. `except`: such starts that don't count. */
async function paymentsFor(eventId: string, latest: FoundPayment | null, except: readonly string[]): Promise<FoundPayment[]> {
  const begun = (await startedPurchases.ofConsultation(eventId)).filter(({ id, paymentId }) => paymentId ?? !except.includes(id));
  const found = begun.map(async (one): Promise<FoundPayment[]> => {
    if (one.paymentId) return [one.paymentId === latest?.paymentId ? latest : await readPayment(one.paymentId)];
    return isYoung(one) ? [{ paymentId: null, outcome: 'awaited', amount: one.amount }] : [];
  });
  const own = (await Promise.all(found)).flat();
  if (!latest || own.includes(latest)) return own;
  // Another phone’s page: nobody was asked there about what was begun here.
  return latest.outcome === 'page' ? [...own, latest] : [latest, ...own];
}

/** The payment that counts for a consultation; null while it waits for its first. The backend names the latest alone. Asks it, never the cache. */
export async function paymentOf({ _id, status, transactionId }: Told, except: readonly string[] = []): Promise<FoundPayment | null> {
  if (isAfterPayment(status) || (transactionId && (await hasSnapshot(transactionId)))) return { paymentId: null, outcome: 'captured' };
  const latest = transactionId ? await findPayment(transactionId) : null;
  return decisive(await paymentsFor(_id, latest, except)) ?? null;
}

/** Only an unpaid consultation may be paid. Its money may be on its way: `paymentOf` tells. */
export async function standingOf(event: Told | null | undefined): Promise<Standing> {
  if (!event || isConsultationOver(event.status)) return 'over';
  return (await paymentOf(event))?.outcome === 'captured' ? 'paid' : 'unpaid';
}

export const readStanding = async (eventId: string): Promise<Standing> => standingOf(await readEvent(eventId));

/**
 * What a checkout looks for: the payment that counts, or that there can be none any more. Once the consultation is over,
 * only money that moves by itself is waited for. `own`: the checkout's own starts, whose answers it waits for itself.
 */
export async function findConsultationPayment(eventId: string, own: readonly string[] = []): Promise<FoundPayment | null> {
  const event = await readEvent(eventId);
  const payment = event ? await paymentOf(event, own) : null;
  const canBePaid = event && !isConsultationOver(event.status);
  return canBePaid || payment?.outcome === 'captured' || payment?.outcome === 'awaited' ? payment : { paymentId: null, outcome: 'gone' };
}
