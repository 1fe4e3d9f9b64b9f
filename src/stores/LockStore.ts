import { InactivityStatusEnum, InactivityStore } from './InactivityStore';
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
  /** Whether nobody reads what opens now: only the MPIN leads on, also from the question after a long rest. */
  isLocked: () => !store.unlocked || InactivityStore.store.status === InactivityStatusEnum.TIMEOUT,
  keepLink: (address: string) => void (store.waitingLink = address),
  takeLink(): string | null {
    const address = store.waitingLink;
    store.waitingLink = null;
    return address;
  },
};
