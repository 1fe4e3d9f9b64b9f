import type { MpinState } from './mpin';
import type { Code } from './otp';
import type { Session } from './tokens';

type RegistrationStatus = 'VERIFIED_MOBILE' | 'MPIN_NOT_SET' | 'MPIN_SET' | 'COMPLETED';

export type UserDocument = {
  _id: string;
  name: string;
  description?: string;
  originalName?: string;
  dateSubmitted: string;
  /** Path on this server. */
  signedUrl: string;
  s3path: string;
};

export type Profile = {
  _id: string;
  externalClientId: string;
  externalClientName: string;
  recordNanoId: string;
  vlrId: string;
  firstName: string;
  middleName?: string;
  lastName: string;
  suffix?: string;
  nickname: string;
  username: string;
  emailAddress?: string;
  verifiedEmail: boolean;
  mobileNumber: { countryCode: number; number: string };
  birthdate: string;
  sex: 'M' | 'F';
  userType: 'PRIMARY';
  nationality: string;
  preferredLanguage: string;
  registrationDate: string;
  fullAddress?: string;
  geolocation?: { longitude: number; latitude: number };
  addressBreakdown?: { type: string; value: string }[];
  documents: UserDocument[];
  consents: { offersAndDeals: boolean; termsAndPolicy: boolean; personalInfo?: boolean };
};

export type Account = {
  status: RegistrationStatus;
  profile?: Profile;
  mpin?: MpinState;
  /** When the number was last proved by a code. The MPIN serves for 90 days from then. */
  verifiedAt: number;
};

/** An account of the earlier app, as its own service describes it. */
export type EarlierAccount = {
  migration: 'pending' | 'completed' | 'aborted';
  profile: {
    first_name: string;
    middle_name?: string;
    last_name: string;
    nickname?: string;
    birth_date?: string;
    /** "M" or "F", or whatever its registration took. */
    gender?: string;
    email?: string;
    suffix?: string;
  };
  /** `subscription` is the name of a plan. */
  records: { subscription?: string; dependents: { firstName: string; lastName: string; relationship: string; birthDate: string; gender: 'M' | 'F' }[] };
};

declare module '../world' {
  interface World {
    /** By the ten digits of the mobile number, like all that belongs to a number. */
    accounts: Record<string, Account>;
    earlierAccounts: Record<string, EarlierAccount>;
    /** One-time codes under way, by what they are for and the number. */
    codes: Record<string, Code>;
    sessions: Record<string, Session>;
    /** Whose phone a push token reaches: user ids by token. */
    pushTokens: Record<string, string>;
  }
}
