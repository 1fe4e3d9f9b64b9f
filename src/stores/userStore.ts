import { proxy } from 'valtio';

const emptiers: (() => void)[] = [];

/** A store of what belongs to the signed-in user: it empties by itself when the user signs out. */
export function userStore<T extends object>(initial: () => T): T {
  const store = proxy(initial());
  emptiers.push(() => {
    const fresh = initial();
    for (const key of Object.keys(store)) if (!(key in fresh)) delete store[key as keyof T];
    Object.assign(store, fresh);
  });
  return store;
}

export function emptyUserStores(): void {
  emptiers.forEach((empty) => empty());
}
