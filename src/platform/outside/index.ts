import { Linking } from 'react-native';

/** What lies outside the app: pages, mails, calls, and the app's own page in the phone's settings. */
export const outside = {
  /** Whether the phone had something that opens the address. */
  open: (url: string): Promise<boolean> =>
    Linking.openURL(url).then(
      () => true,
      () => false,
    ),
  openSettings: (): Promise<void> => Linking.openSettings(),
};
