import { sandboxOrigin, settings } from '../platform/settings';
import type { SettingName } from '../platform/settings/names';

export { settings };

/** The address that a setting names; a bare path belongs to the stand-in backend. */
export function address(name: SettingName): string {
  const value = settings[name];
  return value.startsWith('/') ? sandboxOrigin() + value : value;
}

export function socketAddress(name: SettingName): string {
  return address(name).replace(/^http/, 'ws');
}
