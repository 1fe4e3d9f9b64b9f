import { ConversationOptions, Freshchat, FreshchatConfig, FreshchatUser } from 'react-native-freshchat-sdk';

import { showAlert } from '../alert';
import type { SupportUser } from './user';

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
  /** Whose conversations they are. */
  setUser(user: SupportUser): void {
    if (!started) throw new Error('The chat isn’t available right now. Please try again later.');
    Freshchat.setUser(Object.assign(new FreshchatUser(), user), (error) => error && showAlert({ title: `Freshchat: ${String(error)}` }));
  },
  /** Over the app, only the conversations that carry one of the tags. */
  showConversations(tags: string[]): void {
    Freshchat.showConversations(Object.assign(new ConversationOptions(), { tags }));
  },
  dismiss(): void {
    if (started) Freshchat.dismissFreshchatViews();
  },
};
