/*
 * Holds the GraphQL mutation that submits a registration, typed so that Apollo callers get their
 * variables and result checked at compile time.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type { SubmitUserRegistrationV2Mutation, SubmitUserRegistrationV2MutationVariables } from './registrationDocuments.generated';

/**
 * Variables marked with ! must be sent and not null; suffix, emailAddress, middleName and the two
 * consents may be left out. A change to the variables or the selected fields has to reach the
 * generated types too, as TypeScript does not read the template.
 */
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
