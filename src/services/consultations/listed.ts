import { GET_USER_ACTIVITIES, type ActivityEvent } from '../../graphql/ActivityQueries';
import type { GetUserActivitiesQuery } from '../../graphql/ActivityQueries.generated';
import type { ConsultationEvent } from '../../graphql/ConsultationQueries';
import { client } from '../client';
import { orNone } from '../failure';
import { hasEnded } from './endings';
import { roomVisits } from './roomVisits';
import { readEvent } from './standing';

export function eventsOf(data: GetUserActivitiesQuery | undefined): ActivityEvent[] {
  const { todaysEvents, upcomingEvents, pendingEvents } = data?.getUserActivities ?? {};
  return [todaysEvents, upcomingEvents, pendingEvents].flatMap((events) => events ?? []);
}

/** The account's consultations that are under way, from whichever phone. */
export async function readListed(): Promise<ActivityEvent[]> {
  const { data } = await client.query({ query: GET_USER_ACTIVITIES, fetchPolicy: 'network-only' });
  return eventsOf(data);
}

const asListed = ({ _id, service, status, start, end, requestTo, specialization, conferenceData }: ConsultationEvent): ActivityEvent => ({
  _id,
  service,
  status,
  startDate: start,
  endDate: end,
  roomUrl: conferenceData?.roomUrl ?? null,
  doctor: { firstName: requestTo?.doctorName ?? null, lastName: null, middleName: null, profilePicture: null, suffix: null },
  specialization: specialization && [specialization],
});

/** Those whose room is still there for whoever was in it, and that the backend doesn't list: it may call them missed. */
export async function readVisited(listed: readonly ActivityEvent[]): Promise<ActivityEvent[]> {
  const ids = roomVisits.ids().filter((id) => !listed.some(({ _id }) => _id === id));
  // Of a refused one somebody else may have been there on this phone.
  const events = await Promise.all(ids.map((id) => readEvent(id).catch(orNone)));
  return events.flatMap((event) => (event?.conferenceData?.roomUrl && !hasEnded(event.status) ? [asListed(event)] : []));
}

const HOUR = 3_600_000;

/** In hours: nobody is in a consultation for longer. */
export const LONGEST = 3;

export const isOlderThan = (hours: number, since: string | null | undefined) => Date.now() - Date.parse(since ?? '') > hours * HOUR;
