import Constants from 'expo-constants';

import type { Settings } from './names';

declare global {
  interface Window {
    /** Settings that a test or a developer changes for this page alone. */
    settings?: Partial<Settings>;
  }
}

export const settings: Settings = { ...Constants.expoConfig?.extra?.settings, ...window.settings };

/** The web build serves development. */
export const missing: string[] = [];

/** A built page comes from the stand-in backend itself; the development server is a neighbour of it. */
export function sandboxOrigin() {
  if (process.env.NODE_ENV === 'production') return window.location.origin;
  return `${window.location.protocol}//${window.location.hostname}:${settings.SANDBOX_PORT}`;
}
