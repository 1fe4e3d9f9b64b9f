import { RESERVE_CONSULTATION_EVENT, UPDATE_CONSULTATION_MED_CERT } from '../../graphql/ConsultationEventMutations';
import type { ConsultationEvent } from '../../graphql/ConsultationQueries';
import { userStore } from '../../stores/userStore';
import { isSameMoment } from '../../utils/dates';
import { EventStatus } from '../../utils/enumerations';
import { errorText } from '../../utils/errorText';
import { lighter } from '../../utils/fileUtils';
import { wait } from '../../utils/wait';
import { client } from '../client';
import { actChecked, failureKind, Refused, Unanswered } from '../failure';
import { cancelBegun, cancelUnpaid, type End, findBegun, isAtTime, isUnread, type Money, moneyOf, type Request, saysSame } from './begunBefore';
import { filledIn } from './checkoutParams';
import { hasEnded } from './endings';
import { readListed } from './listed';
import { kindOf } from './services';
import { readEvent } from './standing';

type Held = {
  eventId: string;
  /** What it was reserved for: whoever wants something else needs another one. */
  subject: string;
};

type OwnTime = { /** Absent after a reservation without an answer. */ eventId?: string; doctorId?: string | null; start: string };

type Store = {
  held: Held | null;
  /** A reservation got no answer: the backend may hold one that the app doesn't know. */
  inDoubt: boolean;
  /** An earlier request has ended for one that isn't made yet: whoever gets none reads that they have neither. */
  hasReplaced: boolean;
  /** The doctors' times that the person has reserved, or may have: nobody else's. */
  ownTimes: readonly OwnTime[];
};

const store = userStore<Store>(() => ({ held: null, inDoubt: false, hasReplaced: false, ownTimes: [] }));

/** Tells whether times may have become free. */
let cleaning: Promise<boolean> = Promise.resolve(false);

/** One that is paid, or may be any moment: what it says holds, whatever the person has written since. */
export type BegunConsultation = {
  event: ConsultationEvent;
  money: Exclude<Money, 'none'>;
  /** It isn't what the person has just asked for: the service, the patient or the reason is another one. */
  isOther: boolean;
  /** Nothing is left to read here of how it was paid: whoever asks again may want another one. */
  isRead: boolean;
};

type Reserved = { eventId: string; begun?: BegunConsultation };

/** Another one than what was begun before. `insteadOf`: that one, whose payment was left, ends first; else it is wanted beside it. */
export type Another = { insteadOf?: string };

type Attempt = {
  answer?: Promise<Reserved>;
  /** Whether a medical certificate is asked for. */
  medCert: boolean;
  another?: Another;
  /** It took too long: another one has its place. */
  isGivenUp: boolean;
};

let latest: Attempt | undefined;

/** So long a reservation waits for the one before it. */
const PATIENCE = 10_000;

/** On-demand requests always carry the current time. */
const subjectOf = ({ schedule, ...request }: Request) =>
  JSON.stringify(kindOf(request.serviceType) === 'scheduled' ? { schedule, ...request } : request);

/** It goes its own way, but its time stays the person's. */
function letGo(eventId: string): void {
  if (store.held?.eventId === eventId) store.held = null;
}

function forget(eventId: string): void {
  letGo(eventId);
  store.ownTimes = store.ownTimes.filter((one) => one.eventId !== eventId);
}

function noteTime({ doctorId, schedule }: Request, eventId?: string): void {
  if (!schedule) return;
  const others = store.ownTimes.filter((one) => one.doctorId !== doctorId || !isSameMoment(one.start, schedule));
  store.ownTimes = [...others, { eventId, doctorId, start: schedule }];
}

/** Cancels the held one, unless it is paid or may be any moment. */
async function cancelHeld({ eventId }: Held): Promise<End> {
  const end = await cancelUnpaid(eventId);
  if (end === 'gone' || end === 'captured') forget(eventId);
  else letGo(eventId);
  return end;
}

/** Cancels all that waits for its money. */
async function cleanUp(): Promise<boolean> {
  const reserved = (await readListed()).filter(({ status }) => status === EventStatus.RESERVED);
  const ends = await Promise.all(reserved.map(async (event) => ({ event, end: await cancelUnpaid(event._id) })));
  const kept = ends.filter(({ event, end }) => end !== 'gone' && end !== 'captured' && kindOf(event.service) === 'scheduled');
  const events = await Promise.all(kept.map(({ event }) => readEvent(event._id)));
  const ownTimes = events.flatMap((event) => (event?.start ? [{ eventId: event._id, doctorId: event.requestTo?.id, start: event.start }] : []));
  Object.assign(store, { held: null, inDoubt: false, ownTimes });
  return ends.some(({ end }) => end === 'gone');
}

/** The consultation is reserved, but may not hold the certificate that was asked for. */
export class NotNoted extends Error {}

/** Every checkout takes its price from what the consultation holds, on whichever phone it is opened. */
async function noteCertificate(eventId: string, { medCert, isGivenUp }: Attempt): Promise<void> {
  if (isGivenUp) return;
  const note = () => client.mutate({ mutation: UPDATE_CONSULTATION_MED_CERT, variables: { eventId, medCert } });
  const isNoted = async () => {
    const event = await readEvent(eventId);
    return event && filledIn(event).medicalCertificate === medCert ? event : undefined;
  };
  await actChecked<unknown>(note, isNoted).catch((failure) => {
    throw new NotNoted('', { cause: failure });
  });
}

async function goOnWith(event: ConsultationEvent, money: Money, attempt: Attempt, isOther = false): Promise<Reserved> {
  const eventId = event._id;
  if (money === 'captured') forget(eventId);
  if (money !== 'none') return { eventId, begun: { event, money, isOther, isRead: !(await isUnread(eventId)) } };
  if (filledIn(event).medicalCertificate !== attempt.medCert) await noteCertificate(eventId, attempt);
  return { eventId };
}

async function make(request: Request): Promise<string> {
  const attachments = await Promise.all([request.attachments ?? []].flat().map((file) => file && lighter(file)));
  const { data } = await client.mutate({ mutation: RESERVE_CONSULTATION_EVENT, variables: { ...request, attachments } });
  const eventId = data?.reserveConsultationEvent?._id;
  if (!eventId) throw new Unanswered();
  return eventId;
}

async function reserve(request: Request, attempt: Attempt): Promise<Reserved> {
  await cleaning;
  const { another } = attempt;
  if (another?.insteadOf) {
    const paid = await cancelBegun(another.insteadOf);
    if (paid) return goOnWith(paid, 'captured', attempt, !saysSame(paid, request));
    forget(another.insteadOf);
    store.hasReplaced = true;
  }
  const subject = subjectOf(request);
  const { held } = store;
  const own = held?.subject === subject ? await readEvent(held.eventId) : undefined;
  if (own && !hasEnded(own.status)) {
    const money = await moneyOf(own);
    if (!another || money !== 'captured') return goOnWith(own, money, attempt);
  }
  if (held && (await cancelHeld(held)) === 'gone') store.hasReplaced = true;
  const { event, money, hasReplaced } = await findBegun(request, another !== undefined);
  if (hasReplaced) store.hasReplaced = true;
  if (event) {
    const isOther = !saysSame(event, request);
    const isIt = !isOther && isAtTime(event, request.serviceType, request.schedule);
    if (!attempt.isGivenUp) {
      Object.assign(store, { held: !isIt ? null : { eventId: event._id, subject }, inDoubt: false, hasReplaced: false });
      noteTime({ ...request, schedule: request.schedule && event.start }, event._id);
    }
    return goOnWith(event, money, attempt, isOther);
  }
  if (store.inDoubt) await cleanUp();
  const eventId = await make(request).catch((failure) => {
    if (failureKind(failure) === 'unanswered') {
      store.inDoubt = true;
      noteTime(request);
    }
    if (failureKind(failure) !== 'refused' || !store.hasReplaced) throw failure;
    store.hasReplaced = false;
    throw new Refused(`${errorText(failure)} Your earlier request has ended.`);
  });
  store.hasReplaced = false;
  if (!attempt.isGivenUp) {
    store.held = { eventId, subject };
    noteTime(request, eventId);
  }
  if (attempt.medCert) await noteCertificate(eventId, attempt);
  return { eventId };
}

/**
 * The one owner of the consultation that a person has reserved and not yet paid, from the form to the checkout. What is
 * paid, or may be, is never cancelled here: the backend is asked first, since it knows of every phone.
 */
export const Reservation = {
  store,
  /**
   * Gives the consultation to pay for: what was begun already for the same, or another one. Whoever left the form before
   * the answer and asks again would otherwise have two.
   */
  reserve(request: Request, medCert = false, another?: Another): Promise<Reserved> {
    const before = latest;
    const attempt: Attempt = { medCert, another, isGivenUp: false };
    latest = attempt;
    attempt.answer = (async () => {
      const hasEnded = before?.answer?.then(() => true, () => true) ?? true;
      if (before && !(await Promise.race([hasEnded, wait(PATIENCE)]))) {
        before.isGivenUp = true;
        store.inDoubt = true;
      }
      return reserve(request, attempt);
    })();
    return attempt.answer;
  },
  /** Cancels the held reservation; says so where it is kept, since it is paid or may be. After a failure it is still held. */
  cancel: async (): Promise<End> => (store.held ? cancelHeld(store.held) : 'gone'),
  /** Drops whatever the person has reserved and nobody pays for. */
  cleanUp(): void {
    cleaning = cleanUp().catch((failure) => {
      console.warn(failure);
      return true;
    });
  },
  /** Once that is done: whether times may have become free. */
  cleaned: () => cleaning,
  /** Leaves the reservation to itself: it is paid, can be paid later, or has run out. */
  forget,
};
