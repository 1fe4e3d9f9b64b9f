import { userStore } from './userStore';

/** By the address of the chat. */
const store = userStore<Record<string, string>>(() => ({}));

/** What a person has typed into a chat and not sent. They find it there, also when the app was locked meanwhile. */
export const ChatDraftStore = {
  read: (channelUrl: string): string => store[channelUrl] ?? '',
  keep: (channelUrl: string, text: string) => void (store[channelUrl] = text),
};
