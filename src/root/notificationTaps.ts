import { followLink } from '../navigation/followLink';
import { currentFacts, currentRoute } from '../navigation/navigationRef';
import type { TappedNotification } from '../platform/notifications/request';
import { outside } from '../platform/outside';
import { storage } from '../platform/storage';
import { LockStore } from '../stores/LockStore';
import { isHarmless } from '../utils/addresses';
import { generateSendbirdLink, type ChatPayload } from '../utils/GeneralUtils';

/** The address of the chat on screen, if a chat is on screen. */
export const openChat = (): string | undefined => currentFacts().chat?.((currentRoute()?.params ?? {}) as never);

/** A chat push that the system showed by itself keeps the chat's fields as JSON text or as a record. */
function chatPayload({ sendbird, ...data }: Record<string, unknown>): ChatPayload {
  if (typeof sendbird === 'string') return JSON.parse(sendbird);
  return (sendbird ?? data) as ChatPayload;
}

const handled = new Set<string>();
const LAST_TAP = 'lastTap';

/** Leads to what a tapped notification is about, each tap once. */
export function handleTap({ id, data }: TappedNotification): void {
  if (handled.has(id)) return;
  handled.add(id);
  storage.set(LAST_TAP, id).catch(console.warn);
  try {
    if (typeof data.url_link === 'string' && data.url_link) {
      if (isHarmless(data.url_link)) outside.open(data.url_link);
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

/** The same for the tap that started the app. Android hands it over again when it starts an app that it had ended. */
export async function handleFirstTap(tap: TappedNotification): Promise<void> {
  if ((await storage.get(LAST_TAP).catch(() => null)) !== tap.id) handleTap(tap);
}
