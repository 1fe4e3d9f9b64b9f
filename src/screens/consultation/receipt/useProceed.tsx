import { useNavigation } from '@react-navigation/native';

import { useAction } from '../../../components/useAction';
import type { ConsultationEvent } from '../../../graphql/ConsultationQueries';
import { resetTo } from '../../../navigation/navigationRef';
import { showAlert } from '../../../platform/alert';
import { EventService } from '../../../utils/enumerations';
import { errorText } from '../../../utils/errorText';
import { findConversation, findRoom } from '../../../services/consultations/room';
import { readEvent } from '../../../services/consultations/standing';
import { DoctorResponse } from '../response/DoctorResponse';
import { isAccepted, needsAcceptance, stageOf } from '../stage';
import { useFreshchat } from '../useFreshchat';

/** Leads from the receipt into the right room. */
export function useProceed(eventId: string, event: ConsultationEvent | undefined) {
  const navigation = useNavigation();
  const { show } = useFreshchat(stageOf(event) === 'completed');

  const enter = useAction(
    async (found: ReturnType<typeof findRoom> = findRoom(eventId)) => {
      const room = await found;
      return () => (room.name === 'VideoCall' ? navigation.navigate('VideoCall', room.params) : navigation.navigate('GroupChannel', room.params));
    },
    { onFailure: (failure) => showAlert({ title: 'Error entering waiting room', message: errorText(failure) }) },
  );

  function askTheDoctor() {
    async function proceedToRoom() {
      // Until there is a room, the page above says that the doctor has accepted. It can be left.
      const found = findRoom(eventId);
      await found.catch(() => undefined);
      if (navigation.getState()?.routes.at(-1)?.name !== 'Modal') return;
      navigation.goBack();
      void enter.run(found);
    }
    navigation.navigate('Modal', { content: <DoctorResponse eventID={eventId} proceedToRoom={proceedToRoom} /> });
  }

  const proceed = useAction(
    async () => {
      // On a slow line the press may come before the consultation.
      const known = event ?? (await readEvent(eventId));
      if (!known) return undefined;
      const { service, status, conferenceData, requestBy } = known;
      if (service === EventService.ON_DEMAND_VIDEO_GP) {
        const roomCode = conferenceData?.meetingId;
        if (!roomCode) return showAlert({ title: 'Error. No room code for this consultation' });
        return () => resetTo({ name: 'WaitingAssignDoctor', params: { eventId, roomCode } });
      }
      if (service === EventService.ON_DEMAND_CHAT_GP) {
        const conversation = conferenceData?.roomUrl || (await findConversation(eventId));
        return () => show(requestBy?.id ?? '', [conversation]);
      }
      const isAsked = needsAcceptance(service) && !(isAccepted(status) && stageOf(known) === 'open');
      return () => (isAsked ? askTheDoctor() : enter.run());
    },
    { spinner: false, onFailure: (failure) => showAlert({ title: 'Error entering waiting room', message: errorText(failure) }) },
  );
  return { run: proceed.run, busy: proceed.busy || enter.busy };
}
