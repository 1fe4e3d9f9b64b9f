import { AuthService } from '../AuthService';

/** The tokens that a one-time code earned become those of the signed-in user. */
export async function takeOverSession(): Promise<void> {
  const { refreshToken, accessToken, mobileNumber } = await AuthService.getTempToken();
  if (!refreshToken || !accessToken || !mobileNumber) throw new Error('The tokens of the registration are gone');
  await AuthService.openSession({ refreshToken, accessToken, mobileNumber });
}
