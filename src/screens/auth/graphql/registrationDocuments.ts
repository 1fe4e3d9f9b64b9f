import { gql, type TypedDocumentNode } from '@apollo/client';

import type {
  CheckEmailDuplicateQuery,
  CheckEmailDuplicateQueryVariables,
  FetchRegistrationQuery,
  FetchRegistrationQueryVariables,
  SubmitUserRegistrationV2Mutation,
  SubmitUserRegistrationV2MutationVariables,
} from './registrationDocuments.generated';

export const CHECK_EMAIL_DUPLICATE: TypedDocumentNode<CheckEmailDuplicateQuery, CheckEmailDuplicateQueryVariables> = gql`
  query CheckEmailDuplicate($emailAddress: String!) {
    checkEmailDuplicate(emailAddress: $emailAddress) {
      emailAddress
      isExisting
    }
  }
`;

/** What only a finished account has. */
export const FETCH_REGISTRATION: TypedDocumentNode<FetchRegistrationQuery, FetchRegistrationQueryVariables> = gql`
  query FetchRegistration {
    fetchUserDataV2 {
      _id
      firstName
      registrationDate
    }
  }
`;

export const SUBMIT_USER_REGISTRATION: TypedDocumentNode<
  SubmitUserRegistrationV2Mutation,
  SubmitUserRegistrationV2MutationVariables
> = gql`
  mutation SubmitUserRegistrationV2(
    $firstName: String!
    $lastName: String!
    $nickname: String!
    $birthdate: Date!
    $sex: userSexEnum!
    $mobileNumber: MobileNumberData!
    $suffix: String
    $emailAddress: String
    $middleName: String
    $pin: String!
    $offersAndDeals: Boolean
    $termsAndPolicy: Boolean
  ) {
    submitUserRegistrationV2(
      firstName: $firstName
      lastName: $lastName
      nickname: $nickname
      birthdate: $birthdate
      sex: $sex
      mobileNumber: $mobileNumber
      suffix: $suffix
      emailAddress: $emailAddress
      middleName: $middleName
      pin: $pin
      offersAndDeals: $offersAndDeals
      termsAndPolicy: $termsAndPolicy
    ) {
      registrationDate
    }
  }
`;
