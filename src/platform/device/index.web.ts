import Constants from 'expo-constants';

const version = () => Constants.expoConfig?.version ?? '';

// The page plays an Android phone.
export const device = {
  system: 'android' as 'android' | 'ios',
  nativeVersion: version,
  appVersion: version,
  runtimeVersion: version,
};
