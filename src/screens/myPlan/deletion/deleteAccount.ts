import { ServerError } from '@apollo/client';

import { AuthService } from '../../../services/AuthService';
import { client } from '../../../services/client';
import { confirmed, failureKind, NotSent } from '../../../services/failure';
import { userStore } from '../../../stores/userStore';
import { lookFor } from '../../../utils/flow';
import { PROFILE_NUMBER } from '../graphql/profileNumber';

/** The number whose deletion was sent without an answer, while nobody knows what became of it. */
export const doubt = userStore(() => ({ number: '' }));

/** From the backend itself, which also renews an access token that has run out: the deletion goes out with the stored one. */
const readNumber = async () => (await client.query({ query: PROFILE_NUMBER, fetchPolicy: 'network-only' })).data?.fetchUserDataV2?.mobileNumber?.number;

/** Nothing is deleted before it is sure whose account that is. */
async function ownNumber(): Promise<string> {
  const number = await readNumber().catch((failure) => {
    throw failureKind(failure) === 'refused' ? failure : new NotSent();
  });
  if (!number) throw new NotSent();
  return number;
}

/** An account that is gone has no profile, and a sign-in with its number begins with a registration. */
async function isGone(number: string): Promise<boolean> {
  const holder = await readNumber().catch((failure) => {
    if (failureKind(failure) === 'unanswered' && !ServerError.is(failure)) throw failure;
  });
  if (holder) return false;
  const { code } = await AuthService.requestNewOTP({ countryCode: '63', number });
  return code === 404 || code === 409;
}

/**
 * Deletes the account and tells whether it is gone. After an answer that got lost it is looked for; what is raised
 * while `doubt` holds a number leaves that open.
 */
export async function deleteAccount(): Promise<boolean> {
  if (doubt.number && (await isGone(doubt.number))) return true;
  doubt.number = '';
  const number = await ownNumber();
  try {
    confirmed(await AuthService.deleteAccount(number));
    return true;
  } catch (failure) {
    const kind = failureKind(failure);
    // An account that is gone is refused as well.
    if (kind === 'refused' && (await isGone(number).catch(() => false))) return true;
    if (kind !== 'unanswered') throw failure;
    doubt.number = number;
    const gone = await lookFor(() => isGone(number));
    doubt.number = '';
    return gone;
  }
}
