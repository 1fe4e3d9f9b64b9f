import type { LoginOtpReply, RegistrationOtpReply } from '../services/AuthService';
import type { MobileNumberData } from '../services/auth/types';
import { userStore } from './userStore';

/** What a verified code told about the number, and which kind of code it was. */
export type VerifiedAccount =
  | (NonNullable<RegistrationOtpReply['data']> & { type: 'register' })
  | (NonNullable<LoginOtpReply['registration']> & { type: 'login' });

type LegacyMigration = {
  /** Of the account that is migrated or given a new MPIN. */
  mobileNumber: MobileNumberData | null;
  /** The earlier app's records of the account. */
  legacyRecords: object | null;
  /** Whether the question shows whether to stop the migration. */
  stopMigrationModal: boolean;
  resultResponse: VerifiedAccount | null;
};

const store = userStore<LegacyMigration>(() => ({
  mobileNumber: null,
  legacyRecords: null,
  stopMigrationModal: false,
  resultResponse: null,
}));

/** Hands a number over from the sign-in to the migration and to the creation of an MPIN. */
export const LegacyMigrationStore = {
  store,
  setMobileNumber: (mobileNumber: MobileNumberData) => void (store.mobileNumber = mobileNumber),
  setLegacyRecords: (records: object | null) => void (store.legacyRecords = records),
  setStopMigrationModa: (open: boolean) => void (store.stopMigrationModal = open),
  setResultResponse: (account: VerifiedAccount) => void (store.resultResponse = account),
};
