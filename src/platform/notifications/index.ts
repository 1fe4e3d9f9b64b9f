import * as Notifications from 'expo-notifications';

import { wait } from '../../utils/wait';
import type { NotificationRequest, TappedNotification } from './request';

function tapped({ notification }: Notifications.NotificationResponse): TappedNotification {
  const { identifier, content, trigger } = notification.request;
  // A push that the system showed by itself keeps its fields in the trigger's payload on iOS.
  const payload = trigger && 'payload' in trigger ? (trigger.payload as Record<string, unknown>) : undefined;
  return { id: identifier, data: { ...payload, ...content.data } };
}

export const notifications = {
  /** Notifications that arrive while the app is open show like any other. */
  showInForeground(): void {
    Notifications.setNotificationHandler({
      async handleNotification({ request: { trigger } }) {
        // Of a push through Firebase the app makes a notification of its own: it would show twice.
        const show = !(trigger && 'payload' in trigger && trigger.payload?.['gcm.message_id']);
        return { shouldShowBanner: show, shouldShowList: show, shouldPlaySound: show, shouldSetBadge: show };
      },
    });
  },
  async show({ title, body, data, after = 0 }: NotificationRequest): Promise<void> {
    // Android's own alarms need five seconds at least.
    await wait(after * 1000);
    await Notifications.scheduleNotificationAsync({ content: { title: title ?? null, body: body ?? null, data, sound: true }, trigger: null });
  },
  async askPermission(): Promise<void> {
    await Notifications.requestPermissionsAsync({
      ios: {
        allowAlert: true,
        allowBadge: true,
        allowSound: true,
        allowDisplayInCarPlay: true,
        allowCriticalAlerts: true,
        allowProvisional: true,
        provideAppNotificationSettings: true,
      },
    });
  },
  onTap(listener: (notification: TappedNotification) => void): () => void {
    const subscription = Notifications.addNotificationResponseReceivedListener((response) => listener(tapped(response)));
    return () => subscription.remove();
  },
  lastTapped(): TappedNotification | null {
    const response = Notifications.getLastNotificationResponse();
    return response ? tapped(response) : null;
  },
  async clearBadge(): Promise<void> {
    await Notifications.setBadgeCountAsync(0);
  },
};
