import { userStore } from './userStore';

type State = {
  refetchIdCard: boolean;
  /** Whose list the card stands in that was just saved. */
  savedFor?: 'primary' | 'dependents';
};

const store = userStore((): State => ({ refetchIdCard: false }));

/** Tells the list of saved IDs that one was added, changed or deleted on another page. */
export const savedIdStore = {
  store,
  setRefetchIdCard: (refetchIdCard: boolean, savedFor?: State['savedFor']): void => void Object.assign(store, { refetchIdCard, savedFor }),
};
