import { GET_USER_ACTIVITIES, type ActivityEvent } from '../../graphql/ActivityQueries';
import { client } from '../client';

/** The account's consultations that are under way, from whichever phone. */
export async function readListed(): Promise<ActivityEvent[]> {
  const { data } = await client.query({ query: GET_USER_ACTIVITIES, fetchPolicy: 'network-only' });
  const { todaysEvents, upcomingEvents, pendingEvents } = data?.getUserActivities ?? {};
  return [todaysEvents, upcomingEvents, pendingEvents].flatMap((events) => events ?? []);
}

const HOUR = 3_600_000;

export const isOlderThan = (hours: number, since: string | null | undefined) => Date.now() - Date.parse(since ?? '') > hours * HOUR;
