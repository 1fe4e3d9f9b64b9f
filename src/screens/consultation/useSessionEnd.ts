import { useEffect, useEffectEvent } from 'react';

import { CONSULTATION_DOCTOR_NO_SHOW, ONDEMAND_CALL_STATUS, PATIENT_ENTERED_WAITING_ROOM, SUBSCRIBE_CONSULTATION_EVENT_DONE_STATUS } from '../../graphql/ConsultationSession';
import { leaveRoom } from '../../navigation/rooms';
import { client } from '../../services/client';
import { kindOf } from '../../services/consultations/services';
import { useEvents } from '../../services/live/useEvents';
import { EventStatus } from '../../utils/enumerations';
import type { Stage } from './stage';

type NoShow = { event?: { status?: string } } | null;

/** Nobody comes back into a room that is closed. */
export const endConsultation = (eventId: string, eventStatus?: string) => leaveRoom(eventId, { name: 'ConsultSuccess', params: { eventId, eventStatus } });

/** Leaves for the end of the consultation when the doctor didn't come. */
export function useConsultationDoctorNoShow(eventId: string): void {
  useEvents(CONSULTATION_DOCTOR_NO_SHOW, { eventId }, ({ consultationDoctorNoShow }) => {
    if ((consultationDoctorNoShow as NoShow)?.event?.status === EventStatus.DOCTOR_NO_SHOW) endConsultation(eventId, EventStatus.DOCTOR_NO_SHOW);
  });
}

/** The same for every way in which a consultation ends, and for an end that was told while the phone had no connection. */
export function useSessionEnd(eventId: string, stage: Stage, service: string | null | undefined): void {
  useConsultationDoctorNoShow(eventId);
  useEvents(SUBSCRIBE_CONSULTATION_EVENT_DONE_STATUS, { eventId }, ({ consultationEventDone }) => {
    if (consultationEventDone?.status === EventStatus.COMPLETED) endConsultation(eventId);
  });
  // That a message comes is the message.
  useEvents(ONDEMAND_CALL_STATUS, { eventId }, () => endConsultation(eventId));

  const leave = useEffectEvent(() => {
    if (stage === 'completed') endConsultation(eventId);
    if (stage === 'noShow') endConsultation(eventId, EventStatus.DOCTOR_NO_SHOW);
    if (stage !== 'cancelled') return;
    // A booking's page says who has cancelled it.
    if (kindOf(service) === 'scheduled') leaveRoom(eventId, 'Dashboard', { name: 'Booking', params: { eventId } });
    else leaveRoom(eventId, { name: 'TransactionSuccess', params: { eventId } });
  });
  useEffect(() => leave(), [stage]);
}

/** Has the doctor's side told that the patient is in the room: once for each consultation, while the app runs. */
export function usePatientEnteredRoom(eventId: string, isRoom = true): void {
  useEffect(() => {
    if (isRoom) client.query({ query: PATIENT_ENTERED_WAITING_ROOM, variables: { eventId } }).catch(() => undefined);
  }, [eventId, isRoom]);
}
