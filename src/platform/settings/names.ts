/*
 * Takes its types from the settings file itself, so a key added there is known here.
 */
import type defaults from '../../../settings.json';

export type Settings = typeof defaults;
export type SettingName = keyof Settings;
