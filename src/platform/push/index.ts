import {
  AuthorizationStatus,
  getAPNSToken,
  getIsHeadless,
  getMessaging,
  getToken,
  isDeviceRegisteredForRemoteMessages,
  onMessage,
  registerDeviceForRemoteMessages,
  requestPermission,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import { getPermissionsAsync } from 'expo-notifications';
import { Platform } from 'react-native';

import type { PushMessage } from './message';

type Handler = (message: PushMessage) => Promise<void>;

export const push = {
  onForeground: (handler: Handler): (() => void) =>
    onMessage(getMessaging(), (message) => handler(message as PushMessage)),
  /** A push with texts of its own isn't handed over: in the background the system has shown it already. */
  onBackground: (handler: Handler): void =>
    setBackgroundMessageHandler(getMessaging(), async (message) => {
      if (!message.notification) await handler(message as PushMessage);
    }),
  /** Whether the system started the app only to hand it a push. */
  isHeadless: (): Promise<boolean> => getIsHeadless(getMessaging()),
  async register(): Promise<void> {
    if (!isDeviceRegisteredForRemoteMessages(getMessaging())) await registerDeviceForRemoteMessages(getMessaging());
  },
  async askPermission(): Promise<boolean> {
    // On Android, Firebase asks nothing and always says yes: the answer is the one about notifications.
    if (Platform.OS === 'android') return (await getPermissionsAsync()).granted;
    const status = await requestPermission(getMessaging());
    return status === AuthorizationStatus.AUTHORIZED || status === AuthorizationStatus.PROVISIONAL;
  },
  token: (): Promise<string> => getToken(getMessaging()),
  /** The token by which the system's own push service knows this phone. */
  systemToken: (): Promise<string | null> =>
    Platform.OS === 'ios' ? getAPNSToken(getMessaging()) : getToken(getMessaging()),
};
