/*
 * Reads the event anew at each tap and picks one destination from it: checkout, a closing page,
 * the booking page or the video call. The order of the checks matters, since the first that fits
 * wins: payment, then status, then service, then the room. Each branch hands back its navigation
 * as a function instead of navigating itself. What the caller already knew serves for the label
 * before the tap, the opening time and a spare room address.
 */
import { useNavigation } from '@react-navigation/native';

import type { ActivityEvent } from '../../graphql/ActivityQueries';
import { leaveOtherRoom } from '../../navigation/rooms';
import { showAlert } from '../../platform/alert';
import { logEventWithUserDetails } from '../../services/AnalyticsLogger';
import { checkoutParamsFromEvent } from '../../services/consultations/checkoutParams';
import { hasEnded } from '../../services/consultations/endings';
import { readChat } from '../../services/consultations/room';
import { asVisited } from '../../services/consultations/roomVisits';
import { readEvent, standingOf } from '../../services/consultations/standing';
import { EventService, EventStatus } from '../../utils/enumerations';
import { errorText } from '../../utils/errorText';
import { useAction } from '../useAction';
import { enterAlone } from './enterAlone';
import { useWaitingRoomOpen } from './useWaitingRoomOpen';

type Known = Pick<ActivityEvent, '_id' | 'service' | 'status' | 'startDate' | 'roomUrl'>;

/** Leads to what a consultation needs next, by what the backend says at the tap. */
export function useOpenConsultation({ _id: eventId, startDate, roomUrl: knownRoom, ...known }: Known) {
  const navigation = useNavigation();
  // Follows the caller's `startDate`, and gates the room both for the label and for the event read
  // at the tap.
  const isWaitingRoomOpen = useWaitingRoomOpen(startDate);
  /** A booking whose time has come. */
  const isRoom = ({ service, status }: Pick<Known, 'service' | 'status'>, roomUrl: string | null | undefined) =>
    service === EventService.SCHEDULED_VIDEO && isWaitingRoomOpen && Boolean(roomUrl) && !hasEnded(status);

  const { run, busy } = useAction(
    async () => {
      const event = await readEvent(eventId);
      if (!event) throw new Error('This consultation is not there any more.');
      const { status, service, conferenceData } = event;
      // Comes before the status and the service are looked at, so an unpaid consultation of
      // whatever kind goes to checkout.
      if ((await standingOf(event)) === 'unpaid') {
        const params = await checkoutParamsFromEvent(event);
        return () => navigation.navigate('Checkout', params);
      }
      if (status === EventStatus.COMPLETED || status === 'session_ended') return () => navigation.navigate('ConsultSuccess', { eventId, eventStatus: status });
      if (service !== EventService.SCHEDULED_VIDEO) return () => navigation.navigate('TransactionSuccess', { eventId });

      // With `||` an empty address also falls back to the one that the caller knew.
      const roomUrl = conferenceData?.roomUrl || knownRoom;
      // The booking's page says who has cancelled, and what becomes of the money.
      if (!roomUrl || !isRoom(event, roomUrl)) return () => navigation.navigate('Booking', { eventId });
      // The call goes on without its chat.
      const chat = await readChat(event, conferenceData?.chatUrl).catch(() => undefined);
      // Logged before `enterAlone` asks its question, so a tap counts even when the person then
      // stays in the other consultation.
      void logEventWithUserDetails('activity_start_consult', 'clicked enter waiting room/start consultation');
      const params = { roomUrl, eventId, ...(chat && { sendBirdCredentials: { ...chat, fromWhereby: true } }) };
      // Leaving the other room waits inside the callback: whoever answers 'Stay' keeps that call,
      // and no navigation happens.
      return () =>
        enterAlone(eventId, () => {
          leaveOtherRoom(eventId);
          navigation.navigate('VideoCall', params);
        });
    },
    { onFailure: (failure) => showAlert({ title: 'Something went wrong', message: errorText(failure) }) },
  );
  // A forecast from the caller's record; the tap reads the event again and may lead elsewhere.
  return { run, busy, isWaitingRoomOpen, /** By what is known of it. */ leadsIntoRoom: isRoom(asVisited({ _id: eventId, ...known }), knownRoom) };
}
