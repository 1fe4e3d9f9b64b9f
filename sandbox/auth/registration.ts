import { randomUUID } from 'node:crypto';

import { z } from 'zod';

import { type Context, Refusal } from '../area';
import { now, world } from '../world';
import { newMpin } from './mpin';
import { newProfile } from './people';
import { checkBirthdate, checkEmail, isTaken } from './rules';

type Registration = {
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

const Names = z.object({
  firstName: z.string().trim().min(1, 'First Name is required').max(40, 'First name must be at most 40 characters'),
  lastName: z.string().trim().min(1, 'Last Name is required').max(40, 'Last name must be at most 40 characters'),
  nickname: z.string().trim().min(1, 'Nickname is required').max(10, 'Nickname must be at most 10 characters'),
  pin: z.string().regex(/^\d{4}$/, 'An MPIN has 4 digits.'),
});

function submitUserRegistrationV2(_: unknown, registration: Registration, { caller: { number, account } }: Context) {
  const { mobileNumber, pin, offersAndDeals = false, termsAndPolicy, ...profile } = registration;
  if (mobileNumber.countryCode !== 63 || mobileNumber.number !== number) throw new Refusal('This is not the number you verified.', 403);
  if (account?.profile) throw new Refusal('This mobile number is already registered.', 409);
  const wrong = Names.safeParse(registration).error?.issues[0];
  if (wrong) throw new Refusal(wrong.message);
  const { isValid, message } = checkBirthdate(profile.birthdate, 'PRIMARY');
  if (!isValid) throw new Refusal(message);
  if (!termsAndPolicy) throw new Refusal('You must agree to our Terms of use & Privacy Policy.');
  if (profile.emailAddress) {
    checkEmail(profile.emailAddress);
    if (isTaken(profile.emailAddress, number)) throw new Refusal('Email already exists');
  }

  const user = newProfile(randomUUID(), number, { emailAddress: undefined, ...profile, consents: { offersAndDeals, termsAndPolicy } });
  world.accounts[number] = { status: 'COMPLETED', verifiedAt: now(), mpin: newMpin(pin), profile: user };
  return user;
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
