import { showAlert } from '../../platform/alert';
import { errorText } from '../../utils/errorText';

/** Says what a request failed with. `leave`: what the other button reads. */
export function retryAlert(failure: unknown, retry: () => unknown, leave: 'Go back' | 'Cancel' = 'Go back'): void {
  showAlert({
    title: 'Something went wrong',
    message: errorText(failure),
    buttons: [{ text: leave, style: 'cancel' }, { text: 'Try again', onPress: () => void retry() }],
  });
}
