import { gql, type TypedDocumentNode } from '@apollo/client';

import { client } from './client';
import type {
  FetchUserDataQuery,
  FetchUserDataQueryVariables,
  ResendVerificationEmailV2Query,
  ResendVerificationEmailV2QueryVariables,
} from './emailVerification.generated';

export const FETCH_EMAIL_ADDRESS: TypedDocumentNode<FetchUserDataQuery, FetchUserDataQueryVariables> = gql`
  query fetchUserData {
    fetchUserDataV2 {
      verifiedEmail
      _id
      emailAddress
    }
  }
`;

const RESEND_VERIFICATION_EMAIL: TypedDocumentNode<ResendVerificationEmailV2Query, ResendVerificationEmailV2QueryVariables> = gql`
  query ResendVerificationEmailV2 {
    resendVerificationEmailV2 {
      _id
    }
  }
`;

/** Has a code sent to the signed-in user's address. The question is the order: it always reaches the backend. */
export async function sendVerificationEmail(): Promise<void> {
  await client.query({ query: RESEND_VERIFICATION_EMAIL, fetchPolicy: 'network-only' });
}
