import { useIsFocused } from '@react-navigation/native';

import { GET_CONSULTATION_EVENT_BY_ID } from '../../graphql/ConsultationQueries';
import { ON_DEMAND_CONSULTATION_STATUS } from '../../graphql/ConsultationSubscriptions';
import { isOver } from '../../services/consultations/standing';
import { Refused } from '../../services/failure';
import { useEvents } from '../../services/live/useEvents';
import { useFreshQuery } from '../../services/live/useFreshQuery';

/** The backend tells of each change; this only makes up for one that got lost. */
const INTERVAL = 15_000;

/** The reserved consultation, and why it can't be paid any more, once that is so. */
export function useConsultationEvent(eventId: string) {
  const isFocused = useIsFocused();
  const { data, error, refetch, askAgain } = useFreshQuery(GET_CONSULTATION_EVENT_BY_ID, {
    variables: { eventId },
    fetchPolicy: 'cache-and-network',
    pollInterval: isFocused ? INTERVAL : 0,
  });
  useEvents(ON_DEMAND_CONSULTATION_STATUS, { eventId }, () => void askAgain());
  const event = data?.getConsultationEventById;
  const isRefused = /^doctor_/.test(event?.status ?? '');
  const end = event && isOver(event.status) ? (isRefused ? ('refused' as const) : ('expired' as const)) : undefined;
  // The backend has answered, and knows no such consultation.
  const isMissing = event === null;
  return { event, end, error: isMissing ? new Refused('We couldn’t find this consultation.') : error, refetch };
}
