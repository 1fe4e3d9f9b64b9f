import { createChatClient } from '../../platform/chat';
import type { ChatUser } from '../../platform/chat/chat';
import { wait } from '../../utils/wait';
import { chatPushes } from './chatPushes';

/** The app's one connection to the chat service and its Desk. */
export const chat = createChatClient({ cached: true });

/** A new session doesn't wait longer for the end of the last one. */
const LONGEST_END = 2000;
let ending: Promise<unknown> = Promise.resolve();

/** Gives nothing when the session isn't wanted any more. */
export async function connectChat(userId: string, accessToken: string, isWanted: () => boolean): Promise<{ user: ChatUser; token: object } | undefined> {
  await Promise.race([ending, wait(LONGEST_END)]);
  if (!isWanted()) return undefined;
  const user = await chat.connect(userId, accessToken);
  const token = await chat.connection().signInToDesk(accessToken);
  return isWanted() ? { user, token } : undefined;
}

/** Calls with each change of a chat, and has the service's pushes sent to this phone. */
export function followChat(userId: string, accessToken: string, isWanted: () => boolean, onChange: () => void): void {
  chat.addChannelHandler('unread', { onMessageReceived: onChange, onChannelChanged: onChange });
  chat.addConnectionHandler('unread', { onReconnectSucceeded: onChange });
  chatPushes
    .register(chat.connection(), { userId, accessToken }, isWanted)
    .catch((error) => console.warn('The chat sends no pushes to this phone', error));
}

export async function disconnectChat(): Promise<void> {
  ending = chat.disconnect().catch(() => undefined);
  await ending;
}
