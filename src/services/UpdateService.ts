/*
 * Checks for a downloaded app update and offers to restart into it; the two methods are
 * independent, so the caller decides when to ask.
 */
import { showAlert } from '../platform/alert';
import { updates } from '../platform/updates';

export const UpdateService = {
  // A failed check counts as no update, so callers need no error handling.
  backgroundUpdateAvailable: (): Promise<boolean> => updates.isAvailable().catch(() => false),
  /** Asks whether to restart into the update that came down. */
  applyUpdates(): void {
    showAlert({
      title: 'Update available',
      message:
        'Would you like to install now (app will automatically restart once update has been installed) or install later (manually close the app to install the update)?',
      buttons: [{ text: 'Install Later' }, { text: 'Install Now', onPress: () => updates.restart(), isForAll: true }],
    });
  },
};
