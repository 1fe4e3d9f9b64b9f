/*
 * Holds the birthdate and e-mail rules that registration and profile changes share.
 */
import { z } from 'zod';

import { Refusal } from '../area';
import { dayInManila } from '../scalars';
import { now, world } from '../world';

const ADULT = 18;

/** A holder must be an adult; a dependent only be born. */
export function checkBirthdate(birthdate: string | undefined, userType: 'PRIMARY' | 'DEPENDENT') {
  const today = dayInManila(now());
  // Dates compare as text. On 2025-06-10 the latest birthdate for a holder is 2007-06-10, so the
  // eighteenth birthday itself passes and 2007-06-11 doesn't.
  const latest = userType === 'PRIMARY' ? `${Number(today.slice(0, 4)) - ADULT}${today.slice(4)}` : today;
  if (birthdate && birthdate <= latest) return { isValid: true, message: 'Valid birthdate' };
  const message = userType === 'PRIMARY' ? 'Registration is restricted to users aged 18 or older.' : 'A birthday lies in the past.';
  return { isValid: false, message };
}

export function checkEmail(address: string): void {
  if (!z.email().max(50).safeParse(address).success) throw new Refusal('Invalid format. Please enter valid email address.');
}

/** Whether another account has the e-mail address. */
export function isTaken(address: string, number: string): boolean {
  // Case is ignored, and the caller's own number is skipped so that keeping one's address is no
  // clash.
  return Object.entries(world.accounts).some(
    ([other, { profile }]) => other !== number && profile?.emailAddress?.toLowerCase() === address.toLowerCase(),
  );
}
