import { proxy } from 'valtio';

/** No wait may block the app for longer. */
export const LONGEST_LOADING = 20_000;

/** What a control says whose work goes on after that. */
export const LONGER = 'Taking longer than usual…';

/** In its box, or large and white over the whole page. */
type Look = 'box' | 'veil';

const store = proxy<{ isOpen: boolean; look: Look }>({ isOpen: false, look: 'box' });
const runs = new Set<object>();

/** The spinner over the whole app: it shows as long as somebody needs it. Screens use `useAction`, which closes it on every path. */
export const LoadingStore = {
  store,
  /** Gives the way to close what was opened: another one's spinner stays. */
  open(look: Look = 'box'): () => void {
    const run = {};
    const close = () => {
      clearTimeout(timer);
      runs.delete(run);
      store.isOpen = runs.size > 0;
    };
    const timer = setTimeout(close, LONGEST_LOADING);
    runs.add(run);
    store.isOpen = true;
    store.look = look;
    return close;
  },
};
