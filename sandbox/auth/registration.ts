/*
 * Turns a verified mobile number into a full account. `register` checks the form and builds the
 * profile without storing anything, and `submitUserRegistrationV2` adds the MPIN and writes the
 * account. The two queries let a form check birthdate and e-mail address beforehand by the same
 * rules.
 */
import { randomUUID } from 'node:crypto';

import { z } from 'zod';

import { type Context, Refusal } from '../area';
import { now, world } from '../world';
import { newMpin } from './mpin';
import { newProfile } from './people';
import { checkBirthdate, checkEmail, isTaken } from './rules';
import { Mpin } from './signIn';

export type Registration = {
  firstName: string;
  lastName: string;
  nickname: string;
  birthdate: string;
  sex: 'M' | 'F';
  mobileNumber: { countryCode: number; number: string };
  suffix?: string;
  emailAddress?: string;
  middleName?: string;
  pin: string;
  offersAndDeals?: boolean;
  termsAndPolicy?: boolean;
};

/**
 * Names are trimmed before they are measured, so one made of blanks is refused as missing.
 */
const Names = z.object({
  firstName: z.string().trim().min(1, 'First Name is required').max(40, 'First name must be at most 40 characters'),
  lastName: z.string().trim().min(1, 'Last Name is required').max(40, 'Last name must be at most 40 characters'),
  nickname: z.string().trim().min(1, 'Nickname is required').max(10, 'Nickname must be at most 10 characters'),
});


/**
 * The comparison is strict: the country code must be the number 63, not the text "63".
 */
export function checkNumber(given: Registration['mobileNumber'], number: string): void {
  if (given.countryCode !== 63 || given.number !== number) throw new Refusal('This is not the number you verified.', 403);
}

/** The profile of a new account; whoever calls makes the account. */
export function register(registration: Omit<Registration, 'pin'>, { number, account }: Context['caller']) {
  // `mobileNumber` is kept out of `profile`, since `newProfile` builds that field from the
  // verified number.
  const { mobileNumber, offersAndDeals = false, termsAndPolicy, ...profile } = registration;
  checkNumber(mobileNumber, number);
  // An account without a profile, as after verifying the number alone, may go on.
  if (account?.profile) throw new Refusal('This mobile number is already registered.', 409);
  // Just the first problem is reported, as a refusal carries one message.
  const wrong = Names.safeParse(registration).error?.issues[0];
  if (wrong) throw new Refusal(wrong.message);
  const { isValid, message } = checkBirthdate(profile.birthdate, 'PRIMARY');
  if (!isValid) throw new Refusal(message);
  if (!termsAndPolicy) throw new Refusal('You must agree to our Terms of use & Privacy Policy.');
  if (profile.emailAddress) {
    checkEmail(profile.emailAddress);
    if (isTaken(profile.emailAddress, number)) throw new Refusal('Email already exists');
  }
  // The key `emailAddress` exists even when no address was given; `updateUserProfile` tests for it
  // with `in` before it checks a new address.
  return newProfile(randomUUID(), number, { emailAddress: undefined, ...profile, consents: { offersAndDeals, termsAndPolicy } });
}

function submitUserRegistrationV2(_: unknown, { pin, ...registration }: Registration, { caller }: Context) {
  const wrong = Mpin.safeParse(pin).error?.issues[0];
  if (wrong) throw new Refusal(wrong.message);
  const profile = register(registration, caller);
  // Reached once MPIN and form have passed. It replaces any entry the number had, and `verifiedAt`
  // starts the span after which `checkMpin` calls the MPIN expired.
  world.accounts[caller.number] = { status: 'COMPLETED', verifiedAt: now(), mpin: newMpin(pin), profile };
  return profile;
}

export const registrationResolvers = {
  Query: {
    validateBirthdate: (_: unknown, { birthdate, userType }: { birthdate: string; userType: 'PRIMARY' | 'DEPENDENT' }) =>
      checkBirthdate(birthdate, userType),
    checkEmailDuplicate: (_: unknown, { emailAddress }: { emailAddress: string }, { caller }: Context) => ({
      emailAddress,
      isExisting: isTaken(emailAddress, caller.number),
    }),
  },
  Mutation: { submitUserRegistrationV2 },
};
