import { resetTo } from './navigationRef';
import { showAlert } from '../platform/alert';
import { AuthService } from '../services/AuthService';
import { closeThen } from '../utils/flow';

/** Ends the session on this phone, whatever a service at the end of it says. Gives the way on, for after the dialog that asked. */
export async function leaveAccount(): Promise<() => void | Promise<void>> {
  await AuthService.clearTokens().catch(console.warn);
  if (await AuthService.hasTokens()) return () => showAlert({ title: 'You could not be logged out', message: 'Please try again.' });
  return () => closeThen(150, () => resetTo('LoginMain'));
}
