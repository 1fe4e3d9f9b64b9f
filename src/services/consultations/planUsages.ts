import { storage } from '../../platform/storage';

type Usage = [eventId: string, usageId: number];

const KEY = 'consultationPlanUsages';
/** A reservation before these has run out long ago. */
const MOST = 20;

const read = async (): Promise<Usage[]> => JSON.parse((await storage.get(KEY)) ?? '[]');

/**
 * By which usage of the plan a reserved consultation is covered. The backend doesn't tell it with the consultation: who
 * paid later, from the activities, would pay for what the plan holds.
 */
export const planUsages = {
  /** Nothing where the phone can't tell. */
  of: async (eventId: string): Promise<number | undefined> => (await read().catch(() => [])).find(([id]) => id === eventId)?.[1],
  add: async (eventId: string, usageId: number): Promise<void> => storage.set(KEY, JSON.stringify([[eventId, usageId], ...(await read())].slice(0, MOST))),
  forget: (): Promise<void> => storage.remove(KEY),
};
