import { useIsFocused } from '@react-navigation/native';

import { GET_CONSULTATION_EVENT_BY_ID } from '../../graphql/ConsultationQueries';
import { ON_DEMAND_CONSULTATION_STATUS } from '../../graphql/ConsultationSubscriptions';
import { useIsFollowing } from '../../navigation/rooms';
import { asVisited } from '../../services/consultations/roomVisits';
import { useEvents } from '../../services/live/useEvents';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { stageOf } from './stage';

/** For whoever waits: what `isCutOff` means. */
export const CUT_OFF = 'The connection is weak. We keep trying.';

/**
 * A consultation as the backend tells it right now: asked every `interval` milliseconds while its screen shows or is a room, at each
 * change that is told, and at once after a lost connection. Rooms and the receipt begin with what is known already:
 * nobody waits outside, or is told of a failure right after paying.
 */
export function useConsultation(eventId: string, interval: number, fetchPolicy: 'network-only' | 'cache-and-network' = 'network-only') {
  const isFocused = useIsFocused();
  const isFollowing = useIsFollowing();
  const { data, error, partError, refetch, askAgain } = useFreshQuery(GET_CONSULTATION_EVENT_BY_ID, {
    variables: { eventId },
    fetchPolicy,
    pollInterval: isFocused || isFollowing() ? interval : 0,
  });
  useEvents(ON_DEMAND_CONSULTATION_STATUS, { eventId }, () => void askAgain());
  const told = data?.getConsultationEventById;
  const event = told ? asVisited(told) : undefined;
  /** The backend has answered, and knows no such consultation. */
  const isMissing = told === null;
  /** The latest question got no answer; the next one is on its way. */
  const isCutOff = partError !== undefined;
  return { event, stage: stageOf(event), error, isCutOff, isMissing, refetch };
}
