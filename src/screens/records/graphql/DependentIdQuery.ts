import { gql, type TypedDocumentNode } from '@apollo/client';

import { SAVED_ID, SAVED_ID_OWNER } from '../../../graphql/savedIdRecords';
import type * as Types from './DependentIdQuery.generated';

/** Asked with a dependent's id, the backend lists that one's cards among the dependents'. */
export const GET_USER_DEPENDENT_SAVEIDS: TypedDocumentNode<Types.GetUserDocumentsQuery, Types.GetUserDocumentsQueryVariables> = gql`
  query GetUserDocuments($userId: String!, $documentNames: [UserDocumentName]) {
    getUserDocuments(userId: $userId, documentNames: $documentNames) {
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
