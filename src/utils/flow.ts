import { LoadingStore } from '../stores/openStores';
import { wait } from './wait';

/** Shows the loading overlay while the work runs, and closes it on every path. */
export async function withLoading<T>(work: () => Promise<T>): Promise<T> {
  LoadingStore.open();
  try {
    return await work();
  } finally {
    LoadingStore.close();
  }
}

/** Lets a modal finish closing before the flow goes on: two dialogs must not overlap on iOS. */
export async function closeThen(ms: 150 | 300 | 350, next: () => void): Promise<void> {
  await wait(ms);
  next();
}
