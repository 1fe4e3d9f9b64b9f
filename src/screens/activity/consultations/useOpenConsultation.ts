/*
 * Reads the consultation afresh at the tap and picks the screen that fits its state. The checks
 * run from the most pressing down: payment, then a finished session, then the kind of service, and
 * last the video room. Each branch returns a function that navigates instead of navigating inside
 * the action.
 */
import { useNavigation } from '@react-navigation/native';

import { useAction } from '../../../components/useAction';
import type { ActivityEvent } from '../../../graphql/ActivityQueries';
import { showAlert } from '../../../platform/alert';
import { logEventWithUserDetails } from '../../../services/AnalyticsLogger';
import { checkoutParamsFromEvent } from '../../../services/consultations/checkoutParams';
import { hasEnded } from '../../../services/consultations/endings';
import { readChat } from '../../../services/consultations/room';
import { readEvent, standingOf } from '../../../services/consultations/standing';
import { EventService, EventStatus } from '../../../utils/enumerations';
import { errorText } from '../../../utils/errorText';

/** Leads to what a consultation needs next, by what the backend says at the tap. */
export function useOpenConsultation({ _id: eventId, roomUrl: knownRoom }: ActivityEvent, isWaitingRoomOpen: boolean) {
  const navigation = useNavigation();

  return useAction(
    async () => {
      const event = await readEvent(eventId);
      if (!event) throw new Error('This consultation is not there any more.');
      const { status, service, conferenceData } = event;
      // Asked before the status and the service, so an unpaid consultation of any kind goes to the
      // checkout.
      if ((await standingOf(event)) === 'unpaid') {
        const params = await checkoutParamsFromEvent(event);
        return () => navigation.navigate('Checkout', params);
      }
      // Stands before the service check, or else a completed chat would go to TransactionSuccess.
      if (status === EventStatus.COMPLETED || status === 'session_ended') return () => navigation.navigate('ConsultSuccess', { eventId, eventStatus: status });
      if (service !== EventService.SCHEDULED_VIDEO) return () => navigation.navigate('TransactionSuccess', { eventId });

      // The fresh room address wins; the one from the list steps in when the backend names none.
      const roomUrl = conferenceData?.roomUrl || knownRoom;
      // The booking's page says who has cancelled, and what becomes of the money.
      if (!isWaitingRoomOpen || !roomUrl || hasEnded(status)) return () => navigation.navigate('Booking', { eventId });
      // The call goes on without its chat.
      const chat = await readChat(event, conferenceData?.chatUrl).catch(() => undefined);
      // Not awaited, so the call does not wait for the log.
      void logEventWithUserDetails('activity_start_consult', 'clicked enter waiting room/start consultation');
      // Without a chat the spread adds nothing, and the params carry no sendBirdCredentials key.
      return () => navigation.navigate('VideoCall', { roomUrl, eventId, ...(chat && { sendBirdCredentials: { ...chat, fromWhereby: true } }) });
    },
    { onFailure: (failure) => showAlert({ title: 'Something went wrong', message: errorText(failure) }) },
  );
}
