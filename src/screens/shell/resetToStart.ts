import { resetTo } from '../../navigation/navigationRef';
import { AuthService } from '../../services/AuthService';

/** Back to where a start of the app leads: the MPIN pad of a known user, or the whole start-up sequence. */
export async function resetToStart(): Promise<void> {
  resetTo((await AuthService.getRefreshToken()) ? 'LoginQuick' : 'Splash');
}
