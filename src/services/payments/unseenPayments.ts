import { storage } from '../../platform/storage';

const KEY = 'unseenPayments';
/** Older ones have long run out. */
const MOST = 20;

const read = async (): Promise<string[]> => JSON.parse((await storage.get(KEY).catch(() => null)) ?? '[]');

/** Payments whose page was never shown, since they were for another amount than the checkout. Nobody can pay them. */
export const unseenPayments = {
  async add(paymentId: string): Promise<void> {
    await storage.set(KEY, JSON.stringify([paymentId, ...(await read())].slice(0, MOST))).catch(console.warn);
  },
  has: async (paymentId: string): Promise<boolean> => (await read()).includes(paymentId),
};
