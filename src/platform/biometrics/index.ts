import * as LocalAuthentication from 'expo-local-authentication';

import { device } from '../device';
import type { BiometricResult, Prompt } from './result';

export const biometrics = {
  isEnrolled: (): Promise<boolean> => LocalAuthentication.isEnrolledAsync(),
  async prompt({ message, cancelLabel }: Prompt): Promise<BiometricResult> {
    // Android's prompt has room for one other way in: the phone's own code would take the place of the label.
    return LocalAuthentication.authenticateAsync({ promptMessage: message, cancelLabel, disableDeviceFallback: device.system === 'android' });
  },
};
