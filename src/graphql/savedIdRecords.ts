import { gql } from '@apollo/client';

/** An ID card that somebody keeps in the app. */
export const SAVED_ID = gql`
  fragment SavedIdFields on SavedId {
    _id
    s3path
    name
    number
    originalName
    description
    dateSubmitted
    dateExpiration
    status
    signedUrl
  }
`;

/** Whose it is. */
export const SAVED_ID_OWNER = gql`
  fragment SavedIdOwnerFields on SavedId {
    firstName
    middleName
    lastName
    relationship
    userId
  }
`;

/** What a change of the saved IDs tells of those that are left. */
export const LEFT_IDS = gql`
  fragment LeftIdFields on UpdatedUserProfile {
    documents {
      s3path
      name
      number
      description
      dateSubmitted
      originalName
      dateExpiration
    }
  }
`;
