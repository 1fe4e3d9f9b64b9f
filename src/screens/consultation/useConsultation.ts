import { useIsFocused } from '@react-navigation/native';

import { GET_CONSULTATION_EVENT_BY_ID } from '../../graphql/ConsultationQueries';
import { ON_DEMAND_CONSULTATION_STATUS } from '../../graphql/ConsultationSubscriptions';
import { useEvents } from '../../services/live/useEvents';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { stageOf } from './stage';

/**
 * A consultation as the backend tells it right now: asked every `interval` milliseconds while its screen shows, at each
 * change that is told, and at once after a lost connection.
 */
export function useConsultation(eventId: string, interval: number) {
  const isFocused = useIsFocused();
  const { data, error, refetch, askAgain } = useFreshQuery(GET_CONSULTATION_EVENT_BY_ID, {
    variables: { eventId },
    fetchPolicy: 'network-only',
    pollInterval: isFocused ? interval : 0,
  });
  useEvents(ON_DEMAND_CONSULTATION_STATUS, { eventId }, () => void askAgain());
  const event = data?.getConsultationEventById ?? undefined;
  /** The backend has answered, and knows no such consultation. */
  const isMissing = data?.getConsultationEventById === null;
  return { event, stage: stageOf(event), error, isMissing, refetch };
}
