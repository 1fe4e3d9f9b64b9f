/*
 * Reads, replaces and deletes saved ID cards through the backend. The query returns full cards,
 * while both changes answer with the shorter LeftIdFields. Those carry no `_id`, `status` or
 * `signedUrl`, so a screen that shows cards needs the query again after a change. The fragments
 * are interpolated at the end of each document because a spread only resolves if its definition
 * travels along.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import { LEFT_IDS, SAVED_ID, SAVED_ID_OWNER } from './savedIdRecords';
import type * as Types from './SavedIdQueries.generated';

/** For the holder: the own cards, and those of all dependents. */
export const GET_USER_DOCUMENTS: TypedDocumentNode<Types.GetUserDocumentsQuery, Types.GetUserDocumentsQueryVariables> = gql`
  query GetUserDocuments($userId: String!, $documentStatus: UserDocumentStatus, $documentNames: [UserDocumentName]) {
    getUserDocuments(userId: $userId, documentStatus: $documentStatus, documentNames: $documentNames) {
      primary {
        ...SavedIdFields
      }
      dependents {
        ...SavedIdFields
        ...SavedIdOwnerFields
        pictureUrl
      }
    }
  }
  ${SAVED_ID}
  ${SAVED_ID_OWNER}
`;

/**
 * Strips the null from the nullable result so that SavedId can index into `primary` and
 * `dependents`.
 */
type Documents = NonNullable<Types.GetUserDocumentsQuery['getUserDocuments']>;

/** A saved ID. Only those of dependents name their owner. */
export type SavedId = NonNullable<Documents['primary']>[number] & Partial<NonNullable<Documents['dependents']>[number]>;

/** Takes the place of the card that the person has of this type. */
export const UPLOAD_USER_DOCUMENT: TypedDocumentNode<Types.UploadUserDocumentMutation, Types.UploadUserDocumentMutationVariables> = gql`
  mutation UploadUserDocument(
    $file: Upload!
    $userId: String!
    $documentName: UserDocumentName!
    $description: String
    $number: String
    $dateExpiration: Date
  ) {
    uploadUserDocument(
      file: $file
      userId: $userId
      documentName: $documentName
      description: $description
      number: $number
      dateExpiration: $dateExpiration
    ) {
      firstName
      middleName
      lastName
      nickname
      suffix
      birthdate
      sex
      emailAddress
      relationship
      ...LeftIdFields
    }
  }
  ${LEFT_IDS}
`;

/**
 * A card is addressed by its owner and document name, not by its `_id`. For a dependent's card,
 * `userId` must therefore be the dependent's.
 */
export const DELETE_USER_DOCUMENT: TypedDocumentNode<Types.DeleteUserDocumentMutation, Types.DeleteUserDocumentMutationVariables> = gql`
  mutation DeleteUserDocument($documentName: UserDocumentName!, $userId: String!) {
    deleteUserDocument(documentName: $documentName, userId: $userId) {
      ...LeftIdFields
    }
  }
  ${LEFT_IDS}
`;
