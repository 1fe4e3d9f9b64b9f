import { showAlert } from '../../platform/alert';
import { errorText } from '../../utils/errorText';

/** Says what a request failed with. A second failure is the request's own to tell. `leave`: what the other button reads. */
export function retryAlert(failure: unknown, retry: () => unknown, leave: 'Go back' | 'Cancel' = 'Go back'): void {
  const tryAgain = async () => {
    try {
      await retry();
    } catch {}
  };
  showAlert({
    title: 'Something went wrong',
    message: errorText(failure),
    buttons: [{ text: leave, style: 'cancel' }, { text: 'Try again', onPress: tryAgain }],
  });
}
