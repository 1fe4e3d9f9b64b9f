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
/** While somebody is signed out and led back to the sign-in: pages that still ask for something find no session then. */
export const SigningOutStore = openStore();
export const EmailVerifiedStore = openStore();
