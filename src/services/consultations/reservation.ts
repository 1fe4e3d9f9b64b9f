import { CANCEL_CONSULTATION_RESERVATION, RESERVE_CONSULTATION_EVENT, UPDATE_CONSULTATION_MED_CERT } from '../../graphql/ConsultationEventMutations';
import type { ReserveConsultationEventMutationVariables } from '../../graphql/ConsultationEventMutations.generated';
import type { ConsultationEvent } from '../../graphql/ConsultationQueries';
import { userStore } from '../../stores/userStore';
import { EventStatus } from '../../utils/enumerations';
import { lighter } from '../../utils/fileUtils';
import { wait } from '../../utils/wait';
import { client } from '../client';
import { actChecked, failureKind, orNone, Refused, Unanswered } from '../failure';
import { startedPurchases } from '../purchases/startedPurchases';
import { filledIn } from './checkoutParams';
import { hasEnded } from './endings';
import { isOlderThan, readListed, readVisited } from './listed';
import { kindOf } from './services';
import { isOver, isUnknown, paymentOf, readEvent, readStanding } from './standing';
import { isOpen } from './waiting';

type Request = ReserveConsultationEventMutationVariables;

type Held = {
  eventId: string;
  /** What it was reserved for: whoever wants something else needs another one. */
  subject: string;
};

type Store = {
  held: Held | null;
  /** A reservation got no answer: the backend may hold one that the app doesn't know. */
  inDoubt: boolean;
  /** The doctor's time that the person has reserved, or may have: nobody else's. */
  ownTime: { doctorId?: string | null; start: string } | null;
};

const store = userStore<Store>(() => ({ held: null, inDoubt: false, ownTime: null }));

/** Tells whether times may have become free. */
let cleaning: Promise<boolean> = Promise.resolve(false);

type Reserved = {
  eventId: string;
  /** It is paid, or may be any moment: what it says holds, whatever the person has written since. */
  begun?: {
    event: ConsultationEvent;
    isPaid: boolean;
    /** That isn't what the person has just written. */
    isOther: boolean;
    /** Nothing is left to read here of how it was paid: whoever asks again may want another one. */
    isRead: boolean;
  };
};

type Attempt = {
  answer?: Promise<Reserved>;
  /** Whether a medical certificate is asked for. */
  medCert: boolean;
  /** Another one is wanted beside those that are paid, or may be any moment. */
  isAnother: boolean;
  /** It took too long: another one has its place. */
  isGivenUp: boolean;
};

let latest: Attempt | undefined;

/** So long a reservation waits for the one before it. */
const PATIENCE = 10_000;

/** On-demand requests always carry the current time. */
const subjectOf = ({ schedule, ...request }: Request) =>
  JSON.stringify(kindOf(request.serviceType) === 'scheduled' ? { schedule, ...request } : request);

function forget(eventId: string): void {
  if (store.held?.eventId === eventId) Object.assign(store, { held: null, ownTime: null });
}

/** What has come of a consultation's money: "open" where it may be paid any moment. */
type Money = 'none' | 'captured' | 'open';

async function moneyOf(event: ConsultationEvent): Promise<Money> {
  const outcome = (await paymentOf(event))?.outcome ?? 'refused';
  if (outcome === 'refused') return 'none';
  return outcome === 'captured' ? 'captured' : 'open';
}

/** Cancels a consultation that nobody pays for. */
async function cancel({ _id: eventId, status }: ConsultationEvent): Promise<void> {
  await client.mutate({ mutation: CANCEL_CONSULTATION_RESERVATION, variables: { eventId } }).catch(async (failure) => {
    const kind = failureKind(failure);
    // It may have run out, in a word that the app doesn't know: nobody is kept from the next one by it.
    if (kind === 'refused' && isUnknown(status)) return;
    if (kind !== 'unanswered' || (await readStanding(eventId)) !== 'over') throw failure;
  });
}

/** Cancels a consultation, unless it is paid or may be any moment: then it says so. */
async function drop(eventId: string): Promise<'gone' | 'captured' | 'open'> {
  const event = await readEvent(eventId);
  if (!event || isOver(event.status)) return 'gone';
  const money = await moneyOf(event);
  if (money !== 'none') return money;
  await cancel(event);
  return 'gone';
}

/** Cancels all that waits for its money. */
async function cleanUp(): Promise<boolean> {
  const reserved = (await readListed()).filter(({ status }) => status === EventStatus.RESERVED);
  const ends = await Promise.all(reserved.map(async (event) => ({ event, end: await drop(event._id) })));
  Object.assign(store, { held: null, inDoubt: false, ownTime: null });
  const kept = ends.find(({ event, end }) => end === 'open' && kindOf(event.service) === 'scheduled')?.event;
  if (kept) {
    const event = await readEvent(kept._id);
    store.ownTime = { doctorId: event?.requestTo?.id, start: event?.start ?? '' };
  }
  return ends.some(({ end }) => end === 'gone');
}

/** Whether the person has begun to pay for it here, and hasn't read what came of that. */
const isUnread = async (eventId: string): Promise<boolean> => (await startedPurchases.ofConsultation(eventId)).length > 0;

/** In hours. So long an unpaid consultation for now can be gone on with: later nobody knows whether its doctor is there. */
const FRESH = 1;

/**
 * The same doctor and patient, and the same service and time; or paid, and open now or not read yet: whoever asks for the
 * doctor again may want that one. Whoever is on duty has no name, but a room.
 */
async function isSame(event: ConsultationEvent, request: Request): Promise<boolean> {
  const { _id, requestBy, requestTo, conferenceData, service, start, createdAt, status } = event;
  if (requestBy?.id !== request.userId || hasEnded(status)) return false;
  const kind = kindOf(request.serviceType);
  if ((kindOf(service) === 'general') !== (kind === 'general')) return false;
  const isDoctor = kind === 'general' ? (conferenceData?.meetingId ?? '') === (request.roomCode ?? '') : requestTo?.id === request.doctorId;
  const isTime = kind === 'scheduled' ? Date.parse(start ?? '') === Date.parse(request.schedule ?? '') : !isOlderThan(FRESH, createdAt);
  if (!isDoctor || (service === request.serviceType && isTime)) return isDoctor;
  return ((kind !== 'scheduled' && isOpen(event, start)) || (await isUnread(_id))) && (await moneyOf(event)) === 'captured';
}

/** Whether the doctor reads the same. Nobody can tell whether a file is the one that was sent: it may be a corrected one. */
const saysSame = ({ data }: ConsultationEvent, { reason, attachments }: Request): boolean =>
  data?.reason === reason && [attachments ?? [], data?.attachments ?? []].flat().length === 0;

/** What was begun already, here before a restart or on another phone: nobody pays for the same twice. */
async function findSame(request: Request, isAnother: boolean): Promise<{ event: ConsultationEvent; money: Money } | undefined> {
  const listed = (await readListed().catch(orNone)) ?? [];
  const all = [...listed, ...(await readVisited(listed))];
  // Some are never ended by their doctor: the latest is the one that somebody waits for.
  const latestFirst = all.sort((one, other) => Date.parse(other.startDate ?? '') - Date.parse(one.startDate ?? ''));
  for (const one of latestFirst) {
    const { _id } = one;
    const event = one.service === request.serviceType || isOpen(one, one.startDate) || (await isUnread(_id)) ? await readEvent(_id) : undefined;
    if (!event || !(await isSame(event, request))) continue;
    const money = await moneyOf(event);
    if (isAnother && money !== 'none') continue;
    if (money !== 'none' || saysSame(event, request)) return { event, money };
    // One that nobody pays for gives way to what the person has just written.
    await cancel(event);
  }
  return undefined;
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
  if (money !== 'none') return { eventId, begun: { event, isPaid: money === 'captured', isOther, isRead: !(await isUnread(eventId)) } };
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
  const { doctorId } = request;
  const ownTime = request.schedule ? { doctorId, start: request.schedule } : null;
  const subject = subjectOf(request);
  const { held } = store;
  const own = held?.subject === subject ? await readEvent(held.eventId) : undefined;
  if (own && !hasEnded(own.status)) {
    const money = await moneyOf(own);
    if (!attempt.isAnother || money === 'none') return goOnWith(own, money, attempt);
  }
  if (held) {
    await drop(held.eventId);
    forget(held.eventId);
  }
  const earlier = await findSame(request, attempt.isAnother);
  if (earlier) {
    const { event, money } = earlier;
    const isOther = !saysSame(event, request);
    if (!attempt.isGivenUp) Object.assign(store, { held: isOther ? null : { eventId: event._id, subject }, inDoubt: false, ownTime });
    return goOnWith(event, money, attempt, isOther);
  }
  if (store.inDoubt) await cleanUp();
  const eventId = await make(request).catch((failure) => {
    if (failureKind(failure) === 'unanswered') Object.assign(store, { inDoubt: true, ownTime });
    throw failure;
  });
  if (!attempt.isGivenUp) Object.assign(store, { held: { eventId, subject }, ownTime });
  if (attempt.medCert) await noteCertificate(eventId, attempt);
  return { eventId };
}

const whyKept = {
  captured: 'This consultation is already paid. You will find it in Activities.',
  // A wallet's page that was left can stay open for long: nobody has to wait for it here.
  open: 'You began to pay for it, and that may still go through. You will find it in Activities.',
};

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
  reserve(request: Request, medCert = false, isAnother = false): Promise<Reserved> {
    const before = latest;
    const attempt: Attempt = { medCert, isAnother, isGivenUp: false };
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
  /** Raises why the reservation couldn't be cancelled: it is still held then, unless it is or may be paid. */
  async cancel(): Promise<void> {
    const { held } = store;
    if (!held) return;
    const end = await drop(held.eventId);
    forget(held.eventId);
    if (end !== 'gone') throw new Refused(whyKept[end]);
  },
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
