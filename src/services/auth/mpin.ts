import { Unanswered } from '../failure';
import { lastLock } from './lastLock';
import { read, send } from './request';
import { sendAuthorised } from './sendAuthorised';
import type { MobileNumberData } from './types';

type Reply = { success: boolean; message?: string };

export type MpinReply = Reply & {
  errorMessage?: string;
  loginErrorCode?: 'NOT_REGISTERED' | 'PIN_EXPIRED' | 'TEMPORARY_LOCKED' | 'INCORRECT';
  retries?: number;
  data?: { unBlockAt?: string };
  /** When a lock ends, in milliseconds by the phone's clock; nothing where the backend names no time to come. */
  unlocksAt?: number;
};

/** What is left of a lock counts from the moment at which the backend answered, by its own clock: the phone's may be wrong. */
function endOfLock({ data }: MpinReply, answeredAt: string | null): number | undefined {
  const left = Date.parse(data?.unBlockAt ?? '') - (Date.parse(answeredAt ?? '') || Date.now());
  return left > 0 ? Date.now() + left : undefined;
}

/** An answer about the MPIN counts whatever its HTTP status: too many wrong ones may come with that of too many requests. */
async function ask(body: object): Promise<Response> {
  try {
    return await send('MOBILE_NUMBER_LOGIN', body);
  } catch (failure) {
    const reply = failure instanceof Unanswered ? failure.reply : undefined;
    const answer = await reply?.clone().json().catch(() => undefined);
    if (!reply || !answer?.loginErrorCode) throw failure;
    return reply;
  }
}

export async function loginWithPIN(mobileNumber: MobileNumberData, pin: string): Promise<MpinReply> {
  const reply = await ask({ mobileNumber, pin });
  const answer = await read<MpinReply>(reply);
  if (answer.success) await lastLock.forget();
  if (answer.loginErrorCode !== 'TEMPORARY_LOCKED') return answer;
  const unlocksAt = endOfLock(answer, reply.headers.get('date'));
  if (unlocksAt) await lastLock.keep(unlocksAt);
  return { ...answer, unlocksAt };
}

async function setMpin(method: 'POST' | 'PUT', mobileNumber: MobileNumberData, pin: string): Promise<Reply> {
  const reply = await sendAuthorised<Reply>(method, 'CREATE_LOGIN_MPIN', { mobileNumber, pin });
  if (reply.success) await lastLock.forget();
  return reply;
}

export const createMPIN = (mobileNumber: MobileNumberData, pin: string) => setMpin('POST', mobileNumber, pin);
export const updateMPIN = (mobileNumber: MobileNumberData, pin: string) => setMpin('PUT', mobileNumber, pin);
