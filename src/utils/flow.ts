import { failureKind } from '../services/failure';
import { LoadingStore } from '../stores/LoadingStore';
import { wait } from './wait';

/** Shows the spinner while the work runs. What a person starts by a press goes through `useAction`. */
export async function withLoading<T>(work: () => Promise<T>, look?: 'veil'): Promise<T> {
  const close = LoadingStore.open(look);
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

/** Asks up to three times, unless it is refused: a bad line is tried again before anything is said about it. */
export async function insist<T>(work: () => Promise<T>): Promise<T> {
  for (const pause of [1000, 3000]) {
    try {
      return await work();
    } catch (failure) {
      if (failureKind(failure) === 'refused') throw failure;
      await wait(pause);
    }
  }
  return work();
}

/** Looks some times, by default five and three seconds apart, for what is there only after a while, such as what an unanswered request has done. */
export async function lookFor<T>(find: () => Promise<T>, tries = 5, pause = 3000): Promise<T> {
  const found = await find().catch((failure) => {
    if (tries <= 1) throw failure;
  });
  if (found || tries <= 1) return found as T;
  await wait(pause);
  return lookFor(find, tries - 1, pause);
}
