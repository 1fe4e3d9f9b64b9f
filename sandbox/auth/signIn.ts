/*
 * Answers the calls by which a phone registers, signs in, sets its MPIN or deletes its account. A
 * mobile number is checked and cut to its ten digits, and these are the key under which the shared
 * `world` keeps the account. A code is sent by one call and taken by a later one, and only then
 * does a session start. Calls that change an existing account go through `own` first, which ties
 * the token to the number in the body. A refusal is thrown, so a handler that reaches its end has
 * succeeded.
 */
import { z } from 'zod';

import { Refusal, Reply, route, type Route } from '../area';
import { now, world } from '../world';
import { checkMpin, newMpin } from './mpin';
import { sendCode, takeCode } from './otp';
import { authorise, renewSession, startSession } from './tokens';

/** Development only: the app's default setting holds the same. */
const API_KEY = 'sandbox-api-key';

/** A deleted account leaves nothing to the next owner of its number, in whatever area. */
function forget(number: string): void {
  // An area is keyed either by the number itself or by some other id whose entry names its owner
  // or number. Sessions are of the second kind, so deletion also ends them on the owner's other
  // phones.
  for (const part of Object.values(world) as Record<string, unknown>[]) {
    if (typeof part !== 'object' || part === null || Array.isArray(part)) continue;
    delete part[number];
    for (const [id, one] of Object.entries(part)) {
      // Taking fields from null would throw, hence the empty object. A string or a number just
      // gives undefined for both.
      const { owner, number: its } = (one ?? {}) as { owner?: string; number?: string };
      if (owner === number || its === number) delete part[id];
    }
  }
  // A taken slot holds nothing but a consultation id, so the loop above can't tell whose it is.
  // This has to run after that loop, when the consultations are gone.
  for (const [slot, id] of Object.entries(world.takenSlots)) if (!world.consultations[id]) delete world.takenSlots[slot];
}

/**
 * `{ countryCode: '63', number: '9175550101' }` becomes '9175550101'. Handlers get this string,
 * never the object.
 */
const MobileNumber = z
  .strictObject({ countryCode: z.literal('63'), number: z.string().regex(/^9\d{9}$/, 'Please enter a valid mobile number.') })
  .transform(({ number }) => number);
/**
 * Kept as text, since as a number 0042 would lose its zeros.
 */
export const Mpin = z.string().regex(/^\d{4}$/, 'An MPIN has 4 digits.');
const Otp = z.string().regex(/^\d{6}$/, 'A code has 6 digits.');

export const OnlyNumber = z.strictObject({ mobileNumber: MobileNumber });
const NumberAndOtp = OnlyNumber.extend({ otp: Otp });
const NumberAndMpin = OnlyNumber.extend({ pin: Mpin });
export const Answers = OnlyNumber.extend({ lastName: z.string(), birthDate: z.iso.date() });

const sms = (number: string) => `+63${number}`;

/**
 * `rest` is spread last, so a `code` or `message` in it would replace the one given here.
 */
const accepted = (message: string, rest: object = {}) => ({ success: true, code: 200, message, ...rest });

/**
 * Without an earlier account `isMigrated` is left out altogether, because spreading undefined adds
 * nothing. A pending one gives `{ vlrLegacy: 'pending' }`.
 */
const earlierApp = (number: string) => {
  const earlier = world.earlierAccounts[number];
  return { isLegacyUser: Boolean(earlier), ...(earlier && { isMigrated: { vlrLegacy: earlier.migration } }) };
};

const registered = (number: string) => {
  const account = world.accounts[number];
  if (!account) throw new Refusal('This mobile number is not registered yet.', 404);
  return account;
};

/** The account that the access token and the body both name. */
function own(authorization: string | undefined, number: string) {
  // This also refuses a caller who has no profile yet, so whoever calls `own` can rely on both
  // `account` and `user`.
  const caller = authorise(authorization);
  if (caller.number !== number) throw new Refusal('This is not your mobile number.', 403);
  return caller;
}

function verifyRegistration(number: string) {
  // Whoever has an account in the earlier app moves it first, so there is nothing to keep for the number yet.
  if (world.earlierAccounts[number]?.migration !== 'pending') {
    // Proving the number again keeps the account that is there, with its profile and MPIN.
    world.accounts[number] ??= { status: 'VERIFIED_MOBILE', verifiedAt: now() };
  }
  return accepted('Mobile number verified', { data: { token: startSession(number), ...earlierApp(number) } });
}

function verifySignIn(number: string) {
  const account = registered(number);
  // `account` is the object held in `world`, so this restarts the time for which the MPIN serves.
  account.verifiedAt = now();
  return accepted('Code accepted', { registration: { status: account.status, token: startSession(number), ...earlierApp(number) } });
}

export const sameName = (one: string, other: string) => one.trim().toLowerCase() === other.trim().toLowerCase();

export const signInRoutes: Route[] = [
  route('POST /auth/otp', OnlyNumber, ({ body: { mobileNumber } }) => {
    // Called for its refusal alone: an unknown number gets no code.
    registered(mobileNumber);
    return accepted('Code sent', { data: sendCode('sign-in', mobileNumber, 'sms', sms(mobileNumber)) });
  }),
  route('POST /auth/otp/email', OnlyNumber, ({ body: { mobileNumber } }) => {
    const { profile } = registered(mobileNumber);
    if (!profile?.emailAddress || !profile.verifiedEmail) throw new Refusal('This account has no verified e-mail address.');
    // Filed under 'sign-in' like the code sent by SMS, so `/auth/otp/verify` takes either.
    return accepted('Code sent', { data: sendCode('sign-in', mobileNumber, 'email', profile.emailAddress) });
  }),
  route('POST /auth/otp/verify', NumberAndOtp, ({ body: { mobileNumber, otp } }) => {
    // The result isn't used, so only an exception from here keeps the session from starting.
    takeCode('sign-in', mobileNumber, otp);
    return verifySignIn(mobileNumber);
  }),
  route('POST /auth/registration/otp', OnlyNumber, ({ body: { mobileNumber } }) => {
    // The profile decides, not the account: a number that was proved but never finished
    // registering may ask for another code.
    if (world.accounts[mobileNumber]?.profile) throw new Refusal('This mobile number is already registered.', 409);
    return accepted('Code sent', { data: sendCode('registration', mobileNumber, 'sms', sms(mobileNumber)) });
  }),
  route('POST /auth/registration/verify', NumberAndOtp, ({ body: { mobileNumber, otp } }) => {
    takeCode('registration', mobileNumber, otp);
    return verifyRegistration(mobileNumber);
  }),
  route('POST /auth/email/verify', NumberAndOtp, ({ body: { mobileNumber, otp }, headers }) => {
    const { user } = own(headers.authorization, mobileNumber);
    takeCode('email', mobileNumber, otp);
    user.verifiedEmail = true;
    return accepted('E-mail address verified');
  }),
  route('POST /auth/login', NumberAndMpin, ({ body: { mobileNumber, pin } }) => checkMpin(mobileNumber, pin)),
  route('POST /auth/mpin', NumberAndMpin, ({ body: { mobileNumber, pin }, headers }) => {
    const { account } = own(headers.authorization, mobileNumber);
    if (account.status === 'COMPLETED') throw new Refusal('This account has an MPIN already.', 409);
    Object.assign(account, { mpin: newMpin(pin), status: 'COMPLETED' });
    return accepted('MPIN created');
  }),
  route('PUT /auth/mpin', NumberAndMpin, ({ body: { mobileNumber, pin }, headers }) => {
    const { account } = own(headers.authorization, mobileNumber);
    Object.assign(account, { mpin: newMpin(pin), status: 'COMPLETED' });
    return accepted('MPIN updated');
  }),
  route('POST /auth/deletion', OnlyNumber, ({ body: { mobileNumber }, headers }) => {
    own(headers.authorization, mobileNumber);
    // The session behind this very call goes too, and its tokens are refused from now on.
    forget(mobileNumber);
    return accepted('Account deleted');
  }),
  route('POST /auth/mpin/questions', Answers, ({ body: { mobileNumber, lastName, birthDate } }) => {
    const profile = world.accounts[mobileNumber]?.profile;
    // An unknown number, a wrong name and a wrong date all end in the same refusal. The dates are
    // compared as text, so the profile must hold year, month and day in ISO form.
    const right = profile && sameName(profile.lastName, lastName) && profile.birthdate === birthDate;
    if (!right) throw new Refusal('The answers do not match the account.');
    return accepted('Answers accepted');
  }),
  route('POST /auth/refresh', z.strictObject({ refreshToken: z.string() }), ({ body: { refreshToken } }) => {
    const token = renewSession(refreshToken);
    if (!token) throw new Refusal('Please sign in again.', 401);
    return accepted('Renewed', { data: { token } });
  }),
  route('DELETE /push-tokens', z.strictObject({ token: z.string() }), ({ body: { token }, query, headers }) => {
    // The one call whose HTTP status the app reads.
    if (headers['api-key'] !== API_KEY) return new Reply('The API key is not accepted.', 'text/plain', 401);
    // A token that now belongs to another user stays. The reply is the same either way, so the app
    // may repeat the call.
    if (world.pushTokens[token] === query.get('userId')) delete world.pushTokens[token];
    return accepted('Push token removed');
  }),
];
