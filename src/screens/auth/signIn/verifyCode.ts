/*
 * Exchanges a typed code for tokens and leads to the screen that fits the account. verifyCode only
 * asks the backend and returns a function; running that function stores the tokens and resets the
 * navigation. A caller that drops it leaves no tokens behind. Both kinds of answer are first
 * brought to one VerifiedAccount, told apart by `type`.
 */
import { toastFailure } from '../../../components/overlays/toast';
import { resetTo } from '../../../navigation/navigationRef';
import { AuthService, type RegistrationOtpReply } from '../../../services/AuthService';
import { askedCodes } from '../../../services/auth/askedCodes';
import type { MobileNumberData } from '../../../services/auth/types';
import { confirmed, Refused } from '../../../services/failure';
import { LegacyMigrationStore, type VerifiedAccount } from '../../../stores/LegacyMigrationStore';
import { RegistrationStore } from '../../../stores/RegistrationStore';
import { withLoading } from '../../../utils/flow';
import { goToMpinCreation } from '../newMpin/goToMpinCreation';

export type CodeType = 'login' | 'registration';

type Account = NonNullable<RegistrationOtpReply['data']>;

/**
 * Only 'completed' and 'aborted' end a migration; an earlier user at 'pending' still has one
 * ahead.
 */
const isMigrationPending = ({ isLegacyUser, isMigrated }: Account) =>
  isLegacyUser === true && !['completed', 'aborted'].includes(isMigrated?.vlrLegacy ?? '');

/** The answer's own message would speak of success. */
const incomplete = () => new Refused('Something went wrong. Please try again.');

async function askBackend(type: CodeType, mobileNumber: MobileNumberData, code: string): Promise<VerifiedAccount> {
  if (type === 'registration') {
    const { data } = confirmed(await AuthService.verifyRegistrationOTP(mobileNumber, code));
    // A success without a token is treated as a failure, since nothing that follows could go on
    // without it.
    if (!data?.token) throw incomplete();
    return { ...data, type: 'register' };
  }
  const { registration } = confirmed(await AuthService.verifyLoginOTP(mobileNumber, code));
  if (!registration?.token) throw incomplete();
  return { ...registration, type: 'login' };
}

/**
 * Kept for as long as the module is loaded. It starts undefined, so the first number also resets
 * both stores.
 */
let lastNumber: string | undefined;

/** What was gathered for another number before is nobody else's to see. */
function forgetFormer(number: string) {
  // The same number again keeps what was gathered, so asking for a second code does not cost the
  // user their entries.
  if (number !== lastNumber) {
    RegistrationStore.reset();
    LegacyMigrationStore.reset();
  }
  lastNumber = number;
}

/** Stores what the code has earned, and goes where the account stands. `back` leads to the number's entry. */
async function goOn(account: VerifiedAccount, mobileNumber: MobileNumberData, back: () => void) {
  const { access_token: accessToken, refresh_token: refreshToken } = account.token ?? {};
  // askBackend has only made sure of the token object; either string in it can still be missing.
  // This comes before anything is stored.
  if (!accessToken || !refreshToken) {
    toastFailure('Network Error try again later');
    return back();
  }

  // Has to come before setResultResponse, or the reset would wipe the answer just stored.
  forgetFormer(mobileNumber.number);
  // A registration counts as VERIFIED_MOBILE, and so ends at the Registration screens unless a
  // migration is pending.
  const status = account.type === 'login' ? account.status : 'VERIFIED_MOBILE';
  const tokens = { accessToken, refreshToken, mobileNumber };

  // An account without an MPIN passes this by even when it has a migration ahead. Any other
  // status, COMPLETED included, migrates first.
  if (status !== 'MPIN_NOT_SET' && isMigrationPending(account)) {
    LegacyMigrationStore.setResultResponse(account);
    // Migration and registration are not signed in yet, so their tokens are saved as temporary
    // ones; openSession is left to the statuses below.
    await AuthService.saveTempToken(tokens);
    return resetTo('LoginMain', { name: 'Legacy', params: { screen: 'Main', params: { mobileNumber } } });
  }

  switch (status) {
    case 'COMPLETED':
      await withLoading(() => AuthService.openSession(tokens));
      return resetTo('LoginQuick');
    case 'MPIN_NOT_SET':
    case 'MPIN_SET':
      await withLoading(() => AuthService.openSession(tokens));
      return goToMpinCreation(mobileNumber);
    case 'VERIFIED_MOBILE':
      await AuthService.saveTempToken(tokens);
      return resetTo('LoginMain', { name: 'Registration', params: { mobileNumber } });
    // A status not listed saves no tokens and leaves the user on the page.
    default:
      return undefined;
  }
}

/** Checks a code and gives the way on. Nothing is stored for who has left the page by then. */
export async function verifyCode(type: CodeType, mobileNumber: MobileNumberData, code: string, back: () => void) {
  const account = await askBackend(type, mobileNumber, code);
  // A throw in askBackend skips this, so the record of asked codes outlives a failed check.
  askedCodes.forget();
  return () => goOn(account, mobileNumber, back);
}
