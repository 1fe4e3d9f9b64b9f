import { secureStorage } from '../../platform/secureStorage';
import { AuthService, type OtpReply } from '../AuthService';
import { Unanswered } from '../failure';
import type { MobileNumberData } from './types';

type Sender = 'requestNewOTP' | 'requestNewOTPEmail' | 'registerPhoneNumberOTP';

/** The backend sent a code lately and wants to wait before the next one. */
const WAIT = 429;
const PAUSE = 90_000;

const KEY = 'askedCodes';

/**
 * When this phone first asked for the codes that are on their way; what is older than the pause isn't any more.
 * It outlives the app: many phones end it while their owner reads the message.
 */
const asked = {
  async read(): Promise<Partial<Record<string, number>>> {
    const text = await secureStorage.get(KEY).catch(() => null);
    const moments = Object.entries<number>(text ? JSON.parse(text) : {});
    return Object.fromEntries(moments.filter(([, moment]) => Math.abs(Date.now() - moment) < PAUSE));
  },
  note: async (key: string, moment: number) =>
    secureStorage.set(KEY, JSON.stringify({ ...(await asked.read()), [key]: moment })).catch(() => undefined),
};

/** For after a code was accepted: it is not on its way any more. */
export const codeAccepted = () => void secureStorage.remove(KEY).catch(() => undefined);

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
    if (!(await asked.read())[key]) await asked.note(key, start);
    return ask(sender, mobileNumber);
  });

  // Told to wait long after the last code, the person reads why: nothing is on its way.
  const askedAt = reply.code === WAIT ? (await asked.read())[key] : undefined;
  if (askedAt) return { success: true, code: 200, askedAt };
  const now = Date.now();
  if (reply.success) await asked.note(key, now);
  return { ...reply, askedAt: now };
}
