import type { ReactNode } from 'react';

import type { StackScreen } from '../../navigation/createStack';

export type ShellParams = {
  Splash: undefined;
  Maintenance: undefined;
  BetaClose: undefined;
  AppversionUpdate: undefined;
  BiometricsEnabled: undefined;
  Modal: { content: ReactNode };
  TransparentModal: { content: ReactNode; bgColor?: string };
  /** Shared widgets and pictures in their states; development builds only. */
  Kit: undefined;
};

/** "Splash" comes first: it is where the stack starts. */
export const shellRoutes: Record<keyof ShellParams, StackScreen> = {
  Splash: { getComponent: () => (require('./Splash') as typeof import('./Splash')).Splash },
};
