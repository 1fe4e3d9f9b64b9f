import { storage } from '../../platform/storage';

const KEY = 'startedOrders';
/** An older payment has long had its outcome. */
const MOST = 10;

export type StartedOrder = {
  id: string;
  /** The lines of the cart that it is for. */
  itemIds: readonly string[];
  /** Whether the money moves only on a wallet's page. */
  needsPage: boolean;
  /** The orders there were before it. Without a transaction's id only a new one can tell that it was placed. */
  before: readonly string[];
  /** Absent as long as the start has no answer. */
  transactionId?: string;
};

const read = async (): Promise<StartedOrder[]> => JSON.parse((await storage.get(KEY).catch(() => null)) ?? '[]');

let lastChange: Promise<void> = Promise.resolve();

/** One change after another. A phone that can't keep them doesn't keep anybody from ordering. */
function change(how: (started: StartedOrder[]) => StartedOrder[]): Promise<void> {
  lastChange = lastChange.then(async () => storage.set(KEY, JSON.stringify(how(await read()).slice(0, MOST)))).catch(console.warn);
  return lastChange;
}

/**
 * Orders of medicines whose payment has begun, the latest first. They outlast the app's run: nobody pays twice because
 * the phone went off.
 */
export const startedOrders = {
  /** Those that any of these lines are part of. */
  of: async (itemIds: readonly string[]): Promise<StartedOrder[]> =>
    (await read()).filter((one) => one.itemIds.some((id) => itemIds.includes(id))),
  add: (started: StartedOrder): Promise<void> => change((others) => [started, ...others]),
  /** Its start was answered. */
  answer: (id: string, transactionId: string): Promise<void> => change((all) => all.map((one) => (one.id === id ? { ...one, transactionId } : one))),
  /** Its outcome is known, or it never began. */
  remove: (id: string): Promise<void> => change((all) => all.filter((one) => one.id !== id)),
  forget: (): Promise<void> => storage.remove(KEY),
};
