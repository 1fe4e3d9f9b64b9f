import type { ConsultationEvent } from '../../graphql/ConsultationQueries';
import { isCounselorRoom, kindOf } from '../../services/consultations/services';
import { EventService, EventStatus } from '../../utils/enumerations';

/** Where a paid consultation stands for its patient. */
export type Stage =
  /** A doctor or the room is still to come. */
  | 'waiting'
  /** The room is open. */
  | 'open'
  | 'declined'
  | 'cancelled'
  /** The doctor didn't come. */
  | 'noShow'
  /** The patient didn't. */
  | 'missed'
  | 'completed';

type Told = Partial<Pick<ConsultationEvent, 'status' | 'service' | 'conferenceData'>> | null | undefined;

const accepted: (string | null | undefined)[] = [EventStatus.DOCTOR_ACCEPTED_ONDEMAND, EventStatus.DOCTOR_ACCEPTED, EventStatus.STARTED];

const ends: Partial<Record<string, Stage>> = {
  completed: 'completed',
  session_ended: 'completed',
  doctor_no_show: 'noShow',
  patient_no_show: 'missed',
  doctor_declined: 'declined',
  doctor_declined_ondemand: 'declined',
};

export const isCancelled = (status: string | null | undefined) => Boolean(status?.includes('_cancelled'));
export const isAccepted = (status: string | null | undefined) => accepted.includes(status);

/** The one reading of the backend's word: every screen of a consultation asks it whether it is still the right one. */
export function stageOf(event: Told): Stage {
  const status = event?.status;
  if (isCancelled(status)) return 'cancelled';
  const end = ends[status ?? ''];
  if (end) return end;
  const room = event?.conferenceData?.roomUrl;
  // Whoever is on duty accepts nobody by name: their room counts once it has a real address.
  const isTaken = event?.service === EventService.ON_DEMAND_VIDEO_GP ? status === EventStatus.PATIENT_PAID_ONDEMAND || status === EventStatus.STARTED : isAccepted(status);
  const isRoom = event?.service === EventService.ON_DEMAND_VIDEO_GP ? room?.includes('https://') : room;
  return isTaken && isRoom ? 'open' : 'waiting';
}

/** Whether a counselor for mental health is consulted. */
export function isMentalHealth({ service, conferenceData }: Pick<ConsultationEvent, 'service' | 'conferenceData'>): boolean {
  if (service === EventService.ON_DEMAND_VIDEO_GP) return isCounselorRoom(conferenceData?.meetingId);
  return /psychology/i.test(conferenceData?.roomUrl ?? '');
}

/** Whether the chosen specialist has to accept before there is a room. */
export const needsAcceptance = (service: string | null | undefined) => kindOf(service) === 'specialist';
