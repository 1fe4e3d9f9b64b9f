/*
 * Holds the GraphQL operations that move an earlier account here, look up the present one, or
 * record that a migration is given up. The two profile mutations differ in what they demand:
 * submitting needs the names, nickname, birthdate, sex and number, while updating needs only
 * `userId`. The birthdate is a `Date` in the first and a `String` in the second, so their
 * variables can't be swapped. The type annotations give callers typed variables and results, but
 * TypeScript doesn't compare them with the query text; a changed field or variable needs matching
 * generated types.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './MigrationQueries.generated';

/** Makes an account here out of one of the earlier app. */
export const SUBMIT_USER_REGISTRATION: TypedDocumentNode<Types.SubmitUserRegistrationMutation, Types.SubmitUserRegistrationMutationVariables> = gql`
  mutation SubmitUserRegistration(
    $firstName: String!
    $lastName: String!
    $nickname: String!
    $birthdate: Date!
    $sex: userSexEnum!
    $mobileNumber: MobileNumberData!
    $offersAndDeals: Boolean
    $termsAndPolicy: Boolean
    $suffix: String
    $emailAddress: String
    $middleName: String
  ) {
    submitUserRegistration(
      firstName: $firstName
      lastName: $lastName
      nickname: $nickname
      birthdate: $birthdate
      sex: $sex
      mobileNumber: $mobileNumber
      offersAndDeals: $offersAndDeals
      termsAndPolicy: $termsAndPolicy
      suffix: $suffix
      emailAddress: $emailAddress
      middleName: $middleName
    ) {
      _id
      birthdate
      legacyRecords
      nickname
      registrationDate
      sex
    }
  }
`;

/** Brings the earlier account into the one that the number has here. */
export const MigrationUpdateUserProfile: TypedDocumentNode<
  Types.MigrationUpdateUserProfileMutation,
  Types.MigrationUpdateUserProfileMutationVariables
> = gql`
  mutation MigrationUpdateUserProfile(
    $userId: String!
    $firstName: String
    $lastName: String
    $middleName: String
    $nickname: String
    $suffix: String
    $birthdate: String
    $sex: userSexEnum
    $emailAddress: String
  ) {
    migrationUpdateUserProfile(
      userId: $userId
      firstName: $firstName
      lastName: $lastName
      middleName: $middleName
      nickname: $nickname
      suffix: $suffix
      birthdate: $birthdate
      sex: $sex
      emailAddress: $emailAddress
    ) {
      birthdate
      documents {
        dateExpiration
        dateSubmitted
        name
        description
        number
        originalName
        s3path
      }
      emailAddress
      firstName
      lastName
      legacyRecords
      middleName
      nickname
      relationship
      sex
      suffix
    }
  }
`;

/** The account that the number has here. */
export const USER_ID: TypedDocumentNode<Types.FetchUserDataV2Query, Types.FetchUserDataV2QueryVariables> = gql`
  query FetchUserDataV2 {
    fetchUserDataV2 {
      _id
      emailAddress
    }
  }
`;

/**
 * `giveUp` sends this with a numeric country code, so '63' from the store goes out as 63, and with
 * a list that holds one migration type. The list may be left out, but may not contain null.
 * `giveUp` doesn't read the result, and of the failures it passes on only `NotVerified`.
 */
export const ABORT_MIGRATION: TypedDocumentNode<Types.UpdateMigrationStatusMutation, Types.UpdateMigrationStatusMutationVariables> = gql`
  mutation UpdateMigrationStatus($mobileNumber: MobileNumberData!, $type: [MigrationTypes!]) {
    updateMigrationStatus(mobileNumber: $mobileNumber, type: $type) {
      _id
      createdAt
      isArchived
      migration {
        _id
        createdAt
        status
        type
        updatedAt
      }
      mobileNumber {
        countryCode
        number
      }
      status
      updatedAt
      verificationEmailExpiry
      verifiedEmail
    }
  }
`;
