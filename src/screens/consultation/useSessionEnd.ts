import { useEffect, useEffectEvent } from 'react';

import { leaveRoom } from '../../navigation/rooms';
import { client } from '../../services/client';
import { kindOf } from '../../services/consultations/services';
import { useEvents } from '../../services/live/useEvents';
import { EventStatus } from '../../utils/enumerations';
import { CONSULTATION_DOCTOR_NO_SHOW, ONDEMAND_CALL_STATUS, PATIENT_ENTERED_WAITING_ROOM, SUBSCRIBE_CONSULTATION_EVENT_DONE_STATUS } from './graphql/ConsultationSession';
import type { Stage } from './stage';

type NoShow = { event?: { status?: string } } | null;

/** Nobody comes back into a room that is closed. With an end that isn't the backend's word, the next page asks for it. */
export const endConsultation = (eventId: string, eventStatus: string | undefined) => leaveRoom(eventId, { name: 'ConsultSuccess', params: { eventId, eventStatus } });

/** Leaves for the end of the consultation when the doctor didn't come. */
export function useConsultationDoctorNoShow(eventId: string): void {
  useEvents(CONSULTATION_DOCTOR_NO_SHOW, { eventId }, ({ consultationDoctorNoShow }) => {
    if ((consultationDoctorNoShow as NoShow)?.event?.status === EventStatus.DOCTOR_NO_SHOW) endConsultation(eventId, EventStatus.DOCTOR_NO_SHOW);
  });
}

/** Leaves for the page that says who has cancelled the consultation. */
export function useCancelled(eventId: string, stage: Stage, service: string | null | undefined): void {
  const leave = useEffectEvent(() => {
    if (stage !== 'cancelled' && stage !== 'declined') return;
    if (kindOf(service) === 'scheduled') leaveRoom(eventId, 'Dashboard', { name: 'Booking', params: { eventId } });
    else leaveRoom(eventId, { name: 'TransactionSuccess', params: { eventId } });
  });
  useEffect(() => leave(), [stage]);
}

/** The same for every way in which a consultation ends, and for an end that was told while the phone had no connection. */
export function useSessionEnd(eventId: string, stage: Stage, service: string | null | undefined): void {
  useConsultationDoctorNoShow(eventId);
  useEvents(SUBSCRIBE_CONSULTATION_EVENT_DONE_STATUS, { eventId }, ({ consultationEventDone }) => {
    if (consultationEventDone?.status === EventStatus.COMPLETED) endConsultation(eventId, EventStatus.COMPLETED);
  });
  // That a message comes is the message.
  useEvents(ONDEMAND_CALL_STATUS, { eventId }, () => endConsultation(eventId, EventStatus.COMPLETED));

  const leave = useEffectEvent(() => {
    if (stage === 'completed') endConsultation(eventId, EventStatus.COMPLETED);
    if (stage === 'noShow') endConsultation(eventId, EventStatus.DOCTOR_NO_SHOW);
    // Its page has never opened here.
    if (stage === 'missed') endConsultation(eventId, EventStatus.PATIENT_NO_SHOW);
  });
  useEffect(() => leave(), [stage]);
  useCancelled(eventId, stage, service);
}

/** Has the doctor's side told that the patient is in the room: once for each consultation, while the app runs. */
export function usePatientEnteredRoom(eventId: string, isRoom = true): void {
  useEffect(() => {
    if (isRoom) client.query({ query: PATIENT_ENTERED_WAITING_ROOM, variables: { eventId } }).catch(() => undefined);
  }, [eventId, isRoom]);
}
