import { notifications } from '../platform/notifications';
import type { PushMessage } from '../platform/push/message';
import { storage } from '../platform/storage';
import { pushNotification } from '../services/pushNotification';
import { settings } from '../services/settings';

/** Shows a push as a notification. The background runs this in a process that may have no screen at all. */
export async function showPush(message: PushMessage, place: { foreground: boolean; openChat?: string }): Promise<void> {
  try {
    const userId = await storage.get('userId');
    const request = pushNotification(message, { userId, appEnv: settings.APP_ENV, ...place });
    if (request) await notifications.show(request);
  } catch (error) {
    console.warn('A push was not shown', error);
  }
}
