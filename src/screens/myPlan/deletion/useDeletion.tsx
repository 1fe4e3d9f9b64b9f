import { successWhite } from '../../../assets/images/images';
import { BoxToast, showToast } from '../../../components/overlays/toast';
import { useAction } from '../../../components/useAction';
import { resetTo } from '../../../navigation/navigationRef';
import { showAlert } from '../../../platform/alert';
import { AuthService } from '../../../services/AuthService';
import { failureKind } from '../../../services/failure';
import { ReloginStore } from '../../../stores/openStores';
import { closeThen } from '../../../utils/flow';
import { deleteAccount, doubt } from './deleteAccount';

/** What a failed deletion is known to have come to. */
const words = {
  refused: { title: 'Failed to delete account' },
  'not sent': { title: 'Your account was not deleted', message: 'Please check your connection and try again.' },
  unanswered: {
    title: 'We don’t know yet whether your account is deleted',
    message: 'No answer came. Please try again when your connection is better: we will find out first.',
  },
  'still there': { title: 'Your account is still there', message: 'No answer came to your request. Please try again.' },
};

/** Deletes the account, and signs out on this phone only when the backend has done it. */
export function useDeletion() {
  return useAction(
    async () => {
      if (!(await deleteAccount())) return () => showAlert(words['still there']);
      showToast(<BoxToast message="Account deleted" icon={successWhite} />);
      // Nothing of the account may be left for the next sign-in, whichever page shows by now.
      await AuthService.clearTokens().catch(console.warn);
      await closeThen(150, () => {
        resetTo('LoginMain');
        // A page below may have asked for something meanwhile; there is no session to go on with.
        ReloginStore.close();
      });
    },
    { onFailure: (failure) => showAlert(words[doubt.number ? 'unanswered' : failureKind(failure)]) },
  );
}
