import {
  AuthorizationStatus,
  getAPNSToken,
  getIsHeadless,
  getMessaging,
  getToken,
  onMessage,
  registerDeviceForRemoteMessages,
  requestPermission,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import { Platform } from 'react-native';

import type { PushMessage } from './message';

type Handler = (message: PushMessage) => Promise<void>;

export const push = {
  onForeground: (handler: Handler): (() => void) =>
    onMessage(getMessaging(), (message) => handler(message as PushMessage)),
  onBackground: (handler: Handler): void =>
    setBackgroundMessageHandler(getMessaging(), (message) => handler(message as PushMessage)),
  /** Whether the system started the app only to hand it a push. */
  isHeadless: (): Promise<boolean> => getIsHeadless(getMessaging()),
  register: (): Promise<void> => registerDeviceForRemoteMessages(getMessaging()),
  async askPermission(): Promise<boolean> {
    const status = await requestPermission(getMessaging());
    return status === AuthorizationStatus.AUTHORIZED || status === AuthorizationStatus.PROVISIONAL;
  },
  token: (): Promise<string> => getToken(getMessaging()),
  /** The token by which the system's own push service knows this phone. */
  systemToken: (): Promise<string | null> =>
    Platform.OS === 'ios' ? getAPNSToken(getMessaging()) : getToken(getMessaging()),
};
