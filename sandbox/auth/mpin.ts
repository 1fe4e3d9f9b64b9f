/*
 * Hashes MPINs and checks them against an account, counting wrong tries in the account's own
 * state. `checkMpin` looks at the lock first, then at the age of the verification, and compares
 * the MPIN last, so a locked or expired one costs no try.
 */
import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

import { now, world } from '../world';
import { SESSION_LIFE } from './tokens';

const TRIES = 3;
const LOCK = 15 * 60_000;

export type MpinState = { hash: string; wrongTries: number; unBlockAt?: string };

const digest = (mpin: string, salt: string) => scryptSync(mpin, salt, 32);

export function newMpin(mpin: string): MpinState {
  const salt = randomBytes(16).toString('hex');
  // Salt and hash are both hex, so the colon splits them cleanly in `matches`.
  return { hash: `${salt}:${digest(mpin, salt).toString('hex')}`, wrongTries: 0 };
}

export const lockedMpin = (state: MpinState): MpinState => ({ ...state, wrongTries: TRIES, unBlockAt: new Date(now() + LOCK).toISOString() });

function matches(mpin: string, { hash }: MpinState): boolean {
  const [salt, right] = hash.split(':');
  // `timingSafeEqual` throws on unequal lengths; both sides are 32 bytes, as `digest` sets.
  return timingSafeEqual(digest(mpin, salt), Buffer.from(right, 'hex'));
}

/** Checks the MPIN of a number; three wrong ones in a row lock it for a while. */
export function checkMpin(number: string, mpin: string) {
  const account = world.accounts[number];
  if (!account) return { success: false, loginErrorCode: 'NOT_REGISTERED', message: 'Mobile number not registered.' };
  const state = account.mpin;
  if (!state) return { success: false, errorMessage: 'User has not completed setup.', message: 'User has not completed setup.' };

  if (state.unBlockAt && Date.parse(state.unBlockAt) > now()) return locked(state);
  // The lock has run out, so counting starts again; otherwise the next wrong try would lock at
  // once.
  if (state.unBlockAt) Object.assign(state, { wrongTries: 0, unBlockAt: undefined });
  if (now() - account.verifiedAt >= SESSION_LIFE) return { success: false, loginErrorCode: 'PIN_EXPIRED', message: 'PIN expired.' };

  if (matches(mpin, state)) {
    state.wrongTries = 0;
    return { success: true, message: 'Signed in' };
  }
  state.wrongTries += 1;
  // The first wrong try leaves 2 retries, the second 1, and the third locks.
  if (state.wrongTries < TRIES) {
    return { success: false, loginErrorCode: 'INCORRECT', retries: TRIES - state.wrongTries, message: 'MPIN does not match.' };
  }
  account.mpin = lockedMpin(state);
  return locked(account.mpin);
}

const locked = ({ unBlockAt }: MpinState) => ({
  success: false,
  loginErrorCode: 'TEMPORARY_LOCKED',
  retries: 0,
  data: { unBlockAt },
  message: 'Too many wrong tries. Please try again later.',
});
