import { analytics } from '../platform/analytics';
import { attribution } from '../platform/attribution';
import { crashReports } from '../platform/crashReports';
import { device } from '../platform/device';
import { clearLeftovers } from '../platform/leftovers';
import { notifications } from '../platform/notifications';
import { push } from '../platform/push';
import { supportChat } from '../platform/supportChat';
import { tracking } from '../platform/tracking';
import { pushRemoval } from '../services/auth/pushRemoval';
import { credentials } from '../services/auth/storage';
import { onMpinAccepted, onSignOut } from '../services/auth/userEvents';
import { planUsages } from '../services/consultations/planUsages';
import { roomVisits } from '../services/consultations/roomVisits';
import { tryAfterBreaks } from '../services/live/breaks';
import { settings } from '../services/settings';
import { chatPushes } from '../services/support/chatPushes';
import { SendbirdStore } from '../services/support/SendbirdStore';

const warn = (error: unknown) => console.warn(error);

/** Starts what the build has keys for. Runs once, before the first screen. */
export function startOutsideServices(): void {
  const { FRESHCHAT_APP_ID: appId, FRESHCHAT_APP_KEY: appKey, FRESHCHAT_DOMAIN: domain, IOS_APP_ID } = settings;
  if (appId) supportChat.start({ appId, appKey, domain });
  // Called by name: none of these is loaded before it has something to end.
  onSignOut(() => supportChat.resetUser());
  onSignOut(() => planUsages.forget());
  onSignOut(() => SendbirdStore.reset());
  onSignOut(() => chatPushes.end());
  onSignOut(() => clearLeftovers());
  // Whoever signs in may be another person than the session's.
  onMpinAccepted(() => SendbirdStore.reset());

  const devKey = device.system === 'ios' ? settings.APPSFLYER_DEV_KEY_IOS : settings.APPSFLYER_DEV_KEY_ANDROID;
  const start = () => attribution.start({ devKey, appId: device.system === 'ios' ? IOS_APP_ID : undefined });
  if (devKey) tracking.isRefused().then((isRefused) => isRefused || start(), warn);
  roomVisits.restore().catch(warn);

  notifications.showInForeground();
}

/** End the pushes of whoever signed out while the backend or the chat service could not be reached. */
const formerPushes = [() => pushRemoval.settle(), () => chatPushes.settle()];

/** The questions that a person answers once. None of them keeps the first screen waiting. */
export async function askForPermissions(): Promise<void> {
  crashReports.log('App mounted.');
  // Whoever closed the app while it signed them out may still have theirs from the chat.
  credentials.getRefreshToken().then((token) => (token ? undefined : chatPushes.end())).catch(warn);
  for (const end of formerPushes) {
    end().catch(warn);
    // Of somebody who is signed in, what is owed may be the end of the very pushes that are being registered.
    tryAfterBreaks(async () => (await credentials.getRefreshToken()) || end());
  }
  Promise.resolve(crashReports.enable()).catch(warn);
  // A phone shows one question at a time and takes another one's silence for a refusal.
  await tracking.ask().catch(warn);
  if (await tracking.isRefused().catch(() => true)) attribution.stop();
  try {
    await push.register();
    await push.askPermission();
    await notifications.askPermission();
    analytics.event('on_foreground', { event_definition: 'app running actively' });
  } catch (error) {
    warn(error);
  }
}
