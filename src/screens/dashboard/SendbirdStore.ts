import { userStore } from '../../stores/userStore';

/** What the dashboard reads of the chat: how many messages wait unread. */
const store = userStore(() => ({ totalUnreadMessage: 0 }));

export const SendbirdStore = {
  store,
  setTotalUnreadMessage: (count: number) => void (store.totalUnreadMessage = count),
};
