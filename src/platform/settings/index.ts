import Constants from 'expo-constants';

import { missingAddresses } from './missing';
import type { Settings } from './names';

const given = Constants.expoConfig?.extra?.settings as Settings;

/** The developer's machine, as the phone reaches it: the host that also serves the scripts. */
function sandboxOrigin() {
  const host = Constants.expoConfig?.hostUri?.split(':')[0] ?? 'localhost';
  return `http://${host}:${given.SANDBOX_PORT}`;
}

/** What a release can't do without: it would look for the stand-in backend on the phone itself. */
export const missing = __DEV__ ? [] : missingAddresses(given);

export const settings: Settings = given;
export { sandboxOrigin };
