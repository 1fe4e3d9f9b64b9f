import { GET_USER_ACTIVITIES, type ActivityEvent } from '../../graphql/ActivityQueries';
import { LockStore } from '../../stores/LockStore';
import { userStore } from '../../stores/userStore';
import { client } from '../client';
import { isPending } from '../payments/readPayment';
import { hasEnded } from './endings';
import { kindOf } from './services';
import { isAfterPayment, isOver, paymentOf, readEvent } from './standing';

/** The account's consultations that are under way, from whichever phone. */
export async function readListed(): Promise<ActivityEvent[]> {
  const { data } = await client.query({ query: GET_USER_ACTIVITIES, fetchPolicy: 'network-only' });
  const { todaysEvents, upcomingEvents, pendingEvents } = data?.getUserActivities ?? {};
  return [todaysEvents, upcomingEvents, pendingEvents].flatMap((events) => events ?? []);
}

const HOUR = 3_600_000;

export const isOlderThan = (hours: number, since: string | null | undefined) => Date.now() - Date.parse(since ?? '') > hours * HOUR;

/** Whoever asked for a doctor at once and hasn't come for so many hours has given it up. */
const WAITS = 24;

const store = userStore(() => ({
  /** Whether Home has to look: after each sign-in, and once a payment has begun. */
  isDue: true,
  /** What the person knows of in this run of the app. */
  known: [] as string[],
  /** Their payment was open: what comes of it is told also of a booking for later. */
  open: [] as string[],
}));

async function isPaid({ _id, status }: ActivityEvent): Promise<boolean> {
  if (isAfterPayment(status)) return true;
  const event = await readEvent(_id);
  const payment = event && !isOver(event.status) ? await paymentOf(event) : undefined;
  store.open = [...store.open.filter((id) => id !== _id), ...(isPending(payment) ? [_id] : [])];
  return payment?.outcome === 'captured';
}

/**
 * Consultations that are paid, or may be any moment, while no page of theirs shows: the phone may have ended the app on a
 * wallet's page, or another phone have paid.
 */
export const begunConsultations = {
  isDue: () => store.isDue,
  expect: (): void => void (store.isDue = true),
  /** The person has seen, or is told, that it is paid. */
  know: (eventId: string): void => void (LockStore.isLocked() || store.known.push(eventId)),
  /** Gives one that is paid and that the person doesn't know of yet. */
  async find(): Promise<ActivityEvent | undefined> {
    const isAwaited = ({ _id, service, status, startDate }: ActivityEvent) =>
      !store.known.includes(_id) &&
      !hasEnded(status) &&
      (kindOf(service) === 'scheduled' ? store.open.includes(_id) || !isAfterPayment(status) : !isOlderThan(WAITS, startDate));
    const listed = (await readListed()).filter(isAwaited);
    store.open = store.open.filter((id) => listed.some(({ _id }) => _id === id));
    for (const event of listed) if (await isPaid(event)) return event;
    store.isDue = store.open.length > 0;
    return undefined;
  },
};
