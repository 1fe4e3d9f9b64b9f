import { RESEND_VERIFICATION_EMAIL } from '../graphql/EmailQueries';
import { client } from './client';

/** Has a code sent to the signed-in user's address. The question is the order: it always reaches the backend. */
export async function sendVerificationEmail(): Promise<void> {
  await client.query({ query: RESEND_VERIFICATION_EMAIL, fetchPolicy: 'network-only' });
}
