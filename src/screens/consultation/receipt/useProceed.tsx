/*
 * Finds the room that fits a consultation's service and opens it. proceed picks the way: the
 * waiting screen for a GP by video, the support chat for a GP by chat, and for the rest either the
 * doctor's answer first or the room at once. enter makes that last step into a call or channel.
 * Each action first looks up what it needs and returns a function that does the opening, so a
 * failed lookup leaves the navigation as it was.
 */
import { StackActions, useNavigation, useRoute } from '@react-navigation/native';

import { enterAlone } from '../../../components/consultations/enterAlone';
import { useAction } from '../../../components/useAction';
import type { ConsultationEvent } from '../../../graphql/ConsultationQueries';
import { resetTo } from '../../../navigation/navigationRef';
import { leaveOtherRoom, useRoom } from '../../../navigation/rooms';
import { showAlert } from '../../../platform/alert';
import { EventService, EventStatus } from '../../../utils/enumerations';
import { errorText } from '../../../utils/errorText';
import { findConversation, findRoom } from '../../../services/consultations/room';
import { roomVisits } from '../../../services/consultations/roomVisits';
import { readEvent } from '../../../services/consultations/standing';
import { DoctorResponse } from '../response/DoctorResponse';
import { isAccepted, needsAcceptance, type Stage } from '../stage';
import { useFreshchat } from '../useFreshchat';

/** Leads from the receipt into the right room. */
export function useProceed(event: ConsultationEvent | undefined, stage: Stage) {
  const navigation = useNavigation();
  // The key marks this page in the stack, so that askTheDoctor can later tell which routes lie
  // above it.
  const { key: here } = useRoute();
  const { show, isShown } = useFreshchat(stage === 'completed');
  // A room is registered here only while the chat is shown and the event is known.
  useRoom(isShown && event ? { eventId: event._id } : undefined);

  // Takes a lookup already under way as its second argument, so that coming from askTheDoctor does
  // not ask for the room twice. Without one it starts its own.
  const enter = useAction(
    async (eventId: string, found: ReturnType<typeof findRoom> = findRoom(eventId)) => {
      const room = await found;
      return () => {
        leaveOtherRoom(eventId);
        if (room.name === 'VideoCall') navigation.navigate('VideoCall', room.params);
        else navigation.navigate('GroupChannel', room.params);
      };
    },
    { onFailure: (failure) => showAlert({ title: 'Error entering waiting room', message: errorText(failure) }) },
  );

  function askTheDoctor(eventId: string) {
    async function proceedToRoom() {
      // Until there is a room, the page above says that the doctor has accepted. It can be left.
      const found = findRoom(eventId);
      // Only waits for the lookup to settle. A failure is ignored here because enter awaits the
      // same promise and shows the alert.
      await found.catch(() => undefined);
      const routes = navigation.getState()?.routes ?? [];
      // With routes Home, receipt, Modal and Help, the receipt is at index 1 and above holds Modal
      // and Help. If the receipt is gone, findIndex gives -1 and the slice starts with the first
      // route of the stack.
      const above = routes.slice(routes.findIndex(({ key }) => key === here) + 1);
      // If the modal was closed during the lookup, the patient has left this way and must not be
      // pulled into the room.
      if (above[0]?.name !== 'Modal') return;
      // Takes away the modal and whatever was opened on top of it, in the example two routes, so
      // the room opens directly above the receipt.
      navigation.dispatch(StackActions.pop(above.length));
      void enter.run(eventId, found);
    }
    leaveOtherRoom(eventId);
    navigation.navigate('Modal', { content: <DoctorResponse eventID={eventId} proceedToRoom={proceedToRoom} /> });
  }

  const proceed = useAction(
    async () => {
      if (!event) return undefined;
      const { _id: eventId, service, status, conferenceData, requestBy } = event;
      // Some rooms are closed before the consultation is told to be over: nobody waits for a doctor who has left.
      if (status === EventStatus.STARTED && stage === 'waiting' && service !== EventService.ON_DEMAND_CHAT_GP && roomVisits.has(eventId)) {
        return showAlert({ title: 'This consultation room is closed', message: 'If you need more of your doctor’s time, please ask our support.' });
      }
      if (service === EventService.ON_DEMAND_VIDEO_GP) {
        // What the checkout has read of it may not name its room yet.
        const roomCode = conferenceData?.meetingId || (await readEvent(eventId))?.conferenceData?.meetingId;
        // Reached when neither the event at hand nor a fresh reading names a room; the alert is
        // all that happens.
        if (!roomCode) return showAlert({ title: 'Error. No room code for this consultation' });
        return () => {
          leaveOtherRoom(eventId);
          resetTo({ name: 'WaitingAssignDoctor', params: { eventId, roomCode } });
        };
      }
      if (service === EventService.ON_DEMAND_CHAT_GP) {
        // An empty roomUrl counts as missing too, and the conversation is then looked up.
        const conversation = conferenceData?.roomUrl || (await findConversation(eventId));
        // The chat is shown first. If that fails, the other room is not left and no visit is
        // noted, so the receipt does not offer a way back to a chat that never opened.
        return async () => {
          await show(requestBy?.id ?? '', [conversation]);
          leaveOtherRoom(eventId);
          roomVisits.add(eventId);
        };
      }
      // The doctor's answer is skipped only if the status is accepted and the stage is open.
      // Accepted but still waiting goes through the question, while a service that needs no
      // acceptance goes straight to enter.
      const isAsked = needsAcceptance(service) && !(isAccepted(status) && stage === 'open');
      return () => (isAsked ? askTheDoctor(eventId) : enter.run(eventId));
    },
    { spinner: false, onFailure: (failure) => showAlert({ title: 'Error entering waiting room', message: errorText(failure) }) },
  );
  // Without an event a run does nothing. Busy covers both actions, because enter can also be
  // started from the modal, long after proceed has finished.
  return { run: () => event && enterAlone(event._id, proceed.run), busy: proceed.busy || enter.busy };
}
