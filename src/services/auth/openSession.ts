import { RefreshTokenExpiredStore, ReloginStore } from '../../stores/openStores';
import { clearTokens } from './signOut';
import { changeTokens, credentials } from './storage';
import type { TempToken } from './types';

/**
 * Signs a number in that a code has just verified. Where somebody else was signed in before, their profile, pushes
 * and preferences go first, and with them what the stores hold for a user: fill those after this.
 *
 * The phone may fail at each step, or end the app after it. An MPIN is judged by the stored number and opens the stored
 * tokens, so these two never belong to two people: the tokens go before the number changes, and the refresh token, by
 * which the app knows that somebody is signed in, comes last.
 */
export async function openSession({ refreshToken, accessToken, mobileNumber }: Required<TempToken>): Promise<void> {
  const { number: former } = await credentials.getMobileNumber();
  if (former && former !== mobileNumber.number) {
    await clearTokens({ toTryAgain: true }).catch(console.warn);
    if (await credentials.hasTokens()) throw new Error('Whoever was signed in before could not be logged out. Please try again.');
  }
  await changeTokens(async () => {
    await credentials.saveMobileNumber(mobileNumber);
    await credentials.saveAccessToken(accessToken);
    await credentials.saveRefreshToken(refreshToken);
  });
  // Whatever was said of an earlier session is over.
  ReloginStore.close();
  RefreshTokenExpiredStore.close();
}
