import { Freshchat, FreshchatConfig } from 'react-native-freshchat-sdk';

type Options = { appId: string; appKey: string; domain: string };

/** A build without the service's keys never starts it, and the service takes no calls before its start. */
let started = false;

export const supportChat = {
  start({ appId, appKey, domain }: Options): void {
    const config = new FreshchatConfig(appId, appKey);
    config.domain = domain;
    Freshchat.init(config);
    started = true;
  },
  setPushToken(token: string): void {
    if (started) Freshchat.setPushRegistrationToken(token);
  },
  resetUser(): void {
    if (started) Freshchat.resetUser();
  },
};
