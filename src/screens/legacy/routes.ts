/*
 * Describes the legacy flow on two levels: one outer route, "Legacy", and the screens inside it.
 * Each level has a type for the parameters and a table that finds the component. The tables are
 * records over the keys of those types, so a screen added to a type without a loader fails to
 * compile. Each `require` runs inside `getComponent`, which puts off loading a screen's module
 * until it is asked for; the `typeof import` casts add types only.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';

import type { StackScreen } from '../../navigation/createStack';
import type { MobileNumberData } from '../../services/auth/types';

/** The routes inside "Legacy", reached by `navigate('Legacy', { screen, params })`. */
export type LegacyScreens = {
  /**
   * The number is required here, unlike the parameters of most other screens.
   */
  Main: { mobileNumber: MobileNumberData };
  UserMigration: undefined;
  UpdateUserInfo: undefined;
  /** `isUpdateMpin`: the account has an MPIN that this one replaces. `onSuccess` runs in place of entering the app. */
  UpdateUserMPIN: { isUpdateMpin?: boolean; onSuccess?: () => void } | undefined;
  /** `isUpdating`: the number had an account here before. */
  SuccessMigration: { isUpdating?: boolean } | undefined;
  /**
   * May be left out: `SecurityQuestion` sends the address along, `NotFound` comes without it.
   */
  SecurityQuestionBirthdate: { email: string } | undefined;
  /** The first answer: a day at 00:00 UTC. */
  SecurityQuestionLastname: { birthDate: string };
  /**
   * Opens `SecurityQuestion`, the page that asks for an e-mail address.
   */
  AccountVerification: undefined;
  AccountNotFound: undefined;
  FailedUserLegacyAccount: undefined;
  /**
   * `reason` is shown as the notice on the page; without parameters there is none.
   */
  AccountFailedMigration: { reason: string } | undefined;
};

/**
 * Ties `screen` to its own `params`, so that a call naming 'SecurityQuestionLastname' without a
 * `birthDate` doesn't compile.
 */
export type LegacyParams = { Legacy: NavigatorScreenParams<LegacyScreens> };

export const legacyRoutes: Record<keyof LegacyParams, StackScreen> = {
  Legacy: { getComponent: () => (require('./LegacyStackNavigator') as typeof import('./LegacyStackNavigator')).LegacyStackNavigator },
};

/** "Main" comes first: the stack opens there unless it is told otherwise. */
export const legacyScreens: Record<keyof LegacyScreens, StackScreen> = {
  Main: { getComponent: () => (require('./Legacy') as typeof import('./Legacy')).Legacy },
  UserMigration: { getComponent: () => (require('./summary/MigrationScreen') as typeof import('./summary/MigrationScreen')).MigrationScreen },
  UpdateUserInfo: { getComponent: () => (require('./summary/UpdateUserInfo') as typeof import('./summary/UpdateUserInfo')).UpdateUserInfo },
  UpdateUserMPIN: { getComponent: () => (require('./UpdateUserMPIN') as typeof import('./UpdateUserMPIN')).UpdateUserMPIN },
  SuccessMigration: {
    // Navigation goes by the key, 'SuccessMigration', not by the component's name; renaming the
    // key means changing each call that uses it.
    getComponent: () => (require('./results/AccountSuccessFullyMigrated') as typeof import('./results/AccountSuccessFullyMigrated')).AccountSuccessFullyMigrated,
  },
  SecurityQuestionBirthdate: { getComponent: () => (require('./questions/Birthdate') as typeof import('./questions/Birthdate')).Birthdate },
  SecurityQuestionLastname: { getComponent: () => (require('./questions/Lastname') as typeof import('./questions/Lastname')).Lastname },
  AccountVerification: { getComponent: () => (require('./results/SecurityQuestion') as typeof import('./results/SecurityQuestion')).SecurityQuestion },
  AccountNotFound: { getComponent: () => (require('./results/NotFound') as typeof import('./results/NotFound')).NotFound },
  FailedUserLegacyAccount: {
    getComponent: () => (require('./giveUp/FailedUserLegacyAccount') as typeof import('./giveUp/FailedUserLegacyAccount')).FailedUserLegacyAccount,
  },
  AccountFailedMigration: {
    getComponent: () => (require('./results/AccountFailedMigration') as typeof import('./results/AccountFailedMigration')).AccountFailedMigration,
  },
};
