/*
 * Wraps the submission in an action with a busy state and decides what follows. Success empties
 * the store, then opens the modal or leads to sign-in; failure keeps the input for another try.
 */
import { closeToasts, showToast, toastError } from '../../../components/overlays/toast';
import { useAction } from '../../../components/useAction';
import { resetTo } from '../../../navigation/navigationRef';
import { AuthService } from '../../../services/AuthService';
import type { MobileNumberData } from '../../../services/auth/types';
import { RegistrationStore } from '../../../stores/RegistrationStore';
import { submitRegistration } from './submitRegistration';

/** Makes the account. */
export function useSubmission(mobileNumber: MobileNumberData, onRegistered: () => void) {
  async function onFailure(failure: unknown) {
    toastError(failure);
    // A failure to clear is swallowed, as the person has already been told the actual error.
    await AuthService.clearTokens({ toTryAgain: true }).catch(() => undefined);
  }

  return useAction(
    async () => {
      closeToasts();
      const isSignedIn = await submitRegistration(mobileNumber);
      // Handed back to `useAction` rather than run here. It exists only after a successful
      // submission, so a failed one never resets the store.
      return async () => {
        RegistrationStore.reset();
        if (isSignedIn) return onRegistered();
        // The account is there: sending it again could only fail.
        await AuthService.clearTokens().catch(() => undefined);
        showToast('You are now registered. Please sign in with your mobile number.');
        resetTo('LoginMain');
      };
    },
    { saves: true, onFailure },
  );
}
