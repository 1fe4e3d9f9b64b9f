import { openSession } from './auth/openSession';
import { attemptToAquireFCMToken, removeFCMRegistrationToken, saveFCMRegistrationToken } from './auth/pushRegistration';
import { getUpdatedTempToken, refreshTokens } from './auth/renewal';
import { post, sendAuthorised } from './auth/request';
import { clearTokens } from './auth/signOut';
import { biometricsPreference, credentials } from './auth/storage';
import type { MobileNumberData, TokenPair } from './auth/types';

export type Reply = { success: boolean; message?: string };

/** `data` travels on to the OTP screen. */
export type OtpReply = Reply & { code?: number; data?: { retries?: number; expiresAt?: string } };

type Verified = {
  token?: TokenPair;
  isLegacyUser?: boolean;
  /** "completed" or "aborted": no migration is pending. */
  isMigrated?: { vlrLegacy?: string };
};

export type RegistrationOtpReply = Reply & { data?: Verified };

type RegistrationStatus = 'COMPLETED' | 'VERIFIED_MOBILE' | 'MPIN_NOT_SET' | 'MPIN_SET';

export type LoginOtpReply = Reply & { errorMessage?: string; registration?: Verified & { status?: RegistrationStatus } };

export type MpinReply = Reply & {
  errorMessage?: string;
  loginErrorCode?: 'NOT_REGISTERED' | 'PIN_EXPIRED' | 'TEMPORARY_LOCKED' | 'INCORRECT';
  retries?: number;
  data?: { unBlockAt?: string };
};

/**
 * The sign-in endpoints and what the phone keeps of the signed-in user.
 * Replies come back as the backend wrote them; the caller reads `success` or `code`.
 */
export const AuthService = {
  requestNewOTP: (mobileNumber: MobileNumberData) => post<OtpReply>('REQUEST_NEW_OTP', { mobileNumber }),
  requestNewOTPEmail: (mobileNumber: MobileNumberData) => post<Reply>('REQUEST_NEW_OTP_EMAIL', { mobileNumber }),
  registerPhoneNumberOTP: (mobileNumber: MobileNumberData) => post<OtpReply>('REGISTER_PHONE_NUMBER', { mobileNumber }),
  verifyRegistrationOTP: (mobileNumber: MobileNumberData, otp: string) =>
    post<RegistrationOtpReply>('VERIFY_REGISTER_OTP', { mobileNumber, otp }),
  verifyLoginOTP: (mobileNumber: MobileNumberData, otp: string) =>
    post<LoginOtpReply>('VERIFY_LOGIN_OTP', { mobileNumber, otp }),
  verifyEmailOTP: (mobileNumber: MobileNumberData, otp: string) =>
    sendAuthorised<Reply>('POST', 'VERIFY_EMAIL_OTP', { mobileNumber, otp }),
  createMPIN: (mobileNumber: MobileNumberData, pin: string) =>
    sendAuthorised<Reply>('POST', 'CREATE_LOGIN_MPIN', { mobileNumber, pin }),
  updateMPIN: (mobileNumber: MobileNumberData, pin: string) =>
    sendAuthorised<Reply>('PUT', 'CREATE_LOGIN_MPIN', { mobileNumber, pin }),
  loginWithPIN: (mobileNumber: MobileNumberData, pin: string) => post<MpinReply>('MOBILE_NUMBER_LOGIN', { mobileNumber, pin }),
  forgotMPINSecurityQuestions: (mobileNumber: MobileNumberData, lastName: string, birthDate: string) =>
    post<Reply>('forgotMPINSecurityQuestions', { mobileNumber, lastName, birthDate }),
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
