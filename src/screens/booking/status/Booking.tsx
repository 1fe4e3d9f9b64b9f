import { useEffect } from 'react';

import { BaseScreen } from '../../../components/BaseScreen';
import { CommonHeader } from '../../../components/layout/CommonHeader';
import { ListFailure } from '../../../components/lists/ListFailure';
import { useScreen } from '../../../components/useScreen';
import { GET_CONSULTATION_EVENT_BY_ID } from '../../../graphql/ConsultationQueries';
import { ON_DEMAND_CONSULTATION_STATUS } from '../../../graphql/ConsultationSubscriptions';
import { goHome } from '../../../navigation/navigationRef';
import { useParams } from '../../../navigation/useParams';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { Refused } from '../../../services/failure';
import { useEvents } from '../../../services/live/useEvents';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { PaymentStore } from '../../../stores/PaymentStore';
import { BookingLoading } from './BookingLoading';
import { BookingPage } from './BookingPage';

/** Where one booked consultation stands. */
export function Booking() {
  useScreen();
  const { eventId } = useParams('Booking');
  const { data, loading, error, refetch, askAgain } = useFreshQuery(GET_CONSULTATION_EVENT_BY_ID, { variables: { eventId }, fetchPolicy: 'network-only' });
  useEvents(ON_DEMAND_CONSULTATION_STATUS, { eventId }, () => void askAgain());
  useEffect(() => {
    void logEventWithDefaultKey('success_scheduled', 'landed on Payment Successful page');
    PaymentStore.resetPayment();
  }, []);
  const event = data?.getConsultationEventById;

  return (
    <BaseScreen enableInactivity>
      {event ? (
        <BookingPage event={event} refresh={refetch} />
      ) : (
        <>
          <CommonHeader customFunction={goHome} />
          {loading ? <BookingLoading /> : <ListFailure error={error ?? new Refused('We couldn’t find this consultation.')} refresh={refetch} />}
        </>
      )}
    </BaseScreen>
  );
}
