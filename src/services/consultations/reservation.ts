import { CANCEL_CONSULTATION_RESERVATION, RESERVE_CONSULTATION_EVENT, UPDATE_CONSULTATION_MED_CERT } from '../../graphql/ConsultationEventMutations';
import type { ReserveConsultationEventMutationVariables } from '../../graphql/ConsultationEventMutations.generated';
import type { ConsultationEvent } from '../../graphql/ConsultationQueries';
import { userStore } from '../../stores/userStore';
import { EventStatus } from '../../utils/enumerations';
import { lighter } from '../../utils/fileUtils';
import { wait } from '../../utils/wait';
import { client } from '../client';
import { actChecked, failureKind, orNone, Refused, Unanswered } from '../failure';
import { isOld, startedPurchases } from '../purchases/startedPurchases';
import { filledIn } from './checkoutParams';
import { hasEnded } from './endings';
import { isOlderThan, LONGEST, readListed, readVisited } from './listed';
import { roomVisits } from './roomVisits';
import { kindOf } from './services';
import { isOver, isUnknown, paymentOf, readEvent, readStanding } from './standing';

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
  begun?: { event: ConsultationEvent; isPaid: boolean; /** That isn't what the person has just written. */ isOther: boolean };
};

type Attempt = {
  answer?: Promise<Reserved>;
  /** Whether a medical certificate is asked for. */
  medCert: boolean;
  /** The ids of consultations beside which another one is wanted. */
  besides: readonly string[];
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

/** What has come of its money: "open" where it may be paid any moment. */
async function moneyOf(event: ConsultationEvent): Promise<'none' | 'captured' | 'open'> {
  const outcome = (await paymentOf(event))?.outcome ?? 'refused';
  if (outcome === 'refused') return 'none';
  return outcome === 'captured' ? 'captured' : 'open';
}

/** Cancels a consultation, unless it is paid or may be any moment: then it says so. */
async function drop(eventId: string): Promise<'gone' | 'captured' | 'open'> {
  const event = await readEvent(eventId);
  if (!event || isOver(event.status)) return 'gone';
  const money = await moneyOf(event);
  if (money !== 'none') return money;
  await client.mutate({ mutation: CANCEL_CONSULTATION_RESERVATION, variables: { eventId } }).catch(async (failure) => {
    const kind = failureKind(failure);
    // It may have run out, in a word that the app doesn't know: nobody is kept from the next one by it.
    if (kind === 'refused' && isUnknown(event.status)) return;
    if (kind !== 'unanswered' || (await readStanding(eventId)) !== 'over') throw failure;
  });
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

/** Begun here and not read yet. One for now that is a day old was given up. */
const isBegun = async ({ _id, service }: Pick<ConsultationEvent, '_id' | 'service'>): Promise<boolean> =>
  (await startedPurchases.ofConsultation(_id)).some((one) => kindOf(service) === 'scheduled' || !isOld(one));

/** Whether its doctor or its patient has come. The patient may be done before the doctor ends it: they say whether they want another one. */
export const isUnderWay = ({ _id, status }: Pick<ConsultationEvent, '_id' | 'status'>): boolean => status === EventStatus.STARTED || roomVisits.has(_id);

/**
 * The same doctor, patient, service and time; or paid and not read yet: whoever asks for the doctor again wants that one.
 * Whoever is on duty has no name, but a room.
 */
async function isSame(event: ConsultationEvent, request: Request): Promise<boolean> {
  const { requestBy, requestTo, conferenceData, service, start, createdAt, status } = event;
  if (requestBy?.id !== request.userId || hasEnded(status)) return false;
  const kind = kindOf(request.serviceType);
  if ((kindOf(service) === 'general') !== (kind === 'general')) return false;
  const isDoctor = kind === 'general' ? (conferenceData?.meetingId ?? '') === (request.roomCode ?? '') : requestTo?.id === request.doctorId;
  // Some consultations for now are never ended by their doctor: they must not keep anybody from the next one for long.
  const isTime = kind === 'scheduled' ? Date.parse(start ?? '') === Date.parse(request.schedule ?? '') : !isOlderThan(isUnderWay(event) ? LONGEST : 1, createdAt);
  if (!isDoctor || (service === request.serviceType && isTime)) return isDoctor;
  return (await isBegun(event)) && (await moneyOf(event)) === 'captured';
}

/** Whether the doctor reads the same. Nobody can tell whether a file is the one that was sent: it may be a corrected one. */
const saysSame = ({ data }: ConsultationEvent, { reason, attachments }: Request): boolean =>
  data?.reason === reason && [attachments ?? [], data?.attachments ?? []].flat().length === 0;

/** What was begun already, here before a restart or on another phone: nobody pays for the same twice. */
async function findSame(request: Request, besides: readonly string[]): Promise<ConsultationEvent | undefined> {
  const listed = (await readListed().catch(orNone)) ?? [];
  for (const one of [...listed, ...(await readVisited(listed))]) {
    const { _id } = one;
    if (besides.includes(_id)) continue;
    const event = one.service === request.serviceType || (await isBegun(one)) ? await readEvent(_id) : undefined;
    if (!event || !(await isSame(event, request))) continue;
    // One that nobody pays for gives way to what the person has just written.
    if (saysSame(event, request) || (await drop(_id)) !== 'gone') return event;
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

async function goOnWith(event: ConsultationEvent, attempt: Attempt, isOther = false): Promise<Reserved> {
  const money = await moneyOf(event);
  const eventId = event._id;
  if (money !== 'none') return { eventId, begun: { event, isPaid: money === 'captured', isOther } };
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
  const own = held?.subject === subject && !attempt.besides.includes(held.eventId) ? await readEvent(held.eventId) : undefined;
  if (own && !hasEnded(own.status)) return goOnWith(own, attempt);
  if (held) {
    await drop(held.eventId);
    forget(held.eventId);
  }
  const earlier = await findSame(request, attempt.besides);
  if (earlier) {
    const isOther = !saysSame(earlier, request);
    const isKept = isOther || isUnderWay(earlier);
    if (!attempt.isGivenUp) Object.assign(store, { held: isKept ? null : { eventId: earlier._id, subject }, inDoubt: false, ownTime });
    return goOnWith(earlier, attempt, isOther);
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
  reserve(request: Request, medCert = false, besides: readonly string[] = []): Promise<Reserved> {
    const before = latest;
    const attempt: Attempt = { medCert, besides, isGivenUp: false };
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
