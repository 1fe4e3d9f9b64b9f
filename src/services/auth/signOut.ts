import { secureStorage } from '../../platform/secureStorage';
import { storage } from '../../platform/storage';
import { LegacyMigrationStore } from '../../stores/LegacyMigrationStore';
import { SigningOutStore } from '../../stores/openStores';
import { emptyUserStores } from '../../stores/userStore';
import { wait } from '../../utils/wait';
import { client } from '../client';
import { lastLock } from './lastLock';
import { removeFCMRegistrationToken } from './pushRegistration';
import { biometricsPreference, changeTokens } from './storage';
import { BioMetricStatusEnum } from './types';
import { stepsOfSignOut } from './userEvents';

const PATIENCE = 5000;

/** Long enough for the way to the sign-in, which whoever signs out takes next. */
const WAY_OUT = 1000;

/**
 * Signs the user out. The mobile number stays. A step that fails doesn't keep the others from running:
 * half a sign-out would leave a session open; its error is raised at the end.
 * `toTryAgain`: what somebody gathered for a registration or migration stays, with the tokens that it is sent with.
 */
export async function clearTokens({ toTryAgain = false } = {}): Promise<void> {
  const steps: (() => unknown)[] = [
    removeFCMRegistrationToken,
    // These, too, open the account for 90 days.
    () => toTryAgain || changeTokens(() => secureStorage.remove('tempToken')),
    () => changeTokens(() => secureStorage.remove('access_token').finally(() => secureStorage.remove('refresh_token'))),
    () => storage.remove('userId'),
    () => storage.remove('dontShowTaviTip'),
    lastLock.forget,
    () => storage.remove('Authentication90Days'),
    emptyUserStores,
    () => toTryAgain || LegacyMigrationStore.reset(),
    () => biometricsPreference.setBiometricsEnabled(BioMetricStatusEnum.NOT_SET),
    () => storage.remove('apnsToken'),
    // Last what asks others: the app may be closed meanwhile. Nobody waits for a service that hangs.
    ...stepsOfSignOut.map((step) => () => Promise.race([step(), wait(PATIENCE)])),
    () => client.clearStore(),
  ];
  const failures: unknown[] = [];
  SigningOutStore.open();
  for (const step of steps) {
    try {
      await step();
    } catch (error) {
      failures.push(error);
    }
  }
  setTimeout(SigningOutStore.close, WAY_OUT);
  if (failures.length > 0) throw failures[0];
}
