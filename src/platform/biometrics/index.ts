import * as LocalAuthentication from 'expo-local-authentication';

import type { BiometricResult, Prompt } from './result';

export const biometrics = {
  isEnrolled: (): Promise<boolean> => LocalAuthentication.isEnrolledAsync(),
  async prompt({ message, cancelLabel }: Prompt): Promise<BiometricResult> {
    return LocalAuthentication.authenticateAsync({ promptMessage: message, cancelLabel });
  },
};
