import { LockStore } from '../../stores/LockStore';
import { userStore } from '../../stores/userStore';
import { EventStatus } from '../../utils/enumerations';
import { hasEnded } from './endings';
import { isOlderThan, LONGEST, readListed, readVisited } from './listed';
import { roomVisits } from './roomVisits';
import { kindOf } from './services';
import { isAfterPayment, readStanding } from './standing';

type Told = { service?: string | null; status?: string | null };

/** Whether a paid consultation for now waits for its patient. */
export const isAwaited = ({ service, status }: Told): boolean => kindOf(service) !== 'scheduled' && !hasEnded(status);

const EARLY = 15 * 60_000;

/** When the room of a booking opens. */
export const opensAt = (start: string | null | undefined): number => Date.parse(start ?? '') - EARLY;

/** Whoever hasn't come for a day has given it up: they aren't told of it any more, but still find it. */
export const isGivenUp = (since: string | null | undefined): boolean => isOlderThan(24, since);

/**
 * Whether a paid consultation is there for its patient at this moment: one for now until the backend calls it over, a
 * booking at its hour. As long as it is, nobody is sold the like of it without a question. Some doctors never end what
 * they have begun: that is over after a day.
 */
export function isConsultationOpen(event: Told, start: string | null | undefined): boolean {
  if (isAwaited(event)) return event.status !== EventStatus.STARTED || !isGivenUp(start);
  return !hasEnded(event.status) && Date.now() >= opensAt(start) && !isOlderThan(LONGEST, start);
}

/** Whether its patient was there to the end. */
export const hasTakenPlace = (status: string | null | undefined): boolean => status === EventStatus.COMPLETED || status === 'session_ended';

type Listed = Told & { _id: string; startDate: string | null };

/** Whether a consultation goes on without its patient: one for now, or a booking whose room they were in. */
const isNews = ({ _id, startDate, ...told }: Listed): boolean =>
  isConsultationOpen(told, startDate) && (isAwaited(told) ? !isGivenUp(startDate) : roomVisits.has(_id));

const store = userStore(() => ({
  /** Whether Home has to look, as it does after each sign-in. */
  isDue: true,
  /** What the person knows of in this run of the app. */
  known: [] as string[],
}));

/**
 * Paid consultations that wait for their patient now, from whichever phone they were paid: told once in each run of the
 * app, and again to whoever was taken out of them.
 */
export const waitingConsultations = {
  expect: (): void => void (store.isDue = true),
  /** The person has seen, or is told, that it is paid. */
  know: (eventId: string): void => void (LockStore.isLocked() || store.known.push(eventId)),
  /** It will be told anew. */
  forget: (eventId: string): void => void (store.known = store.known.filter((id) => id !== eventId)),
  isKnown: (eventId: string): boolean => store.known.includes(eventId),
  /** Gives those that the person doesn't know of yet. */
  async find(): Promise<string[]> {
    if (!store.isDue) return [];
    const listed = await readListed();
    const all = [...listed, ...(await readVisited(listed))];
    const news = all.filter((event) => isNews(event) && !store.known.includes(event._id));
    const paid: string[] = [];
    for (const { _id, status } of news) if (isAfterPayment(status) || (await readStanding(_id)) === 'paid') paid.push(_id);
    store.isDue = paid.length > 0;
    return paid;
  },
};
