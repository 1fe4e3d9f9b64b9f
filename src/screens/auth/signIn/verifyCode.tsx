/*
 * Checks a typed code with the backend, stores the tokens it brings and returns the navigation
 * that fits the account. By the time the function comes back everything is saved, and the caller
 * has only to run it. A pending migration is looked at first, then the account's status. A refused
 * code throws before anything is stored.
 */
import { linkResultFailed } from '../../../assets/images/images';
import { BoxToast, showToast } from '../../../components/overlays/toast';
import { resetTo } from '../../../navigation/navigationRef';
import { AuthService, type RegistrationOtpReply } from '../../../services/AuthService';
import type { MobileNumberData, TempToken } from '../../../services/auth/types';
import { LegacyMigrationStore, type VerifiedAccount } from '../../../stores/LegacyMigrationStore';
import { RegistrationStore } from '../../../stores/RegistrationStore';
import { goToMpinCreation } from '../newMpin/goToMpinCreation';

export type CodeType = 'login' | 'registration';

type Account = NonNullable<RegistrationOtpReply['data']>;

/**
 * The strict comparison makes a missing isLegacyUser count as no, so ordinary accounts never come
 * to the migration.
 */
const isMigrationPending = ({ isLegacyUser, isMigrated }: Account) =>
  isLegacyUser === true && !['completed', 'aborted'].includes(isMigrated?.vlrLegacy ?? '');

/** The answer's own message would speak of success. */
const incomplete = () => new Error('Something went wrong. Please try again.');

async function askBackend(type: CodeType, mobileNumber: MobileNumberData, code: string): Promise<VerifiedAccount> {
  if (type === 'registration') {
    const { success, message, data } = await AuthService.verifyRegistrationOTP(mobileNumber, code);
    // The backend reports a refusal in the answer's fields; throwing turns it into an error, with
    // its message for the caller to show.
    if (!success) throw new Error(message);
    if (!data?.token) throw incomplete();
    return { ...data, type: 'register' };
  }
  const { success, message, registration } = await AuthService.verifyLoginOTP(mobileNumber, code);
  if (!success) throw new Error(message);
  if (!registration?.token) throw incomplete();
  return { ...registration, type: 'login' };
}

/** What was entered for another number before is nobody else's to see. */
async function keepForRegistration(tokens: Required<TempToken>) {
  // The number saved with the last temporary tokens tells whose entries RegistrationStore holds.
  // It has to be read before saveTempToken below replaces it.
  const { mobileNumber: former } = await AuthService.getTempToken();
  // Entries stay when 9175550101 comes back as 9175550101. Another number, or none saved before,
  // empties the store.
  if (former?.number !== tokens.mobileNumber.number) RegistrationStore.reset();
  await AuthService.saveTempToken(tokens);
}

/** Checks a code, stores what the answer grants, and gives the way on. `back` leads to the number's entry. */
export async function verifyCode(type: CodeType, mobileNumber: MobileNumberData, code: string, back: () => void) {
  const account = await askBackend(type, mobileNumber, code);
  const { access_token: accessToken, refresh_token: refreshToken } = account.token ?? {};
  // Both tokens are needed for a session. askBackend has checked the object around them, not the
  // two strings.
  if (!accessToken || !refreshToken) {
    showToast(<BoxToast message="Network Error try again later" icon={linkResultFailed} />, { closeOthers: true });
    // Handed back uncalled like every other way on, so the caller treats this outcome no
    // differently.
    return back;
  }

  // Only a login answer brings a status to go by; a registration has just proved its number.
  const status = account.type === 'login' ? account.status : 'VERIFIED_MOBILE';
  const tokens = { accessToken, refreshToken, mobileNumber };

  // Comes before the switch because a COMPLETED account may still have an earlier one to move.
  // MPIN_NOT_SET is let through to the creation of its MPIN.
  if (status !== 'MPIN_NOT_SET' && isMigrationPending(account)) {
    LegacyMigrationStore.setResultResponse(account);
    await keepForRegistration(tokens);
    return () => resetTo('LoginMain', { name: 'Legacy', params: { screen: 'Main', params: { mobileNumber } } });
  }

  switch (status) {
    case 'COMPLETED':
      await AuthService.openSession(tokens);
      return () => resetTo('LoginQuick');
    // Both states open the session first and then go to the creation of an MPIN.
    case 'MPIN_NOT_SET':
    case 'MPIN_SET':
      await AuthService.openSession(tokens);
      return () => goToMpinCreation(mobileNumber);
    case 'VERIFIED_MOBILE':
      // Registration is not finished, so the tokens are kept as temporary ones and no session is
      // opened.
      await keepForRegistration(tokens);
      return () => resetTo('LoginMain', { name: 'Registration', params: { mobileNumber } });
    default:
      return undefined;
  }
}
