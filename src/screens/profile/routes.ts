/*
 * Names the screens of the profile area with the parameters each one takes, and maps each name to
 * a loader for its component.
 */
import type { StackScreen } from '../../navigation/createStack';

/**
 * The keys are the route names and the values their parameters; `undefined` marks a screen that is
 * opened without any.
 */
export type ProfileParams = {
  Profile: undefined;
  ProfileDetails: undefined;
  UpdatePersonalInfo: undefined;
  /** Asks for the MPIN before a step that nobody else may take. */
  MpinContinue:
    | {
        /**
         * Has the same two values as the parameter of `ProfileUpdateCredential`.
         */
        type?: 'email' | 'mobile';
        headerTitle?: string;
        /** Runs once the MPIN is right. It reports its own failures; one that it raises keeps the person here. */
        onNext?: () => Promise<unknown>;
        /**
         * Limited to these two names; `Dependents` is a route from outside this map.
         */
        successNavigate?: 'ProfileUpdateCredential' | 'Dependents';
      }
    | undefined;
  /**
   * The parameters may be left out altogether, so the screen can't count on a `type`.
   */
  ProfileUpdateCredential: { type?: 'email' | 'mobile' } | undefined;
  ProfileUpdateMpin: undefined;
  Setting: undefined;
  Consent: undefined;
  /**
   * `uri` is required, while a page without a `title` is allowed.
   */
  WebView: { uri: string; title?: string };
};

/**
 * `Record` over the keys of `ProfileParams` makes the type check fail when a name has no route
 * here, or a route no name. Each `require` sits inside its function, so a screen's module is
 * loaded when `getComponent` is first called; the `typeof import` beside it is only a type.
 */
export const profileRoutes: Record<keyof ProfileParams, StackScreen> = {
  Profile: { getComponent: () => (require('./me/Me') as typeof import('./me/Me')).Me },
  ProfileDetails: { getComponent: () => (require('./details/PorfileDetails') as typeof import('./details/PorfileDetails')).PorfileDetails },
  UpdatePersonalInfo: { getComponent: () => (require('./editor/UpdateInformation') as typeof import('./editor/UpdateInformation')).UpdateInformation },
  MpinContinue: { getComponent: () => (require('./mpin/MpinContinue') as typeof import('./mpin/MpinContinue')).MpinContinue, options: { atOnce: true } },
  ProfileUpdateCredential: {
    getComponent: () => (require('./email/ProfileUpdateCredential') as typeof import('./email/ProfileUpdateCredential')).ProfileUpdateCredential,
  },
  ProfileUpdateMpin: { getComponent: () => (require('./mpin/ProfileCreateNewMpin') as typeof import('./mpin/ProfileCreateNewMpin')).ProfileCreateNewMpin },
  Setting: { getComponent: () => (require('./settings/Settings') as typeof import('./settings/Settings')).Settings },
  Consent: { getComponent: () => (require('./settings/Consent') as typeof import('./settings/Consent')).Consent },
  WebView: { getComponent: () => (require('./settings/Webview') as typeof import('./settings/Webview')).Webview },
};
