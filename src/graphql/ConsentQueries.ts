/*
 * Reads the user's consents and writes them back, with the same selection both ways.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './ConsentQueries.generated';

/**
 * Has no variables, so the operation itself does not say whose consents it means.
 */
export const GET_USER_CONSENTS: TypedDocumentNode<Types.GetUserConsentsQuery, Types.GetUserConsentsQueryVariables> = gql`
  query GetUserConsents {
    getUserConsents {
      consents {
        _id
        description
        type
        isActive
        hasUsersConsent
      }
    }
  }
`;

/**
 * Returns each consent with its `_id`, which lets Apollo's default cache refresh the entries that
 * the query above has read.
 */
export const UPDATE_USER_CONSENTS: TypedDocumentNode<Types.UpdateUserConsentsMutation, Types.UpdateUserConsentsMutationVariables> = gql`
  mutation UpdateUserConsents($input: UserConsentsInput!) {
    updateUserConsents(input: $input) {
      consents {
        _id
        description
        type
        isActive
        hasUsersConsent
      }
    }
  }
`;
