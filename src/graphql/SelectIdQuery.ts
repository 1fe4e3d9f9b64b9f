import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './SelectIdQuery.generated';

/** A card that the account's holder keeps in the app, of their own or of a dependent. */
export type UserDocument = Types.SavedIdFieldsFragment;

const SAVED_ID = gql`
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
    firstName
    middleName
    lastName
    relationship
    userId
  }
`;

/** The ID cards that a checkout can take, each with its owner. */
export const GET_SELECTABLE_IDS: TypedDocumentNode<Types.GetUserDocumentsQuery, Types.GetUserDocumentsQueryVariables> = gql`
  query GetUserDocuments($userId: String!, $documentStatus: UserDocumentStatus, $documentNames: [UserDocumentName]) {
    getUserDocuments(userId: $userId, documentStatus: $documentStatus, documentNames: $documentNames) {
      primary {
        ...SavedIdFields
      }
      dependents {
        ...SavedIdFields
      }
    }
  }
  ${SAVED_ID}
`;
