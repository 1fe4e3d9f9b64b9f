import { FETCH_USER_DATA_V2 } from '../graphql/AccountQueries';
import { RESEND_VERIFICATION_EMAIL } from '../graphql/EmailQueries';
import { errorText } from '../utils/errorText';
import { askedCodes } from './auth/askedCodes';
import { client } from './client';
import { failureKind } from './failure';

/** `askedAt`: from when the pause before the next code counts. */
type Sent = { askedAt: number; notice?: string };

/**
 * Has a code sent to the signed-in user's address. The question is the order: it always reaches the backend. A refusal
 * soon after the last one is given in the backend's words, as a notice: that one may be on its way.
 */
export async function sendVerificationEmail(): Promise<Sent> {
  const send = () => client.query({ query: RESEND_VERIFICATION_EMAIL, fetchPolicy: 'network-only' });
  // A mail to a mistyped address says nothing about the corrected one.
  const code = `email ${client.readQuery({ query: FETCH_USER_DATA_V2 })?.fetchUserDataV2?.emailAddress}`;
  const start = Date.now();
  try {
    await send().catch(async (failure) => {
      if (failureKind(failure) !== 'unanswered') throw failure;
      await askedCodes.note(code, start);
      return send();
    });
    const askedAt = Date.now();
    await askedCodes.note(code, askedAt);
    return { askedAt };
  } catch (failure) {
    const askedAt = failureKind(failure) === 'refused' ? (await askedCodes.read())[code] : undefined;
    if (!askedAt) throw failure;
    return { askedAt, notice: errorText(failure) };
  }
}
