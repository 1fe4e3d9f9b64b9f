import { askForCode } from '../../../services/auth/askForCode';
import type { MobileNumberData } from '../../../services/auth/types';
import { confirmed } from '../../../services/failure';

export type Channel = 'sms' | 'email';

/** Gives the moment from which the pause before the next code counts. */
export async function sendCode(channel: Channel, mobileNumber: MobileNumberData): Promise<number> {
  return confirmed(await askForCode(channel === 'email' ? 'requestNewOTPEmail' : 'requestNewOTP', mobileNumber)).askedAt;
}
