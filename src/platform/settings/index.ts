import Constants from 'expo-constants';

import type { Settings } from './names';

const given = Constants.expoConfig?.extra?.settings as Settings;

/** The developer's machine, as the phone reaches it: the host that also serves the scripts. */
function sandboxOrigin() {
  const host = Constants.expoConfig?.hostUri?.split(':')[0] ?? 'localhost';
  return `http://${host}:${given.SANDBOX_PORT}`;
}

export const settings: Settings = given;
export { sandboxOrigin };
