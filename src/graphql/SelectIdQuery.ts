import { gql, type TypedDocumentNode } from '@apollo/client';

import { SAVED_ID, SAVED_ID_OWNER } from './savedIdRecords';
import type * as Types from './SelectIdQuery.generated';

/** The ID cards that a checkout can take, each with its owner. */
export const GET_SELECTABLE_IDS: TypedDocumentNode<Types.GetUserDocumentsQuery, Types.GetUserDocumentsQueryVariables> = gql`
  query GetUserDocuments($userId: String!, $documentStatus: UserDocumentStatus, $documentNames: [UserDocumentName]) {
    getUserDocuments(userId: $userId, documentStatus: $documentStatus, documentNames: $documentNames) {
      primary {
        ...SavedIdFields
        ...SavedIdOwnerFields
      }
      dependents {
        ...SavedIdFields
        ...SavedIdOwnerFields
      }
    }
  }
  ${SAVED_ID}
  ${SAVED_ID_OWNER}
`;

/** A card that the account's holder keeps in the app, of their own or of a dependent. */
export type UserDocument = NonNullable<NonNullable<Types.GetUserDocumentsQuery['getUserDocuments']>['primary']>[number];
