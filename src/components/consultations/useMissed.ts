import type { ConsultationEvent } from '../../graphql/ConsultationQueries';
import { MISSED, WAY_BACK } from '../../services/consultations/endings';
import { isOlderThan, LONGEST } from '../../services/consultations/listed';
import { roomVisits } from '../../services/consultations/roomVisits';
import type { Action } from '../buttons/ActionButtons';
import { useOpenConsultation } from './useOpenConsultation';

/**
 * What is said of a consultation that the backend calls missed. It says so also of patients who are in the room, and only
 * the phone that they are there with knows better: on another one it is theirs to tell, and leads them back.
 */
export function useMissed(event: ConsultationEvent | undefined): { title: string; text: string; ways: Action[] } {
  const { _id = '', service = null, status = null, start = null, conferenceData } = event ?? {};
  const roomUrl = conferenceData?.roomUrl ?? null;
  const room = useOpenConsultation({ _id, service, status, startDate: start, roomUrl });
  if (!roomUrl || isOlderThan(LONGEST, start)) return { ...MISSED, ways: [] };

  function goBack() {
    roomVisits.add(_id);
    void room.run();
  }
  return {
    title: 'Your consultation counts as missed',
    text: 'Your doctor waited for you. If you were there on another phone, you can go back to the room.',
    ways: [{ label: WAY_BACK, plain: true, onPress: goBack, loading: room.busy }],
  };
}
