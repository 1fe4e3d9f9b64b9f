import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './ConsultationSubscriptions.generated';

/** The event, whenever it changes. */
export const ON_DEMAND_CONSULTATION_STATUS: TypedDocumentNode<Types.SubscriptionSubscription, Types.SubscriptionSubscriptionVariables> = gql`
  subscription Subscription($eventId: String!) {
    onDemandConsultationStatus(eventId: $eventId) {
      _id
      start
      end
      specialization {
        name
        alias
        _id
      }
      transactionId
      service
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
      data {
        attachments {
          key
          filename
          mimetype
        }
        medCert
        discount
        reason
      }
      conferenceData {
        startDate
        endDate
        roomUrl
        meetingId
        viewerRoomUrl
        roomPreferences
      }
      updatedAt
      createdAt
      status
      history {
        _id
        actor
        action
        timestamp
        reasonForAction
      }
      payload
      sendbirdId
    }
  }
`;
