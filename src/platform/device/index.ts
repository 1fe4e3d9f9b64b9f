import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as Updates from 'expo-updates';
import { Platform } from 'react-native';

export const device = {
  system: Platform.OS === 'ios' ? ('ios' as const) : ('android' as const),
  /** The version that the store installed, whatever script runs on it. */
  nativeVersion: () => Application.nativeApplicationVersion ?? '',
  /** The version of the running script's build configuration. */
  appVersion: () => Constants.expoConfig?.version ?? '',
  runtimeVersion: () => Updates.runtimeVersion ?? '',
};
