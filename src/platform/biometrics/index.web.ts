import { phone } from '../phone.web';

type Answer = 'success' | 'user_cancel' | 'failed';

let enrolled = false;
let answer: Answer = 'success';

phone.biometrics = (state: { enrolled: boolean; answer?: Answer }) => {
  enrolled = state.enrolled;
  answer = state.answer ?? 'success';
};

export const biometrics = {
  isEnrolled: async (): Promise<boolean> => enrolled,
  async prompt(_prompt: { message: string; cancelLabel: string }): Promise<{ success: boolean; warning?: string }> {
    return { success: answer === 'success', warning: answer === 'failed' ? 'Biometrics not recognized' : undefined };
  },
};
