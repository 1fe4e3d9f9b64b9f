import { userStore } from './userStore';

/**
 * The two entries of a create-and-confirm MPIN pair. Never written to storage. `isDoubtful`: the answer to a first MPIN
 * got lost, and the account may have one.
 */
const store = userStore(() => ({ mpin1: '', mpin2: '', isDoubtful: false }));

export const MpinEntryStore = {
  store,
  setMpin1: (mpin: string) => void (store.mpin1 = mpin),
  reset: () => void Object.assign(store, { mpin1: '', mpin2: '', isDoubtful: false }),
};
