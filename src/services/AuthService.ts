/*
 * Gathers sign-in, registration, MPIN, token and push functions into one object for callers. The
 * wrappers written here only shape a payload and name an endpoint, and the rest comes from sibling
 * modules, with the storage helpers spread in. Most wrappers go through `post`; the e-mail code
 * check and the account deletion go through `sendAuthorised`.
 */
import { openSession } from './auth/openSession';
import { attemptToAquireFCMToken, removeFCMRegistrationToken, saveFCMRegistrationToken } from './auth/pushRegistration';
import { getUpdatedTempToken, refreshTokens } from './auth/renewal';
import { createMPIN, loginWithPIN, updateMPIN } from './auth/mpin';
import { post } from './auth/request';
import { sendAuthorised } from './auth/sendAuthorised';
import { clearTokens } from './auth/signOut';
import { biometricsPreference, credentials } from './auth/storage';
import type { MobileNumberData, TokenPair } from './auth/types';

export type Reply = { success: boolean; message?: string };

/** `data` travels on to the OTP screen. */
export type OtpReply = Reply & { code?: number; data?: { retries?: number; expiresAt?: string } };

/**
 * Every field is optional, so a caller has to check for `token` before using it, even after a
 * successful reply.
 */
type Verified = {
  token?: TokenPair;
  isLegacyUser?: boolean;
  /** "completed" or "aborted": no migration is pending. */
  isMigrated?: { vlrLegacy?: string };
};

export type RegistrationOtpReply = Reply & { data?: Verified };

type RegistrationStatus = 'COMPLETED' | 'VERIFIED_MOBILE' | 'MPIN_NOT_SET' | 'MPIN_SET';

/**
 * What was verified sits under `registration` here, but under `data` in the registration reply.
 */
export type LoginOtpReply = Reply & { errorMessage?: string; registration?: Verified & { status?: RegistrationStatus } };

/**
 * The sign-in endpoints and what the phone keeps of the signed-in user.
 * Replies come back as the backend wrote them; the caller reads `success` or `code`.
 */
export const AuthService = {
  // `askForCode` picks this method, its e-mail variant and `registerPhoneNumberOTP` by name, so
  // renaming one means changing its `Sender` type too.
  requestNewOTP: (mobileNumber: MobileNumberData) => post<OtpReply>('REQUEST_NEW_OTP', { mobileNumber }),
  requestNewOTPEmail: (mobileNumber: MobileNumberData) => post<Reply>('REQUEST_NEW_OTP_EMAIL', { mobileNumber }),
  registerPhoneNumberOTP: (mobileNumber: MobileNumberData) => post<OtpReply>('REGISTER_PHONE_NUMBER', { mobileNumber }),
  verifyRegistrationOTP: (mobileNumber: MobileNumberData, otp: string) =>
    post<RegistrationOtpReply>('VERIFY_REGISTER_OTP', { mobileNumber, otp }),
  verifyLoginOTP: (mobileNumber: MobileNumberData, otp: string) =>
    post<LoginOtpReply>('VERIFY_LOGIN_OTP', { mobileNumber, otp }),
  verifyEmailOTP: (mobileNumber: MobileNumberData, otp: string) =>
    sendAuthorised<Reply>('POST', 'VERIFY_EMAIL_OTP', { mobileNumber, otp }),
  createMPIN,
  updateMPIN,
  loginWithPIN,
  forgotMPINSecurityQuestions: (mobileNumber: MobileNumberData, lastName: string, birthDate: string) =>
    post<Reply>('forgotMPINSecurityQuestions', { mobileNumber, lastName, birthDate }),
  // Takes the number without its country code, which is fixed here: '9170000000' goes out as
  // countryCode '63' with number '9170000000'.
  deleteAccount: (number: string) => sendAuthorised<Reply>('POST', 'DELETE_USER_ACCOUNT', { mobileNumber: { countryCode: '63', number } }),

  ...credentials,
  ...biometricsPreference,
  openSession,
  refreshTokens,
  getUpdatedTempToken,
  saveFCMRegistrationToken,
  attemptToAquireFCMToken,
  removeFCMRegistrationToken,
  clearTokens,
};
