import { secureStorage } from '../../platform/secureStorage';
import { storage } from '../../platform/storage';
import { supportChat } from '../../platform/supportChat';
import { emptyUserStores } from '../../stores/userStore';
import { client } from '../client';
import { removeFCMRegistrationToken } from './pushRegistration';
import { biometricsPreference } from './storage';
import { BioMetricStatusEnum } from './types';

type Step = () => unknown;

const endings: Step[] = [];

/** For services that hold a connection or an identity of the signed-in user: runs at each sign-out. */
export function onSignOut(step: Step): void {
  endings.push(step);
}

/**
 * Signs the user out. The mobile number stays. A step that fails doesn't keep the others from running:
 * half a sign-out would leave a session open; its error is raised at the end.
 */
export async function clearTokens(): Promise<void> {
  const steps: Step[] = [
    removeFCMRegistrationToken,
    () => secureStorage.remove('access_token'),
    () => secureStorage.remove('refresh_token'),
    () => storage.remove('userId'),
    () => storage.remove('dontShowTaviTip'),
    () => storage.remove('Authentication90Days'),
    emptyUserStores,
    () => biometricsPreference.setBiometricsEnabled(BioMetricStatusEnum.NOT_SET),
    () => supportChat.resetUser(),
    ...endings,
    () => storage.remove('apnsToken'),
    () => storage.remove('fcmToken'),
    () => client.clearStore(),
  ];
  const failures: unknown[] = [];
  for (const step of steps) {
    try {
      await step();
    } catch (error) {
      failures.push(error);
    }
  }
  if (failures.length > 0) throw failures[0];
}
