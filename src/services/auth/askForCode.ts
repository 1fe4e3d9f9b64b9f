import { AuthService, type OtpReply } from '../AuthService';
import { Unanswered } from '../failure';
import { askedCodes } from './askedCodes';
import type { MobileNumberData } from './types';

type Sender = 'requestNewOTP' | 'requestNewOTPEmail' | 'registerPhoneNumberOTP';

/** The backend sent a code lately and wants to wait before the next one. */
const WAIT = 429;

async function ask(sender: Sender, mobileNumber: MobileNumberData): Promise<OtpReply> {
  try {
    return await AuthService[sender](mobileNumber);
  } catch (failure) {
    if (failure instanceof Unanswered && failure.status === WAIT) return { success: false, code: WAIT, message: 'Please wait before you ask for a new code.' };
    throw failure;
  }
}

/**
 * Has a one-time code sent. A lost answer doesn't tell whether it was, so the app asks once more by itself; being told
 * to wait then means that a code is on its way, as it does for whoever comes back to the page that asks for it.
 * `askedAt` is the moment from which the pause before the next code counts.
 */
export async function askForCode(sender: Sender, mobileNumber: MobileNumberData): Promise<OtpReply & { askedAt: number }> {
  const key = `${sender} ${mobileNumber.number}`;
  const start = Date.now();
  const reply = await ask(sender, mobileNumber).catch(async (failure) => {
    if (!(failure instanceof Unanswered)) throw failure;
    if (!(await askedCodes.read())[key]) await askedCodes.note(key, start);
    return ask(sender, mobileNumber);
  });

  // Told to wait long after the last code, the person reads why: nothing is on its way.
  const askedAt = reply.code === WAIT ? (await askedCodes.read())[key] : undefined;
  if (askedAt) return { success: true, code: 200, askedAt };
  const now = Date.now();
  if (reply.success) await askedCodes.note(key, now);
  return { ...reply, askedAt: now };
}
