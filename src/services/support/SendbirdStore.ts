import { ref } from 'valtio';

import type { ChatClient } from '../../platform/chat';
import type { ChatUser } from '../../platform/chat/chat';
import { userStore } from '../../stores/userStore';
import { chat, connectChat, disconnectChat, followChat } from './chatSession';

type Session = {
  sendbird: ChatClient;
  user: ChatUser | null;
  /** The Desk's sign-in. The session is up exactly while it is there. */
  token: object | null;
  accessToken: string;
  userId: string;
  totalUnreadMessage: number;
  initializing: boolean;
};

const noSession = { user: null, token: null, accessToken: '', userId: '', totalUnreadMessage: 0, initializing: false };

const store = userStore<Session>(() => ({ sendbird: ref(chat), ...noSession }));

/** Rises with each reset: what was begun before it is for nobody. */
let generation = 0;
let running: Promise<object | null> | undefined;

/** Gives the way to ask later whether the session of now is still the one. */
function begin(): () => boolean {
  const mine = generation;
  return () => mine === generation;
}

/** Reads the unread messages of all chats; each change of a channel does. */
async function countUnread(): Promise<void> {
  const isCurrent = begin();
  try {
    const count = await chat.connection().getTotalUnreadMessageCount();
    if (isCurrent()) store.totalUnreadMessage = count;
  } catch {
    // The last count stays until the next change.
  }
}

async function bringUp(userId: string, accessToken: string): Promise<object | null> {
  const isCurrent = begin();
  store.initializing = true;
  try {
    const session = await connectChat(userId, accessToken, isCurrent);
    if (!session) return null;
    Object.assign(store, session);
    followChat(userId, accessToken, isCurrent, countUnread);
    void countUnread();
    return session.token;
  } catch (error) {
    console.warn('The chat session did not come up', error);
    return null;
  } finally {
    if (isCurrent()) store.initializing = false;
  }
}

/** The app's one session with the chat service. It comes up when somebody first needs it. */
export const SendbirdStore = {
  store,
  /** Gives the Desk's sign-in, or null when there is none to be had. All who ask meanwhile share one attempt. */
  async initialize(userId: string, accessToken: string): Promise<object | null> {
    if (store.token) return store.token;
    if (!userId || !accessToken) return null;
    const mine = (running ??= bringUp(userId, accessToken).finally(() => {
      if (running === mine) running = undefined;
    }));
    return mine;
  },
  setUserCredential: (userId: string, accessToken: string) => void Object.assign(store, { userId, accessToken }),
  countUnread,
  begin,
  /** Ends the session, at once for every screen. */
  async reset(): Promise<void> {
    generation++;
    running = undefined;
    Object.assign(store, noSession);
    await disconnectChat();
  },
};
