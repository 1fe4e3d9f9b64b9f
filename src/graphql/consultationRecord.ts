import { gql } from '@apollo/client';

/** A consultation as queries, changes and events tell it. */
export const CONSULTATION_EVENT = gql`
  fragment ConsultationEventFields on ConsultationEvent {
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
  }
`;
