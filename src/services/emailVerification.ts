import { RESEND_VERIFICATION_EMAIL } from '../graphql/EmailQueries';
import { client } from './client';
import { failureKind } from './failure';

const PAUSE = 90_000;

/** When a code was last asked for. */
let asked = 0;

/** Has a code sent to the signed-in user's address. The question is the order: it always reaches the backend. */
export async function sendVerificationEmail(): Promise<void> {
  const send = () => client.query({ query: RESEND_VERIFICATION_EMAIL, fetchPolicy: 'network-only' });
  const start = Date.now();
  try {
    await send().catch((failure) => {
      if (failureKind(failure) !== 'unanswered') throw failure;
      asked = start;
      return send();
    });
    asked = Date.now();
  } catch (failure) {
    // Refused so soon after the last one: that one is on its way.
    if (failureKind(failure) !== 'refused' || Date.now() - asked > PAUSE) throw failure;
  }
}
