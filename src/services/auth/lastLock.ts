import { storage } from '../../platform/storage';

const KEY = 'lastLocked';

/**
 * Until when too many wrong MPINs close the pad to who is signed in, also after a restart. An accepted or a new MPIN
 * ends it, and so does the sign-out.
 */
export const lastLock = {
  keep: (end: number) => storage.set(KEY, JSON.stringify({ from: Date.now(), end })).catch(console.warn),
  forget: () => storage.remove(KEY).catch(console.warn),
  /** When the pad opens again; nothing when it is open. */
  async end(): Promise<number | undefined> {
    const text = await storage.get(KEY).catch(() => null);
    const { from = 0, end = 0 }: { from?: number; end?: number } = text ? JSON.parse(text) : {};
    // One that lies ahead as a whole comes from a clock that was set back: then the backend tells.
    return from <= Date.now() && end > Date.now() ? end : undefined;
  },
};
