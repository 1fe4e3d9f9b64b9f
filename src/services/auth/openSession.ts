import { clearTokens } from './signOut';
import { credentials } from './storage';
import type { TempToken } from './types';

/**
 * Signs a number in that a code has just verified. Where somebody else was signed in before, their profile, pushes
 * and preferences go first, and with them what the stores hold for a user: fill those after this.
 */
export async function openSession({ refreshToken, accessToken, mobileNumber }: Required<TempToken>): Promise<void> {
  const { number: former } = await credentials.getMobileNumber();
  if (former && former !== mobileNumber.number) await clearTokens().catch(console.warn);
  await credentials.saveRefreshToken(refreshToken);
  await credentials.saveAccessToken(accessToken);
  await credentials.saveMobileNumber(mobileNumber);
}
