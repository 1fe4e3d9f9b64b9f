import type { StackScreen } from '../../navigation/createStack';

export type GalleryParams = {
  /** Every shared widget and picture in its states. */
  Kit: undefined;
  /** The sections of the doctors' area that other areas show. */
  DoctorsKit: undefined;
  /** Pays any amount by every method. */
  PaymentsKit: { order?: string } | undefined;
  /** The ways to support, the concierge and the coordinators. */
  SupportKit: undefined;
};

/** Pages for developers: an app that a store delivers does without them. */
export const galleryRoutes =
  __DEV__ || process.env.EXPO_OS === 'web'
    ? ({
        Kit: { getComponent: () => (require('./Kit') as typeof import('./Kit')).Kit },
        DoctorsKit: { getComponent: () => (require('./DoctorsKit') as typeof import('./DoctorsKit')).DoctorsKit },
        PaymentsKit: { getComponent: () => (require('./PaymentsKit') as typeof import('./PaymentsKit')).PaymentsKit, options: { undisturbed: true } },
        SupportKit: { getComponent: () => (require('./SupportKit') as typeof import('./SupportKit')).SupportKit },
      } satisfies Record<keyof GalleryParams, StackScreen>)
    : undefined;
