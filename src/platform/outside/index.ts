import { Linking } from 'react-native';

/** What lies outside the app: pages, mails, calls, and the app's own page in the phone's settings. */
export const outside = {
  open: (url: string): Promise<void> => Linking.openURL(url).then(() => undefined),
  openSettings: (): Promise<void> => Linking.openSettings(),
};
