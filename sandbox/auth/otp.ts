/*
 * Issues six-digit codes and takes them back, with one live code per purpose and number in
 * `world.codes`. `sendCode` enforces the pause and overwrites the entry; `takeCode` counts wrong
 * tries on it and deletes it on success.
 */
import { randomInt } from 'node:crypto';

import { Refusal } from '../area';
import { type Message, send } from '../outbox';
import { now, world } from '../world';

const PAUSE = 90_000;
const LIFE = 5 * 60_000;
const TRIES = 3;

export type Code = { code: string; expiresAt: number; triesLeft: number; sentAt: Partial<Record<Message['channel'], number>> };

type Purpose = 'sign-in' | 'registration' | 'email';

const texts: Record<Purpose, (code: string) => string> = {
  'sign-in': (code) => `${code} is your VeloraMD code to sign in. Never share it with anyone.`,
  registration: (code) => `${code} is your code to register at VeloraMD. Never share it with anyone.`,
  email: (code) => `${code} is your code to verify this e-mail address at VeloraMD.`,
};

/** Sends a new code, which replaces the one before. */
export function sendCode(purpose: Purpose, number: string, channel: Message['channel'], to: string) {
  const key = `${purpose} ${number}`;
  const sentAt = world.codes[key]?.sentAt ?? {};
  // A channel not used yet gives -Infinity and so no wait. A code sent 30 seconds ago gives 60.
  const wait = Math.ceil(((sentAt[channel] ?? -Infinity) + PAUSE - now()) / 1000);
  if (wait > 0) throw new Refusal(`Please wait ${wait} seconds before you ask for a new code.`, 429);

  // Padding keeps small numbers at six digits: 42 becomes 000042.
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  const expiresAt = now() + LIFE;
  // The other channel's time is carried over, so a code by one channel doesn't shorten the pause
  // of the other.
  world.codes[key] = { code, expiresAt, triesLeft: TRIES, sentAt: { ...sentAt, [channel]: now() } };
  send({ to, channel, text: texts[purpose](code), code });
  return { retries: TRIES, expiresAt: new Date(expiresAt).toISOString() };
}

/** Takes a code once; refuses a wrong, old or spent one with the reason. */
export function takeCode(purpose: Purpose, number: string, given: string): void {
  const key = `${purpose} ${number}`;
  const sent = world.codes[key];
  if (!sent || sent.triesLeft === 0) throw new Refusal('Please request a new code.');
  if (sent.expiresAt <= now()) throw new Refusal('This code has expired. Please request a new one.');
  if (sent.code !== given) {
    sent.triesLeft -= 1;
    throw new Refusal(sent.triesLeft > 0 ? 'Wrong code. Please try again.' : 'Wrong code. Please request a new one.');
  }
  // The send times go with the entry, so after a success a new code can be sent at once.
  delete world.codes[key];
}
