import { proxy } from 'valtio';

function openStore() {
  const store = proxy({ isOpen: false });
  return {
    store,
    open: () => void (store.isOpen = true),
    close: () => void (store.isOpen = false),
  };
}

/** The 90-day session-expired modal. */
export const RefreshTokenExpiredStore = openStore();
export const ReloginStore = openStore();
/** The spinner over the whole app. Flows use `withLoading`, which closes it on every path. */
export const LoadingStore = openStore();
export const EmailVerifiedStore = openStore();
