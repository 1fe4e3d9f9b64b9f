import { CANCEL_CONSULTATION_RESERVATION } from '../../graphql/ConsultationEventMutations';
import type { ReserveConsultationEventMutationVariables } from '../../graphql/ConsultationEventMutations.generated';
import type { ConsultationEvent } from '../../graphql/ConsultationQueries';
import { isSameMoment } from '../../utils/dates';
import { EventStatus } from '../../utils/enumerations';
import { client } from '../client';
import { failureKind, orNone, Refused } from '../failure';
import { decisive, type FoundPayment, isMoving, type Outcome } from '../payments/readPayment';
import { startedPurchases } from '../purchases/startedPurchases';
import { hasEnded } from './endings';
import { isOlderThan, readListed, readVisited } from './listed';
import { isCounselorRoom, kindOf } from './services';
import { isConsultationOver, isUnknown, paymentOf, readEvent, readStanding } from './standing';
import { isConsultationOpen } from './waiting';

export type Request = ReserveConsultationEventMutationVariables;

/** What has come of a consultation's money, or still may. */
export type Money = 'none' | Exclude<Outcome, 'refused' | 'gone'>;

const moneyIn = (payment: FoundPayment | null | undefined): Money =>
  !payment || payment.outcome === 'refused' || payment.outcome === 'gone' ? 'none' : payment.outcome;

export const moneyOf = async (event: ConsultationEvent): Promise<Money> => moneyIn(await paymentOf(event));

async function cancel({ _id: eventId, status }: ConsultationEvent): Promise<void> {
  await client.mutate({ mutation: CANCEL_CONSULTATION_RESERVATION, variables: { eventId } }).catch(async (failure) => {
    const kind = failureKind(failure);
    // It may have run out, in a word that the app doesn't know: nobody is kept from the next one by it.
    if (kind === 'refused' && isUnknown(status)) return;
    if (kind !== 'unanswered' || (await readStanding(eventId)) !== 'over') throw failure;
  });
}

/** What a cancellation has come to: what is paid, or may be any moment, is kept. */
export type End = 'gone' | Exclude<Money, 'none'>;

/** Cancels a consultation, unless it is paid or may be any moment: then it says so. */
export async function cancelUnpaid(eventId: string): Promise<End> {
  const event = await readEvent(eventId);
  if (!event || isConsultationOver(event.status)) return 'gone';
  const money = await moneyOf(event);
  if (money !== 'none') return money;
  await cancel(event);
  return 'gone';
}

/**
 * Cancels a consultation whose payment was begun, since the person wants another one in its place and won't finish that.
 * Gives it back where the money has come after all: then it stays.
 */
export async function cancelBegun(eventId: string): Promise<ConsultationEvent | undefined> {
  const event = await readEvent(eventId);
  if (!event || hasEnded(event.status)) return undefined;
  const money = await moneyOf(event);
  if (money === 'captured') return event;
  // Since the question it may have been paid by card, such as from another phone.
  if (money === 'awaited') throw new Refused('We can’t tell yet whether your earlier payment went through. Please try again in a few minutes.');
  await cancel(event);
  // Whatever its answer was: as long as the earlier one can be paid, nobody is sold another.
  const left = await readEvent(eventId);
  if (left && !isConsultationOver(left.status) && !isUnknown(left.status)) throw new Refused('Your earlier request couldn’t be cancelled. Nothing new has been sent.');
  await startedPurchases.change((all) => all.map((one) => (one.kind === 'consultation' && one.eventId === eventId ? { ...one, isBesides: true } : one)));
  return undefined;
}

/** What has come of the money for whatever its patient has asked for since, where one was given up. */
export async function moneySince({ status, requestBy, createdAt }: ConsultationEvent): Promise<Money> {
  if (status !== EventStatus.PATIENT_CANCELLED) return 'none';
  const payments: FoundPayment[] = [];
  for (const { _id } of await readListed()) {
    const event = await readEvent(_id);
    const isSince = event?.requestBy?.id === requestBy?.id && Date.parse(event?.createdAt ?? '') > Date.parse(createdAt ?? '');
    const payment = event && isSince ? await paymentOf(event) : null;
    if (payment) payments.push(payment);
  }
  return moneyIn(decisive(payments));
}

/** Whether the person has begun to pay for it here, and hasn't read what came of that. */
export const isUnread = async (eventId: string): Promise<boolean> => (await startedPurchases.ofConsultation(eventId)).length > 0;

/** In hours. So long an unpaid consultation for now can be gone on with: later nobody knows whether its doctor is there. */
const FRESH = 1;

/** Whoever is on duty has no name: only the room tells a counselor from a doctor. */
function hasDoctor({ service, requestTo, conferenceData }: ConsultationEvent, { serviceType, doctorId, roomCode }: Request): boolean {
  const isGeneral = kindOf(serviceType) === 'general';
  if ((kindOf(service) === 'general') !== isGeneral) return false;
  return isGeneral ? isCounselorRoom(conferenceData?.meetingId) === isCounselorRoom(roomCode) : requestTo?.id === doctorId;
}

/** Of whoever is on duty the room tells what it is, such as the fast way. */
const isSameService = ({ service, conferenceData }: ConsultationEvent, { serviceType, roomCode }: Request): boolean =>
  service === serviceType && (kindOf(serviceType) !== 'general' || (conferenceData?.meetingId ?? '') === (roomCode ?? ''));

/** Whether one takes the place of the other: both are for now, or at the same booked time. */
export const isAtTime = ({ service, start }: ConsultationEvent, wanted: string | null | undefined, schedule: string | null | undefined): boolean =>
  kindOf(wanted) === 'scheduled' ? isSameMoment(start, schedule) : kindOf(service) !== 'scheduled';

/**
 * Whether somebody who asks for this doctor may mean what was begun before. Where money has come, or comes by itself, what
 * is open now or not read yet, whatever its service and time. Else only the same service and time, and of whoever is on duty
 * the same room. For another patient it is a slip only where money has come, or still may; but a booked time can't be held
 * twice.
 */
function isMeant(event: ConsultationEvent, request: Request, money: Money, isBegunHere: boolean): boolean {
  const { requestBy, service, start, createdAt, status } = event;
  const kind = kindOf(request.serviceType);
  const isPatient = requestBy?.id === request.userId;
  const isOpenNow = kind !== 'scheduled' && isConsultationOpen({ service, status }, start);
  // A page can be left.
  const isBought = money === 'captured' || isMoving(money);
  if (isPatient && isBought && (isBegunHere || isOpenNow)) return true;
  const isTime = isAtTime(event, request.serviceType, request.schedule) && (kind === 'scheduled' || !isOlderThan(FRESH, createdAt));
  return isSameService(event, request) && isTime && (isPatient || kind === 'scheduled' || (isBegunHere && money !== 'none'));
}

/**
 * Whether the same is asked for, of whoever is on duty in the same room, and the doctor reads the same, of the same patient.
 * Nobody can tell whether a file is the one that was sent: it may be a corrected one.
 */
export function saysSame(event: ConsultationEvent, request: Request): boolean {
  const { data, requestBy } = event;
  const files = [request.attachments ?? [], data?.attachments ?? []].flat();
  return isSameService(event, request) && requestBy?.id === request.userId && data?.reason === request.reason && files.length === 0;
}

type Begun = {
  event?: ConsultationEvent;
  money: Money;
  /** Something has ended for what the person has just written. */
  hasReplaced: boolean;
};

/**
 * What was begun already, here before a restart or on another phone: nobody pays for the same twice. `isAnother`: one
 * is wanted besides what is paid, and besides what was begun for somebody else or for another time.
 */
export async function findBegun(request: Request, isAnother: boolean): Promise<Begun> {
  const listed = (await readListed().catch(orNone)) ?? [];
  const all = [...listed, ...(await readVisited(listed))];
  // Some are never ended by their doctor: the latest is the one that somebody waits for.
  const latestFirst = all.sort((one, other) => Date.parse(other.startDate ?? '') - Date.parse(one.startDate ?? ''));
  const found: { event: ConsultationEvent; payment: FoundPayment | null }[] = [];
  for (const one of latestFirst) {
    const isBegunHere = await isUnread(one._id);
    const event = one.service === request.serviceType || isConsultationOpen(one, one.startDate) || isBegunHere ? await readEvent(one._id) : undefined;
    if (!event || hasEnded(event.status) || !hasDoctor(event, request)) continue;
    const payment = await paymentOf(event);
    const money = moneyIn(payment);
    const isOther = event.requestBy?.id !== request.userId || !isAtTime(event, request.serviceType, request.schedule);
    const isKnown = isAnother && (money === 'captured' || isOther);
    if (!isKnown && isMeant(event, request, money, isBegunHere)) found.push({ event, payment });
  }
  const payment = decisive(found.flatMap((one) => one.payment ?? []));
  const begun = moneyIn(payment) === 'none' ? undefined : found.find((one) => one.payment === payment);
  if (begun) return { event: begun.event, money: moneyIn(payment), hasReplaced: false };
  let hasReplaced = false;
  for (const { event } of found.filter((one) => moneyIn(one.payment) === 'none')) {
    if (saysSame(event, request)) return { event, money: 'none', hasReplaced };
    // One that nobody pays for gives way to what the person has just written.
    await cancel(event);
    hasReplaced = true;
  }
  return { money: 'none', hasReplaced };
}
