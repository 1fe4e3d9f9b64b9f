import { AuthService } from '../AuthService';
import { confirmed, failureKind } from '../failure';
import type { MobileNumberData } from './types';

/** Gives the account a new MPIN. After a lost answer the new one is tried before anybody is told that it failed. */
export async function replaceMpin(mobileNumber: MobileNumberData, pin: string): Promise<void> {
  // The questions before may have taken longer than an access token lives.
  await AuthService.refreshTokens();
  try {
    confirmed(await AuthService.updateMPIN(mobileNumber, pin));
  } catch (failure) {
    if (failureKind(failure) !== 'unanswered') throw failure;
    const { success } = await AuthService.loginWithPIN(mobileNumber, pin).catch(() => ({ success: false }));
    if (!success) throw failure;
  }
}
