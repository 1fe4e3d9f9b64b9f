import { userStore } from './userStore';

type Lock = {
  /** Whether the user proved in this run of the app who they are. */
  unlocked: boolean;
  /** An address from outside that waits for the sign-in. */
  waitingLink: string | null;
};

const store = userStore<Lock>(() => ({ unlocked: false, waitingLink: null }));

export const LockStore = {
  store,
  unlock: () => void (store.unlocked = true),
  lock: () => void (store.unlocked = false),
  keepLink: (address: string) => void (store.waitingLink = address),
  takeLink(): string | null {
    const address = store.waitingLink;
    store.waitingLink = null;
    return address;
  },
};
