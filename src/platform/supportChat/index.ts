import { Freshchat, FreshchatConfig } from 'react-native-freshchat-sdk';

type Options = { appId: string; appKey: string; domain: string };

export const supportChat = {
  start({ appId, appKey, domain }: Options): void {
    const config = new FreshchatConfig(appId, appKey);
    config.domain = domain;
    Freshchat.init(config);
  },
  setPushToken: (token: string): void => Freshchat.setPushRegistrationToken(token),
  resetUser: (): void => Freshchat.resetUser(),
};
