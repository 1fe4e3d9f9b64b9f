import { storage } from '../../platform/storage';

/** A short list that outlasts the app's run, the latest first. It belongs to a user: `forget` is for the sign-out. */
export function keptList<Entry>(key: string, most: number) {
  const read = async (): Promise<Entry[]> => JSON.parse((await storage.get(key)) ?? '[]');
  return {
    /** Nothing where the phone can't tell. */
    read: (): Promise<Entry[]> => read().catch(() => []),
    add: async (entry: Entry): Promise<void> => storage.set(key, JSON.stringify([entry, ...(await read())].slice(0, most))),
    forget: (): Promise<void> => storage.remove(key),
  };
}
