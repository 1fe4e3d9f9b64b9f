/*
 * Reads the account's email address with its verified state, and asks for the verification email
 * again.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './EmailQueries.generated';

export const FETCH_EMAIL_ADDRESS: TypedDocumentNode<Types.FetchUserDataQuery, Types.FetchUserDataQueryVariables> = gql`
  query fetchUserData {
    fetchUserDataV2 {
      verifiedEmail
      _id
      emailAddress
    }
  }
`;

/**
 * This is a query, so Apollo's default policy may answer a repeat from the cache without a
 * request; a caller that wants another email has to ask the network.
 */
export const RESEND_VERIFICATION_EMAIL: TypedDocumentNode<Types.ResendVerificationEmailV2Query, Types.ResendVerificationEmailV2QueryVariables> = gql`
  query ResendVerificationEmailV2 {
    resendVerificationEmailV2 {
      _id
    }
  }
`;
