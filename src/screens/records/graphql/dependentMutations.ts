/*
 * Holds the two GraphQL mutations that register and delete a dependent, each typed with its
 * generated result and variables so that callers are checked at compile time.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './dependentMutations.generated';

/**
 * `middleName` and `suffix` may be left out; the six others are non-null, so GraphQL refuses a
 * request that lacks one.
 */
export const SUBMIT_DEPENDENT_REGISTRATION: TypedDocumentNode<Types.SubmitDependentRegistrationMutation, Types.SubmitDependentRegistrationMutationVariables> = gql`
  mutation SubmitDependentRegistration(
    $firstName: String!
    $lastName: String!
    $nickname: String!
    $birthdate: Date!
    $sex: userSexEnum!
    $relationship: UserRelationship!
    $middleName: String
    $suffix: String
  ) {
    submitDependentRegistration(
      firstName: $firstName
      lastName: $lastName
      nickname: $nickname
      birthdate: $birthdate
      sex: $sex
      relationship: $relationship
      middleName: $middleName
      suffix: $suffix
    ) {
      nickname
      birthdate
      sex
      registrationDate
      _id
    }
  }
`;

/**
 * Apollo takes nothing out of its cache for a deletion by itself: cached lists keep the dependent
 * until they are updated or read again.
 */
export const DELETE_USER_DEPENDENT: TypedDocumentNode<Types.DeleteUserDependentMutation, Types.DeleteUserDependentMutationVariables> = gql`
  mutation DeleteUserDependent($userId: String!) {
    deleteUserDependent(userId: $userId) {
      _id
      firstName
      middleName
      lastName
      relationship
      pictureUrl
    }
  }
`;
