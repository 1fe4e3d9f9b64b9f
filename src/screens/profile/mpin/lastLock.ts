import { storage } from '../../../platform/storage';

const KEY = 'lastLocked';
const LENGTH = 300_000;

/** When the pad was closed after too many wrong entries. The sign-out removes it. */
export const lastLock = {
  /** Gives the time at which the pad opens again. */
  async begin(): Promise<number> {
    const now = new Date();
    await storage.set(KEY, JSON.stringify(now));
    return now.getTime() + LENGTH;
  },
  /** When the pad opens again; nothing when it is open. */
  async end(): Promise<number | null> {
    const text = await storage.get(KEY).catch(() => null);
    const end = text ? Date.parse(JSON.parse(text)) + LENGTH : NaN;
    // A time far ahead comes from a clock that was set back.
    return end > Date.now() && end <= Date.now() + LENGTH ? end : null;
  },
};
