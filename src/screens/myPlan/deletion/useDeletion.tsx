import { useRef } from 'react';

import { successWhite } from '../../../assets/images/images';
import { BoxToast, showToast } from '../../../components/overlays/toast';
import { useAction } from '../../../components/useAction';
import { resetTo } from '../../../navigation/navigationRef';
import { showAlert } from '../../../platform/alert';
import { AuthService } from '../../../services/AuthService';
import { client } from '../../../services/client';
import { confirmed, failureKind, NotSent } from '../../../services/failure';
import { closeThen } from '../../../utils/flow';
import { PROFILE_NUMBER } from '../graphql/profileNumber';

/** What a failed deletion is known to have come to. */
const words = {
  refused: { title: 'Failed to delete account' },
  'not sent': { title: 'Your account was not deleted', message: 'Please check your connection and try again.' },
  unanswered: {
    title: 'We don’t know yet whether your account is deleted',
    message: 'No answer came. Please try again in a moment. If you can’t sign in any more, it is deleted.',
  },
};

/** Nothing is deleted before it is sure whose account that is. */
async function ownNumber(): Promise<string> {
  const answer = await client.query({ query: PROFILE_NUMBER }).catch(() => undefined);
  const number = answer?.data?.fetchUserDataV2?.mobileNumber?.number;
  if (!number) throw new NotSent();
  return number;
}

/** Deletes the account, and signs out on this phone only when the backend has done it. */
export function useDeletion() {
  const inDoubt = useRef(false);
  return useAction(
    async () => {
      confirmed(await AuthService.deleteAccount(await ownNumber()));
      showToast(<BoxToast message="Account deleted" icon={successWhite} />);
      // Nothing of the account may be left for the next sign-in, whichever page shows by now.
      await AuthService.clearTokens().catch(console.warn);
      await closeThen(150, () => resetTo('LoginMain'));
    },
    {
      onFailure(failure) {
        const kind = failureKind(failure);
        inDoubt.current ||= kind === 'unanswered';
        // An account that is gone is refused as well.
        showAlert(words[inDoubt.current && kind === 'refused' ? 'unanswered' : kind]);
      },
    },
  );
}
