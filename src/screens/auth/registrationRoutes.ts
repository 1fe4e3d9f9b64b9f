/*
 * Lists the registration, e-mail code and beta screens with their parameters and loads each module
 * on demand. `RegistrationParams` names the routes, and the table has to cover exactly those
 * names.
 */
import type { StackScreen } from '../../navigation/createStack';
import type { MobileNumberData } from '../../services/auth/types';

/**
 * `undefined` marks a route that takes no parameters.
 */
export type RegistrationParams = {
  /** `active`: the step shown first. */
  Registration: { mobileNumber: MobileNumberData; active?: number };
  EmailVerifyOTP: { mobileNumber: MobileNumberData; email?: string };
  /**
   * Takes the same parameters as `EmailVerifyOTP` and comes from the same module, but is
   * registered with `undisturbed` instead of `signIn`.
   */
  CheckoutEmailVerification: { mobileNumber: MobileNumberData; email?: string };
  WeAreOpenBeta: undefined;
  WeMissYouBeta: undefined;
  JoinTheWaitList: undefined;
  EnterYourMobileNumber: undefined;
  EnterYourEmailAddress: undefined;
  WaitListSuccess: undefined;
  UnderMaintenance: undefined;
};

/**
 * The `require` runs at the call, and later calls get the cached module. The `typeof import` is
 * only a type and loads nothing.
 */
const emailCode = () => require('./emailVerification/EmailVerifyOTP') as typeof import('./emailVerification/EmailVerifyOTP');
const notices = () => require('./beta/Notices') as typeof import('./beta/Notices');
const waitlist = () => require('./beta/WaitList') as typeof import('./beta/WaitList');

/**
 * The Record type turns a forgotten or misspelt route into a type error. Route and component names
 * may differ, as with `WeMissYouBeta` and `WeMissYouInBeta`, so renaming one doesn't rename the
 * other.
 */
export const registrationRoutes: Record<keyof RegistrationParams, StackScreen> = {
  Registration: { getComponent: () => (require('./registration/Registration') as typeof import('./registration/Registration')).Registration, options: { signIn: true } },
  EmailVerifyOTP: { getComponent: () => emailCode().EmailVerifyOTP, options: { signIn: true } },
  CheckoutEmailVerification: { getComponent: () => emailCode().CheckoutEmailVerification, options: { undisturbed: true } },
  WeAreOpenBeta: { getComponent: () => notices().WeAreOpenBeta },
  WeMissYouBeta: { getComponent: () => notices().WeMissYouInBeta },
  JoinTheWaitList: { getComponent: () => waitlist().JoinTheWaitList },
  EnterYourMobileNumber: { getComponent: () => waitlist().EnterYourMobileNumber },
  EnterYourEmailAddress: { getComponent: () => waitlist().EnterYourEmailAddress },
  WaitListSuccess: { getComponent: () => waitlist().WaitListSuccess },
  // The same notice as while the backend is away.
  UnderMaintenance: { getComponent: () => (require('../shell/Maintenance') as typeof import('../shell/Maintenance')).Maintenance },
};
