/*
 * Declares the sign-in, quick sign-in and forgotten-MPIN routes with what each must be given, and
 * maps them to their screens. Several flows travel in the parameters: callbacks say where a screen
 * leads, and values are passed on from step to step. Screens are loaded when their `getComponent`
 * is called, not when this table is.
 */
import type { StackScreen } from '../../navigation/createStack';
import type { LoginOtpReply } from '../../services/AuthService';
import type { MobileNumberData } from '../../services/auth/types';

/** Who asks the security questions says where they lead. */
type Questions = {
  /** Label and action of the failure page's lower button. */
  bottomTitle?: string;
  /**
   * Optional like `onSuccess`, so the question screens have to cope with a caller that gives
   * neither.
   */
  onFailedBack?: () => void;
  onSuccess?: () => void;
};

/**
 * A change here affects every `navigate` call to the route as well as the screen that reads it.
 */
export type AuthParams = {
  OverView: undefined;
  LoginMain: undefined;
  LoginMobileNumber: undefined;
  /**
   * Only `type` and `mobileNumber` are sure to be there; the state of the code request may be
   * absent.
   */
  LoginOtp: { type: 'login' | 'registration'; mobileNumber: MobileNumberData; retries?: number; expiresAt?: string; askedAt?: number };
  LoginQuick: undefined;
  /**
   * A function can't be serialised, so this route can't be restored from saved navigation state
   * with its callback intact.
   */
  MPINRequest: { onPinSuccess: () => void };
  LoginForgotMPINOTP: {
    type: 'sms' | 'email';
    mobileNumber: MobileNumberData;
    askedAt?: number;
    emailVerified?: boolean;
    email?: string;
    /** Takes the answer to the code in place of the security questions. */
    onSuccess?: (answer: LoginOtpReply) => void;
  };
  /**
   * May be opened with no parameters at all, so they have to be checked before a field is read.
   * The last-name route differs: it can't be opened without `birthDate`.
   */
  BirthdayForgotMpinSecurityQuestions: Questions | undefined;
  /** `birthDate`: a calendar day at 00:00 UTC. */
  LastNameForgotMpinSecurityQuestions: Questions & { birthDate: string };
  LoginNewMPIN: undefined;
  /**
   * The new pin travels as a parameter, unlike in registration, where it waits in the store.
   */
  LoginConfirmNewMPIN: { pin: string };
  LoginMPINUpdated: undefined;
};

/**
 * Each `require` path is a literal, because the bundler has to find it without running the code.
 * `signIn` and `atOnce` are separate options: `LoginQuick` has both, `MPINRequest` only `atOnce`.
 */
export const authRoutes: Record<keyof AuthParams, StackScreen> = {
  OverView: { getComponent: () => (require('./signIn/OverView') as typeof import('./signIn/OverView')).OverView },
  LoginMain: { getComponent: () => (require('./signIn/LoginMain') as typeof import('./signIn/LoginMain')).LoginMain, options: { signIn: true } },
  LoginMobileNumber: { getComponent: () => (require('./signIn/LoginMobileNumber') as typeof import('./signIn/LoginMobileNumber')).LoginMobileNumber, options: { signIn: true } },
  LoginOtp: { getComponent: () => (require('./signIn/LoginOtp') as typeof import('./signIn/LoginOtp')).LoginOtp, options: { signIn: true } },
  LoginQuick: { getComponent: () => (require('./quick/LoginQuick') as typeof import('./quick/LoginQuick')).LoginQuick, options: { signIn: true, atOnce: true } },
  MPINRequest: { getComponent: () => (require('./quick/MPINRequest') as typeof import('./quick/MPINRequest')).MPINRequest, options: { atOnce: true } },
  LoginForgotMPINOTP: { getComponent: () => (require('./forgot/ForgotMPINOTP') as typeof import('./forgot/ForgotMPINOTP')).ForgotMPINOTP, options: { signIn: true } },
  BirthdayForgotMpinSecurityQuestions: {
    getComponent: () => (require('./forgot/BirthdayQuestion') as typeof import('./forgot/BirthdayQuestion')).BirthdayForgotMpinSecurityQuestions,
  },
  LastNameForgotMpinSecurityQuestions: {
    getComponent: () => (require('./forgot/LastNameQuestion') as typeof import('./forgot/LastNameQuestion')).LastNameForgotMpinSecurityQuestions,
  },
  LoginNewMPIN: { getComponent: () => (require('./newMpin/NewMPIN') as typeof import('./newMpin/NewMPIN')).NewMPIN, options: { signIn: true } },
  LoginConfirmNewMPIN: { getComponent: () => (require('./newMpin/ConfirmNewMPIN') as typeof import('./newMpin/ConfirmNewMPIN')).ConfirmNewMPIN, options: { signIn: true } },
  LoginMPINUpdated: { getComponent: () => (require('./newMpin/MPINUpdated') as typeof import('./newMpin/MPINUpdated')).MPINUpdated, options: { signIn: true } },
};
