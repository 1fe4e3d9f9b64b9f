import { storage } from '../../platform/storage';

const KEY = 'paidConsultations';
/** A link to an older one is long past its consultation. */
const MOST = 50;

const read = async (): Promise<string[]> => JSON.parse((await storage.get(KEY)) ?? '[]');

/** Consultations that this phone has paid. A doctor may accept one later: its state alone then doesn't tell. */
export const paidEvents = {
  has: async (eventId: string): Promise<boolean> => (await read().catch(() => [] as string[])).includes(eventId),
  add: async (eventId: string): Promise<void> => storage.set(KEY, JSON.stringify([eventId, ...(await read())].slice(0, MOST))),
  forget: (): Promise<void> => storage.remove(KEY),
};
