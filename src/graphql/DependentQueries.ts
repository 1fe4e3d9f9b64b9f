/*
 * Lists the account's dependents and reads one person in detail. The list carries just enough to
 * show and choose somebody; its `_id` then goes to the details query as `userId`.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import { PERSON } from './personRecord';
import type * as Types from './DependentQueries.generated';

/**
 * Does not spread PersonFields, so fields added to that fragment reach only the details query.
 */
export const GET_USER_DEPENDENTS: TypedDocumentNode<Types.GetUserDependentsQuery, Types.GetUserDependentsQueryVariables> = gql`
  query GetUserDependents {
    getUserDependents {
      _id
      firstName
      middleName
      lastName
      relationship
      pictureUrl
      birthdate
    }
  }
`;

/**
 * An entry of the list, without the details query's extra fields such as `nickname`.
 */
export type UserDependent = NonNullable<Types.GetUserDependentsQuery['getUserDependents']>[number];

/** Anyone of the account's people, by `_id`. */
export const FETCH_USER_DEPENDENTS_DETAILS: TypedDocumentNode<Types.FetchUserDependentDetailsQuery, Types.FetchUserDependentDetailsQueryVariables> = gql`
  query FetchUserDependentDetails($userId: String!) {
    fetchUserDependentDetails(userId: $userId) {
      ...PersonFields
      verifiedEmail
      nickname
      vlrId
      relationship
    }
  }
  ${PERSON}
`;
