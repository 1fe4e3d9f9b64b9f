import { AuthService } from '../../../services/AuthService';
import type { MobileNumberData } from '../../../services/auth/types';

export type Channel = 'sms' | 'email';

export async function sendCode(channel: Channel, mobileNumber: MobileNumberData): Promise<void> {
  const request = channel === 'email' ? AuthService.requestNewOTPEmail : AuthService.requestNewOTP;
  const { success, message } = await request(mobileNumber);
  if (!success) throw new Error(message);
}
