import { followLink } from '../navigation/followLink';
import { currentFacts, currentRoute } from '../navigation/navigationRef';
import type { TappedNotification } from '../platform/notifications/request';
import { outside } from '../platform/outside';
import { LockStore } from '../stores/LockStore';
import { generateSendbirdLink, type ChatPayload } from '../utils/GeneralUtils';

/** The address of the chat on screen, if a chat is on screen. */
export const openChat = (): string | undefined => currentFacts().chat?.((currentRoute()?.params ?? {}) as never);

/** A chat push that the system showed by itself keeps the chat's fields as JSON text or as a record. */
function chatPayload({ sendbird, ...data }: Record<string, unknown>): ChatPayload {
  if (typeof sendbird === 'string') return JSON.parse(sendbird);
  return (sendbird ?? data) as ChatPayload;
}

/** Pages, the stores, mails and calls: no push may run anything else on the phone. */
const harmless = /^(https?:\/\/|market:|itms-apps:|mailto:|tel:)/i;

const handled = new Set<string>();

/** Leads to what a tapped notification is about, each tap once. */
export function handleTap({ id, data }: TappedNotification): void {
  if (handled.has(id)) return;
  handled.add(id);
  try {
    if (typeof data.url_link === 'string' && data.url_link) {
      if (harmless.test(data.url_link)) outside.open(data.url_link);
      return;
    }
    const chat = chatPayload(data);
    const address = typeof data.link === 'string' && data.link ? data.link : generateSendbirdLink(chat);
    if (!address) return;
    if ((currentFacts().signIn ?? !currentRoute()) && LockStore.store.unlocked) return;
    if (openChat() && openChat() === chat.channel?.channel_url) return;
    followLink(address);
  } catch (error) {
    console.warn('A tapped notification was not followed', error);
  }
}
