import { userStore } from './userStore';

type State = {
  /** One was added, changed or deleted, and the list couldn't be read after it. */
  refetchIdCard: boolean;
  /** Whose list the card stands in that was just saved. */
  savedFor?: 'primary' | 'dependents';
};

const store = userStore((): State => ({ refetchIdCard: false }));

/** What the list of saved IDs has to know of a change on another page. */
export const savedIdStore = {
  store,
  setRefetchIdCard: (refetchIdCard: boolean): void => void Object.assign(store, { refetchIdCard, savedFor: undefined }),
  turnTo: (savedFor: State['savedFor']): void => void (store.savedFor = savedFor),
};
