import { proxy } from 'valtio';

import type { LoginOtpReply, RegistrationOtpReply } from '../services/AuthService';
import type { MobileNumberData } from '../services/auth/types';

/** What a verified code told about the number, and which kind of code it was. */
export type VerifiedAccount =
  | (NonNullable<RegistrationOtpReply['data']> & { type: 'register' })
  | (NonNullable<LoginOtpReply['registration']> & { type: 'login' });

type LegacyMigration = {
  /** Of the account that is migrated or given a new MPIN. */
  mobileNumber: MobileNumberData | null;
  /** The earlier app's records of the account. */
  legacyRecords: { subscription?: unknown; dependents?: unknown } | null;
  /** Whether the question shows whether to stop the migration. */
  stopMigrationModal: boolean;
  resultResponse: VerifiedAccount | null;
  /** The e-mail address of the account that the number has here, once it is known. */
  ownEmail: string | null;
  /** The person chose to go on without the earlier account: the backend may refuse to move it from then on. */
  isGivenUp: boolean;
};

const empty: LegacyMigration = {
  mobileNumber: null,
  legacyRecords: null,
  stopMigrationModal: false,
  resultResponse: null,
  ownEmail: null,
  isGivenUp: false,
};

const store = proxy({ ...empty });

/**
 * Hands a number over from the sign-in to the migration and to the creation of an MPIN. A refused submission leaves it:
 * the person tries again. It empties when somebody signs out, and when another number is verified.
 */
export const LegacyMigrationStore = {
  store,
  setMobileNumber: (mobileNumber: MobileNumberData) => void (store.mobileNumber = mobileNumber),
  setLegacyRecords: (records: LegacyMigration['legacyRecords']) => void (store.legacyRecords = records),
  setStopMigrationModa: (open: boolean) => void (store.stopMigrationModal = open),
  setResultResponse: (account: VerifiedAccount) => void (store.resultResponse = account),
  setOwnEmail: (address: string | null) => void (store.ownEmail = address),
  setGivenUp: () => void (store.isGivenUp = true),
  reset: () => void Object.assign(store, empty),
};
