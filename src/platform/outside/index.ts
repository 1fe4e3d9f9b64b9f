import { Linking } from 'react-native';

import { isSecondTap } from './secondTap';

/** What lies outside the app: pages, mails, calls, and the app's own page in the phone's settings. */
export const outside = {
  /** Whether the phone had something that opens the address. */
  async open(url: string): Promise<boolean> {
    if (isSecondTap(url)) return true;
    return Linking.openURL(url).then(
      () => true,
      () => false,
    );
  },
  openSettings: (): Promise<void> => Linking.openSettings(),
};
