/*
 * Ties each shell route to its params and to the component that draws it. ShellParams says what a
 * caller must pass, and shellRoutes, keyed by the same names, says how the stack gets the screen
 * and with which options. The require sits inside getComponent, so this table loads no screen
 * module until a route is asked for.
 */
import type { ReactNode } from 'react';

import type { Piece } from '../../components/piece';
import type { StackScreen } from '../../navigation/createStack';
import type { Photo } from '../../platform/camera/preview';

/**
 * A route added here without an entry in shellRoutes fails to compile. Undefined marks a route
 * that takes no params.
 */
export type ShellParams = {
  Splash: undefined;
  Locked: undefined;
  Maintenance: undefined;
  BetaClose: undefined;
  AppversionUpdate: undefined;
  BiometricsEnabled: undefined;
  /**
   * React nodes, like the callback of ImageCamera, can't be serialized, so such a route can't be
   * rebuilt from a link or a saved navigation state.
   */
  Modal: { content: ReactNode };
  TransparentModal: { content: ReactNode; bgColor?: string };
  WelcomeVeloraMd: undefined;
  Concierge: undefined;
  Presentation: undefined;
  SubscriptionTransactionSnapshot: { Content: Piece };
  ImageCamera: { setImageData: (photo: Photo) => void; lens?: 'front' | 'back' };
};

/**
 * Shared by two routes. The module system caches what require returns, so a second call doesn't
 * evaluate the module again.
 */
const placeholders = () => require('./Placeholders') as typeof import('./Placeholders');
/**
 * Serves three routes, one of them under another name: SubscriptionTransactionSnapshot is drawn by
 * SubscriptionSnapshots.
 */
const modals = () => require('./ModalRoutes') as typeof import('./ModalRoutes');

/** "Splash" comes first: it is where the stack starts. */
export const shellRoutes: Record<keyof ShellParams, StackScreen> = {
  Splash: { getComponent: () => (require('./Splash') as typeof import('./Splash')).Splash, options: { signIn: true } },
  Locked: { getComponent: () => (require('../../components/layout/Cover') as typeof import('../../components/layout/Cover')).Cover, options: { undisturbed: true } },
  Maintenance: { getComponent: () => (require('./Maintenance') as typeof import('./Maintenance')).Maintenance },
  BetaClose: { getComponent: () => (require('./BetaClose') as typeof import('./BetaClose')).BetaClose },
  AppversionUpdate: { getComponent: () => (require('./AppVersionUpdate') as typeof import('./AppVersionUpdate')).AppVersionUpdate },
  BiometricsEnabled: { getComponent: () => (require('./BiometricsEnabled') as typeof import('./BiometricsEnabled')).BiometricsEnabled },
  Modal: { getComponent: () => modals().Modal, options: { presentation: 'modal' } },
  TransparentModal: { getComponent: () => modals().TransparentModal, options: { presentation: 'transparentModal', animation: 'fade' } },
  WelcomeVeloraMd: { getComponent: () => (require('./WelcomeVeloraMd') as typeof import('./WelcomeVeloraMd')).WelcomeVeloraMd },
  Concierge: { getComponent: () => placeholders().Concierge },
  Presentation: { getComponent: () => placeholders().Presentation },
  SubscriptionTransactionSnapshot: { getComponent: () => modals().SubscriptionSnapshots },
  ImageCamera: { getComponent: () => (require('./ImageCamera') as typeof import('./ImageCamera')).ImageCamera },
};
