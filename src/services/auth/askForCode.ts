import { AuthService, type OtpReply } from '../AuthService';
import { Unanswered } from '../failure';
import type { MobileNumberData } from './types';

type Sender = 'requestNewOTP' | 'requestNewOTPEmail' | 'registerPhoneNumberOTP';

/** The backend sent a code lately and wants to wait before the next one. */
const WAIT = 429;
const PAUSE = 90_000;

/** When this phone first asked for the code that is on its way. */
const asked = new Map<string, number>();

/** For after a code was accepted: it is not on its way any more. */
export const codeAccepted = () => asked.clear();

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
  const reply = await ask(sender, mobileNumber).catch((failure) => {
    if (!(failure instanceof Unanswered)) throw failure;
    if (start - (asked.get(key) ?? 0) > PAUSE) asked.set(key, start);
    return ask(sender, mobileNumber);
  });

  const askedAt = asked.get(key);
  // Told to wait long after the last code, the person reads why: nothing is on its way.
  if (reply.code === WAIT && askedAt !== undefined && start - askedAt < PAUSE) return { success: true, code: 200, askedAt };
  if (reply.success) asked.set(key, Date.now());
  return { ...reply, askedAt: Date.now() };
}
