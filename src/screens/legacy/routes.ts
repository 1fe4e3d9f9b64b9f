import type { NavigatorScreenParams } from '@react-navigation/native';

import type { StackScreen } from '../../navigation/createStack';
import type { MobileNumberData } from '../../services/auth/types';

/** The routes inside "Legacy", reached by `navigate('Legacy', { screen, params })`. */
export type LegacyScreens = {
  Main: { mobileNumber: MobileNumberData };
  UserMigration: undefined;
  UpdateUserInfo: undefined;
  /** `isUpdateMpin`: the account has an MPIN that this one replaces. `onSuccess` runs in place of entering the app. */
  UpdateUserMPIN: { isUpdateMpin?: boolean; onSuccess?: () => void } | undefined;
  SuccessMigration: object | undefined;
  SecurityQuestionBirthdate: undefined;
  SecurityQuestionLastname: object | undefined;
  AccountVerification: undefined;
  AccountNotFound: undefined;
  FailedUserLegacyAccount: undefined;
  AccountFailedMigration: undefined;
};

export type LegacyParams = { Legacy: NavigatorScreenParams<LegacyScreens> };

export const legacyRoutes: Record<keyof LegacyParams, StackScreen> = {
  Legacy: { getComponent: () => (require('./LegacyStackNavigator') as typeof import('./LegacyStackNavigator')).LegacyStackNavigator },
};

const notBuilt: StackScreen = {
  getComponent: () => (require('../shell/NotAvailableYet') as typeof import('../shell/NotAvailableYet')).NotAvailableYet,
};

/** "Main" comes first: the stack opens there unless it is told otherwise. */
export const legacyScreens: Record<keyof LegacyScreens, StackScreen> = {
  Main: { getComponent: () => (require('./Legacy') as typeof import('./Legacy')).Legacy },
  UserMigration: notBuilt,
  UpdateUserInfo: notBuilt,
  UpdateUserMPIN: { getComponent: () => (require('./UpdateUserMPIN') as typeof import('./UpdateUserMPIN')).UpdateUserMPIN },
  SuccessMigration: notBuilt,
  SecurityQuestionBirthdate: notBuilt,
  SecurityQuestionLastname: notBuilt,
  AccountVerification: notBuilt,
  AccountNotFound: notBuilt,
  FailedUserLegacyAccount: notBuilt,
  AccountFailedMigration: notBuilt,
};
