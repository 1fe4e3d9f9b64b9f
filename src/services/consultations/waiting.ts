import { LockStore } from '../../stores/LockStore';
import { userStore } from '../../stores/userStore';
import { EventStatus } from '../../utils/enumerations';
import { hasEnded } from './endings';
import { isOlderThan, LONGEST, readListed, readVisited } from './listed';
import { roomVisits } from './roomVisits';
import { kindOf } from './services';
import { isAfterPayment, readStanding } from './standing';

type Told = { service?: string | null; status?: string | null };

/** Whether a paid consultation waits for its patient at this moment. */
export const isAwaited = ({ service, status }: Told): boolean => kindOf(service) !== 'scheduled' && !hasEnded(status);

/** Whether its patient was there to the end. */
export const hasTakenPlace = (status: string | null | undefined): boolean => status === EventStatus.COMPLETED || status === 'session_ended';

/** Whoever asked for a doctor at once and hasn't come for a day has given it up. */
export const isGivenUp = (since: string | null | undefined): boolean => isOlderThan(24, since);

type Listed = Told & { _id: string; startDate: string | null };

/** Whether a consultation goes on without its patient: one for now, or a booking whose room they were in. */
const isNews = ({ _id, startDate, ...told }: Listed): boolean =>
  isAwaited(told) ? !isGivenUp(startDate) : roomVisits.has(_id) && !hasEnded(told.status) && !isOlderThan(LONGEST, startDate);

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
