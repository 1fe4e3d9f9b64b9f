import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './profileQueries.generated';

export type ProfileDetails = NonNullable<Types.FetchUserDataV2Query['fetchUserDataV2']>;

/** What the person's own pages show and edit. */
export const FETCH_PROFILE: TypedDocumentNode<Types.FetchUserDataV2Query, Types.FetchUserDataV2QueryVariables> = gql`
  query FetchUserDataV2 {
    fetchUserDataV2 {
      _id
      externalClientId
      firstName
      middleName
      lastName
      prefix
      suffix
      emailAddress
      mobileNumber {
        countryCode
        number
      }
      sex
      birthdate
      username
      nickname
      verifiedEmail
      documents
    }
  }
`;

export const UPDATE_PROFILE: TypedDocumentNode<Types.UpdateUserProfileMutation, Types.UpdateUserProfileMutationVariables> = gql`
  mutation UpdateUserProfile(
    $userId: String!
    $firstName: String
    $lastName: String
    $middleName: String
    $nickname: String
    $suffix: String
    $birthdate: String
    $sex: userSexEnum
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
    ) {
      firstName
      middleName
      lastName
      nickname
      suffix
      birthdate
      sex
    }
  }
`;
