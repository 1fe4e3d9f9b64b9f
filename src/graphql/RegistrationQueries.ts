/*
 * Lets sign-up ask whether an email address is already taken, and reads the few profile fields
 * that show how far an account has got.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './RegistrationQueries.generated';

/**
 * The answer repeats the address beside `isExisting`, so a caller can tell which input a late
 * reply belongs to.
 */
export const CHECK_EMAIL_DUPLICATE: TypedDocumentNode<Types.CheckEmailDuplicateQuery, Types.CheckEmailDuplicateQueryVariables> = gql`
  query CheckEmailDuplicate($emailAddress: String!) {
    checkEmailDuplicate(emailAddress: $emailAddress) {
      emailAddress
      isExisting
    }
  }
`;

/** What only a finished account has. */
export const FETCH_REGISTRATION: TypedDocumentNode<Types.FetchRegistrationQuery, Types.FetchRegistrationQueryVariables> = gql`
  query FetchRegistration {
    fetchUserDataV2 {
      _id
      firstName
      registrationDate
    }
  }
`;
