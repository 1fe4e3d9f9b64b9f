import { gql, type TypedDocumentNode } from '@apollo/client';

import { LEFT_IDS } from './savedIdRecords';
import type * as Types from './ProfileMutation.generated';

/** Changes what the account knows of its holder, named by `_id`, or of a dependent, named by `externalClientId`. */
export const UPDATE_USER_PROFILE: TypedDocumentNode<Types.UpdateUserProfileMutation, Types.UpdateUserProfileMutationVariables> = gql`
  mutation UpdateUserProfile(
    $userId: String!
    $firstName: String
    $lastName: String
    $middleName: String
    $nickname: String
    $suffix: String
    $birthdate: String
    $sex: userSexEnum
    $emailAddress: String
    $relationship: UserRelationship
  ) {
    updateUserProfile(
      userId: $userId
      firstName: $firstName
      lastName: $lastName
      middleName: $middleName
      nickname: $nickname
      suffix: $suffix
      birthdate: $birthdate
      sex: $sex
      emailAddress: $emailAddress
      relationship: $relationship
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
