/*
 * Builds the people a fresh world starts with, in states that lead to different answers at
 * sign-in. `accounts` holds those known here and `earlierAccounts` those of the earlier app; Tess
 * is in both, Lito and Oscar in the second alone. `newProfile` fills in the defaults and also
 * serves real registrations, so a change to it reaches both. Times count from the moment of the
 * call, so verifications are fresh and Carmen's lock has its full length.
 */
import { isoNow, now } from '../world';
import { lockedMpin, newMpin } from './mpin';
import type { Account, EarlierAccount, Profile } from './world';

const MPIN = '1234';

/** Who to sign in with. Any other number that starts with 9 registers as a new one. */
export const people = [
  { name: 'Maria Santos', mobileNumber: '9175550101', mpin: MPIN, special: 'complete account with a plan and a verified e-mail address; born 7 March 1990' },
  { name: 'Jose Reyes', mobileNumber: '9175550102', mpin: MPIN, special: 'complete account, e-mail address not verified yet' },
  { name: 'Ana Dela Cruz', mobileNumber: '9175550103', special: 'registered, but never set an MPIN' },
  { name: 'Ben', mobileNumber: '9175550104', special: 'verified the mobile number only; goes on to register' },
  { name: 'Lito Bautista', mobileNumber: '9175550105', special: 'account of the earlier app, not moved yet; born 12 May 1975' },
  { name: 'Carmen Villanueva', mobileNumber: '9175550106', mpin: MPIN, special: 'MPIN locked for 15 minutes after three wrong tries' },
  { name: 'Tess Aquino', mobileNumber: '9175550107', mpin: MPIN, special: 'complete account here, and one of the earlier app to move; born 30 August 1988' },
  { name: 'Oscar Mendoza', mobileNumber: '9175550108', special: 'account of the earlier app that lacks a nickname, and a subscription on the telecom bill; born 1 February 1969' },
];

/**
 * The picked fields must be given; any other profile field may be given to replace its default.
 */
type Given = Pick<Profile, 'firstName' | 'lastName' | 'nickname' | 'birthdate' | 'sex' | 'emailAddress'> & Partial<Profile>;

/** A new user's profile; ids are short texts that say whose they are. */
export function newProfile(id: string, number: string, given: Given): Profile {
  // The id goes into several fields: "maria" yields user-maria, client-maria and R-maria. The last
  // seven digits of 9175550101 make VLR-5550101. `given` is spread last, so it wins over the
  // defaults, for instance with `verifiedEmail: true`.
  return {
    _id: `user-${id}`,
    externalClientId: `client-${id}`,
    externalClientName: 'veloramd',
    recordNanoId: `R-${id}`,
    vlrId: `VLR-${number.slice(-7)}`,
    username: number,
    verifiedEmail: false,
    mobileNumber: { countryCode: 63, number },
    userType: 'PRIMARY',
    nationality: 'Filipino',
    preferredLanguage: 'en',
    registrationDate: isoNow(),
    documents: [],
    consents: { offersAndDeals: false, termsAndPolicy: true },
    ...given,
  };
}

/**
 * The same parts make both the one-line address and the typed list, so the two can't disagree. The
 * country goes into the list but not into the line, which ends with province and zip code, as in
 * "Metro Manila 1101".
 */
const home = (street: string, barangay: string, city: string, province: string, zipCode: string, latitude: number, longitude: number) => ({
  fullAddress: `${street}, ${barangay}, ${city}, ${province} ${zipCode}`,
  geolocation: { latitude, longitude },
  addressBreakdown: Object.entries({ street, barangay, city, province, zipCode, country: 'Philippines' }).map(([type, value]) => ({ type, value })),
});

export function accounts(): Record<string, Account> {
  // One hash serves all who have an MPIN, which spares a slow scrypt run per person.
  const mpin = newMpin(MPIN);
  // The state is copied because `checkMpin` counts wrong tries on it; with a shared object, one
  // person's wrong tries would lock the others as well.
  const complete = (profile: Profile): Account => ({ status: 'COMPLETED', verifiedAt: now(), mpin: { ...mpin }, profile });
  const joined = '2025-03-14T02:20:00.000Z';

  // The keys are mobile numbers, by which `checkMpin` and `isTaken` find accounts. Ana has a
  // profile but no `mpin`, so her login says that setup isn't complete. Ben has no profile, so
  // `register` accepts him.
  return {
    '9175550101': complete(
      newProfile('maria', '9175550101', {
        firstName: 'Maria', middleName: 'Lopez', lastName: 'Santos', nickname: 'Maria', birthdate: '1990-03-07', sex: 'F',
        emailAddress: 'maria.santos@example.com', verifiedEmail: true, registrationDate: joined,
        ...home('18 Kalayaan Avenue', 'Barangay Malaya', 'Quezon City', 'Metro Manila', '1101', 14.6417, 121.0587),
      }),
    ),
    '9175550102': complete(
      newProfile('jose', '9175550102', {
        firstName: 'Jose', middleName: 'Garcia', lastName: 'Reyes', suffix: 'Jr.', nickname: 'Joey', birthdate: '1984-11-23', sex: 'M',
        emailAddress: 'jose.reyes@example.com', registrationDate: joined,
        ...home('7 Escario Street', 'Barangay Camputhaw', 'Cebu City', 'Cebu', '6000', 10.3179, 123.8934),
      }),
    ),
    '9175550103': {
      status: 'MPIN_NOT_SET',
      verifiedAt: now(),
      profile: newProfile('ana', '9175550103', {
        firstName: 'Ana', lastName: 'Dela Cruz', nickname: 'Ana', birthdate: '1998-06-12', sex: 'F',
        emailAddress: 'ana.delacruz@example.com', verifiedEmail: true,
      }),
    },
    '9175550104': { status: 'VERIFIED_MOBILE', verifiedAt: now() },
    '9175550106': {
      ...complete(
        newProfile('carmen', '9175550106', {
          firstName: 'Carmen', lastName: 'Villanueva', nickname: 'Mameng', birthdate: '1961-01-19', sex: 'F',
          emailAddress: 'carmen.villanueva@example.com', verifiedEmail: true, registrationDate: joined,
          ...home('42 Session Road', 'Barangay Kabayanihan', 'Baguio City', 'Benguet', '2600', 16.4119, 120.5983),
        }),
      ),
      mpin: lockedMpin(mpin),
    },
    '9175550107': complete(
      newProfile('tess', '9175550107', {
        firstName: 'Teresa', lastName: 'Aquino', nickname: 'Tess', birthdate: '1988-08-30', sex: 'F',
        emailAddress: 'tess.aquino@example.com', verifiedEmail: true, registrationDate: joined,
      }),
    ),
  };
}

/**
 * These records use field names of their own, such as `first_name` and `birth_date`, and their
 * values vary in form. Oscar's birth date is an instant, 16:00 UTC on 31 January, which is
 * midnight on 1 February in Manila, and his gender is a word instead of a letter.
 */
export const earlierAccounts = (): Record<string, EarlierAccount> => ({
  '9175550105': {
    migration: 'pending',
    profile: {
      first_name: 'Lito', middle_name: 'Ramos', last_name: 'Bautista', nickname: 'Lito', birth_date: '1975-05-12', gender: 'M',
      email: 'lito.bautista@example.com',
    },
    records: {
      subscription: 'VeloraPlus',
      dependents: [{ firstName: 'Nena', lastName: 'Bautista', relationship: 'Spouse', birthDate: '1977-10-03', gender: 'F' }],
    },
  },
  '9175550107': {
    migration: 'pending',
    profile: { first_name: 'Teresa', last_name: 'Aquino', nickname: 'Tess', birth_date: '1988-08-30', gender: 'F', email: 'tess.old@example.com' },
    records: { dependents: [] },
  },
  '9175550108': {
    migration: 'pending',
    profile: { first_name: 'Oscar', last_name: 'Mendoza', birth_date: '1969-01-31T16:00:00.000Z', gender: 'male', email: 'oscar.mendoza@example.com' },
    records: { dependents: [] },
  },
});
