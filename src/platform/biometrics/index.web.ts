/*
 * Answers from two variables that `phone.biometrics` sets, without showing a prompt.
 */
import { phone } from '../phone.web';
import type { BiometricResult, Prompt } from './result';

type Answer = 'success' | 'user_cancel' | 'failed';

let enrolled = false;
let answer: Answer = 'success';

phone.biometrics = (state: { enrolled: boolean; answer?: Answer }) => {
  enrolled = state.enrolled;
  // An answer left out means success again, not the one set before.
  answer = state.answer ?? 'success';
};

export const biometrics = {
  isEnrolled: async (): Promise<boolean> => enrolled,
  async prompt(_prompt: Prompt): Promise<BiometricResult> {
    if (answer === 'success') return { success: true };
    // Only "failed" brings a text for the person; a cancel gives just its name.
    return { success: false, error: answer, warning: answer === 'failed' ? 'Biometrics not recognized' : undefined };
  },
};
