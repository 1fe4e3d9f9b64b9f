import { userStore } from './userStore';

const store = userStore(() => ({ refetchIdCard: false }));

/** Tells the list of saved IDs that one was added, changed or deleted on another page. */
export const savedIdStore = { store, setRefetchIdCard: (due: boolean): void => void (store.refetchIdCard = due) };
