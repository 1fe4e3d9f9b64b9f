import { useIsFocused } from '@react-navigation/native';

import { GET_CONSULTATION_EVENT_BY_ID } from '../../graphql/ConsultationQueries';
import { ON_DEMAND_CONSULTATION_STATUS } from '../../graphql/ConsultationSubscriptions';
import { isConsultationOver } from '../../services/consultations/standing';
import { Refused } from '../../services/failure';
import { useEvents } from '../../services/live/useEvents';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { EventStatus } from '../../utils/enumerations';

/** The backend tells of each change; this only makes up for one that got lost. */
const INTERVAL = 15_000;

/** Why a reserved consultation can't be paid any more. "cancelled": by the person, perhaps on another phone. */
export type End = 'expired' | 'refused' | 'cancelled';

function endOf(status: string | null): End {
  if (status?.startsWith('doctor_')) return 'refused';
  return status === EventStatus.PATIENT_CANCELLED ? 'cancelled' : 'expired';
}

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
  const end = event && isConsultationOver(event.status) ? endOf(event.status) : undefined;
  // The backend has answered, and knows no such consultation.
  const isMissing = event === null;
  return { event, end, error: isMissing ? new Refused('We couldn’t find this consultation.') : error, refetch };
}
