import * as LocalAuthentication from 'expo-local-authentication';

type Prompt = { message: string; cancelLabel: string };
export type BiometricResult = { success: boolean; warning?: string };

export const biometrics = {
  isEnrolled: (): Promise<boolean> => LocalAuthentication.isEnrolledAsync(),
  async prompt({ message, cancelLabel }: Prompt): Promise<BiometricResult> {
    const result = await LocalAuthentication.authenticateAsync({ promptMessage: message, cancelLabel });
    return { success: result.success, warning: result.success ? undefined : result.warning };
  },
};
