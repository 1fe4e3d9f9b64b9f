/*
 * Reserves a consultation, cancels it before or after payment, and changes its medical certificate
 * choice. The stage decides which key is needed: a reservation is cancelled by the event's id, a
 * paid consultation by its transaction id together with the user and a reason. The reservation
 * returns both `_id` and `transactionId`, so a caller should keep its answer.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './ConsultationEventMutations.generated';
import { CONSULTATION_EVENT } from './consultationRecord';

/**
 * Only the user and the service type are required; the schema lets doctor, specialization,
 * institution and schedule be absent. The selection is written out here and does not spread
 * ConsultationEventFields, so a field added to that fragment does not show up in this answer.
 * `Upload` is by convention the scalar for files, which a plain JSON body cannot carry, so the
 * client's link has to support multipart requests.
 */
export const RESERVE_CONSULTATION_EVENT: TypedDocumentNode<
  Types.ReserveConsultationEventMutation,
  Types.ReserveConsultationEventMutationVariables
> = gql`
  mutation ReserveConsultationEvent(
    $userId: String!
    $doctorId: String
    $specializationId: String
    $institutionId: String
    $schedule: String
    $serviceType: ConsultationServiceType!
    $attachments: [Upload]
    $reason: String
    $roomCode: String
  ) {
    reserveConsultationEvent(
      userId: $userId
      doctorId: $doctorId
      specializationId: $specializationId
      institutionId: $institutionId
      schedule: $schedule
      serviceType: $serviceType
      attachments: $attachments
      reason: $reason
      roomCode: $roomCode
    ) {
      _id
      createdAt
      conferenceData {
        startDate
        endDate
        meetingId
        viewerRoomUrl
        roomPreferences
        roomUrl
      }
      data {
        reason
        attachments {
          key
          filename
          mimetype
        }
        discount
      }
      end
      history {
        actor
        action
        timestamp
      }
      payload
      requestBy {
        id
        name
        birthdate
        sex
      }
      requestTo {
        id
        doctorName
        institutionId
      }
      service
      specialization {
        name
        alias
        _id
      }
      start
      status
      transactionId
      updatedAt
    }
  }
`;

/**
 * Answers with the status alone. Without an `_id` Apollo's cache cannot tie it to the event, so a
 * cached event keeps its old status until it is read again.
 */
export const CANCEL_CONSULTATION_RESERVATION: TypedDocumentNode<
  Types.CancelConsultationReservationMutation,
  Types.CancelConsultationReservationMutationVariables
> = gql`
  mutation CancelConsultationReservation($eventId: String!) {
    cancelConsultationReservation(eventId: $eventId) {
      status
    }
  }
`;

/** Of a paid one. */
export const CANCEL_CONSULTATION: TypedDocumentNode<Types.CancelConsultationMutation, Types.CancelConsultationMutationVariables> = gql`
  mutation CancelConsultation($transactionId: String!, $userId: String!, $cancelReason: String!) {
    cancelConsultation(transactionId: $transactionId, userId: $userId, cancelReason: $cancelReason) {
      start
      end
      service
      status
      createdAt
      updatedAt
      _id
      transactionId
    }
  }
`;

/**
 * Returns the shared event fields plus `sendbirdId`, the same selection as the status subscription
 * has, so either answer can stand in for the other. `$medCert` is nullable, so the types do not
 * force a caller to pass it.
 */
export const UPDATE_CONSULTATION_MED_CERT: TypedDocumentNode<
  Types.UpdateConsultationEventDataMutation,
  Types.UpdateConsultationEventDataMutationVariables
> = gql`
  mutation updateConsultationEventData($eventId: String!, $medCert: Boolean) {
    updateConsultationEventData(eventId: $eventId, medCert: $medCert) {
      ...ConsultationEventFields
      sendbirdId
    }
  }
  ${CONSULTATION_EVENT}
`;
