import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './ConsultationSession.generated';

// How a consultation under way begins and ends. Apart from the other documents: the backend's names of these repeat.

/** Asking sends the doctor's side an e-mail: the patient is in the room. */
export const PATIENT_ENTERED_WAITING_ROOM: TypedDocumentNode<Types.QueryQuery, Types.QueryQueryVariables> = gql`
  query Query($eventId: String!) {
    patientEnteredWaitingRoomEmailNotification(eventId: $eventId)
  }
`;

/** "completed": the consultation is finished. */
export const SUBSCRIBE_CONSULTATION_EVENT_DONE_STATUS: TypedDocumentNode<
  Types.ConsultationEventDoneSubscription,
  Types.ConsultationEventDoneSubscriptionVariables
> = gql`
  subscription ConsultationEventDone($eventId: String!) {
    consultationEventDone(eventId: $eventId) {
      status
    }
  }
`;

/** Any message, whatever it says, ends the session. */
export const ONDEMAND_CALL_STATUS: TypedDocumentNode<Types.SubscriptionSubscription, Types.SubscriptionSubscriptionVariables> = gql`
  subscription Subscription($eventId: String!) {
    consultationSessionEnded(eventId: $eventId)
  }
`;

/** Carries `{ event: { status } }`. */
export const CONSULTATION_DOCTOR_NO_SHOW: TypedDocumentNode<
  Types.ConsultationDoctorNoShowSubscription,
  Types.ConsultationDoctorNoShowSubscriptionVariables
> = gql`
  subscription ConsultationDoctorNoShow($eventId: String!) {
    consultationDoctorNoShow(eventId: $eventId)
  }
`;
