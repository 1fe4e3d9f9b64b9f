import {
  CANCEL_CONSULTATION_RESERVATION, CANCEL_CONSULTATION_RESERVATIONS, RESERVE_CONSULTATION_EVENT,
} from '../../graphql/ConsultationEventMutations';
import type { ReserveConsultationEventMutationVariables } from '../../graphql/ConsultationEventMutations.generated';
import { userStore } from '../../stores/userStore';
import { wait } from '../../utils/wait';
import { client } from '../client';
import { failureKind, Refused, Unanswered } from '../failure';
import { kindOf } from './services';
import { findConsultationPayment, readStanding } from './standing';

type Held = {
  eventId: string;
  /** What it was reserved for: whoever wants something else needs another one. */
  subject: string;
};

type Store = {
  held: Held | null;
  /** The consultation whose payment has begun: nobody knows yet whether it is paid. */
  paying: string | null;
  /** A reservation got no answer: the backend may hold one that the app doesn't know. */
  inDoubt: boolean;
  /** The doctor's time that the reservation takes, or may take: nobody else's. */
  ownTime: string | null;
};

const store = userStore<Store>(() => ({ held: null, paying: null, inDoubt: false, ownTime: null }));

let cleaning: Promise<unknown> = Promise.resolve();

type Attempt = { answer?: Promise<string>; /** It took too long: another one has its place. */ isGivenUp: boolean };

let latest: Attempt | undefined;

/** So long a reservation waits for the one before it. */
const PATIENCE = 10_000;

/** On-demand requests always carry the current time. */
const subjectOf = ({ schedule, ...request }: ReserveConsultationEventMutationVariables) =>
  JSON.stringify(kindOf(request.serviceType) === 'scheduled' ? { schedule, ...request } : request);

function forget(eventId: string): void {
  if (store.held?.eventId === eventId) Object.assign(store, { held: null, ownTime: null });
}

function markPaid(eventId: string): void {
  forget(eventId);
  if (store.paying === eventId) store.paying = null;
}

async function letGo({ eventId }: Held): Promise<void> {
  const standing = await readStanding(eventId);
  if (standing === 'paid') {
    markPaid(eventId);
    throw new Refused('This consultation is already paid. You will find it in Activities.');
  }
  if (standing === 'unpaid') {
    if (store.paying === eventId) {
      const payment = await findConsultationPayment(eventId);
      if (payment && payment.outcome !== 'refused') {
        // A wallet's page that was left can stay open for long: nobody has to wait for it here.
        forget(eventId);
        throw new Refused('You began to pay for it, and that may still go through. You will find it in Activities.');
      }
      store.paying = null;
    }
    await client.mutate({ mutation: CANCEL_CONSULTATION_RESERVATION, variables: { eventId } }).catch(async (failure) => {
      if (failureKind(failure) !== 'unanswered' || (await readStanding(eventId)) !== 'over') throw failure;
    });
  }
  forget(eventId);
}

async function cleanUp(): Promise<void> {
  await client.mutate({ mutation: CANCEL_CONSULTATION_RESERVATIONS });
  Object.assign(store, { held: null, inDoubt: false, ownTime: null });
}

async function reserve(request: ReserveConsultationEventMutationVariables, attempt: Attempt): Promise<string> {
  await cleaning;
  const subject = subjectOf(request);
  const { held } = store;
  if (held?.subject === subject && (await readStanding(held.eventId)) === 'unpaid') return held.eventId;
  if (held) await letGo(held);
  if (store.inDoubt && !store.paying) await cleanUp();
  try {
    const { data } = await client.mutate({ mutation: RESERVE_CONSULTATION_EVENT, variables: request });
    const eventId = data?.reserveConsultationEvent?._id;
    if (!eventId) throw new Unanswered();
    if (!attempt.isGivenUp) Object.assign(store, { held: { eventId, subject }, ownTime: request.schedule ?? null });
    return eventId;
  } catch (failure) {
    if (failureKind(failure) === 'unanswered') Object.assign(store, { inDoubt: true, ownTime: request.schedule ?? null });
    throw failure;
  }
}

/**
 * The one owner of the consultation that a person has reserved and not yet paid, from the form to the checkout. What is
 * paid, or may be, is never cancelled here.
 */
export const Reservation = {
  store,
  /**
   * Gives the consultation to pay for: the one that is held, or another one if that was for something else. Whoever left
   * the form before the answer and asks again would otherwise have two.
   */
  reserve(request: ReserveConsultationEventMutationVariables): Promise<string> {
    const earlier = latest;
    const attempt: Attempt = { isGivenUp: false };
    latest = attempt;
    attempt.answer = (async () => {
      const hasEnded = earlier?.answer?.then(() => true, () => true) ?? true;
      if (earlier && !(await Promise.race([hasEnded, wait(PATIENCE)]))) {
        earlier.isGivenUp = true;
        store.inDoubt = true;
      }
      return reserve(request, attempt);
    })();
    return attempt.answer;
  },
  /** Raises why the reservation couldn't be cancelled: it is still held then, unless it is or may be paid. */
  async cancel(): Promise<void> {
    if (store.held) await letGo(store.held);
  },
  /** Drops whatever the user has reserved and not paid. Nobody waits for it but the next question for free times. */
  cleanUp(): void {
    if (!store.paying) cleaning = cleanUp().catch(console.warn);
  },
  cleaned: () => cleaning,
  /** Leaves the reservation to itself: it can be paid later, or has run out. */
  forget,
  /** From the start of a payment until its outcome is known. */
  setPaying: (eventId: string | null): void => void (store.paying = eventId),
  /** Once the backend has the money. */
  markPaid,
};
