/*
 * Shows one booked consultation and keeps it current while the page is in front. The query gives
 * the event, status events and a focused poll ask for it again, and useWayToPay checks whether it
 * is still unpaid. Until that is settled the event is held back, so PageState shows loading or a
 * failure instead of a BookingPage that might soon give way to the checkout.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { BaseScreen } from '../../../components/BaseScreen';
import { CommonHeader } from '../../../components/layout/CommonHeader';
import { PageState } from '../../../components/layout/PageState';
import { useRead } from '../../../components/consultations/useRead';
import { useScreen } from '../../../components/useScreen';
import { GET_CONSULTATION_EVENT_BY_ID } from '../../../graphql/ConsultationQueries';
import { ON_DEMAND_CONSULTATION_STATUS } from '../../../graphql/ConsultationSubscriptions';
import { goHome } from '../../../navigation/navigationRef';
import { useParams } from '../../../navigation/useParams';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { asVisited } from '../../../services/consultations/roomVisits';
import { useEvents } from '../../../services/live/useEvents';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { PaymentStore } from '../../../stores/PaymentStore';
import { BookingLoading } from './BookingLoading';
import { BookingPage } from './BookingPage';
import { useWayToPay } from './useWayToPay';

/** The backend tells of each change; this only makes up for one that got lost. */
const INTERVAL = 15_000;

/** Where one booked consultation stands: from what the checkout knows of it, so that nobody reads of a failure right after paying. */
export function Booking() {
  useScreen();
  const { eventId, isPaid } = useParams('Booking');
  const isFocused = useIsFocused();
  // The interval follows the focus: 15 seconds in front, and 0, which is Apollo's value for no
  // polling, once another screen covers this one.
  const { data, loading, error, refetch, askAgain } = useFreshQuery(GET_CONSULTATION_EVENT_BY_ID, {
    variables: { eventId },
    fetchPolicy: 'cache-and-network',
    pollInterval: isFocused ? INTERVAL : 0,
  });
  useEvents(ON_DEMAND_CONSULTATION_STATUS, { eventId }, () => void askAgain());
  // Empty dependencies tie this to the mount, so polls and status events don't log the landing
  // again or reset a payment begun later.
  useEffect(() => {
    void logEventWithDefaultKey('success_scheduled', 'landed on Payment Successful page');
    PaymentStore.resetPayment();
  }, []);
  const told = data?.getConsultationEventById;
  // Before the first answer the status is undefined, which counts as clear; the query's own
  // loading covers that time.
  const { isUnclear, failure } = useWayToPay(eventId, told?.status, isPaid);
  const event = told && !isUnclear ? asVisited(told) : undefined;
  useRead(event);

  // The header stands in only while there is no event, because BookingPage brings its own cross
  // for closing.
  return (
    <BaseScreen enableInactivity>
      {!event && <CommonHeader customFunction={goHome} />}
      <PageState of={event} loading={loading || (isUnclear && !failure)} error={error ?? failure} refetch={refetch} whileLoading={<BookingLoading />} gone="We couldn’t find this consultation.">
        {(found) => <BookingPage event={found} refresh={refetch} />}
      </PageState>
    </BaseScreen>
  );
}
