import { LoadingStore } from '../stores/LoadingStore';
import { wait } from './wait';

/** Shows the spinner while the work runs. What a person starts by a press goes through `useAction`. */
export async function withLoading<T>(work: () => Promise<T>): Promise<T> {
  const close = LoadingStore.open();
  try {
    return await work();
  } finally {
    close();
  }
}

/** Lets a modal finish closing before the flow goes on: two dialogs must not overlap on iOS. */
export async function closeThen(ms: 150 | 300 | 350, next: () => void): Promise<void> {
  await wait(ms);
  next();
}
