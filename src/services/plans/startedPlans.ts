import { storage } from '../../platform/storage';

const KEY = 'startedPlans';
/** An older payment has long had its outcome. */
const LONGEST = 24 * 3_600_000;

export type StartedPlan = {
  /** None: its start got no answer, or has no payment of its own, and the person's plans alone can tell. */
  paymentId?: string;
  transactionId?: string;
  /** In pesos, for a receipt that nothing else can tell it. */
  amount?: number;
  /** The package's end before it. */
  expiry?: string;
};

type Kept = StartedPlan & { name: string; at: number };

async function read(): Promise<Kept[]> {
  const all: Kept[] = JSON.parse((await storage.get(KEY).catch(() => null)) ?? '[]');
  return all.filter(({ at }) => Date.now() - at < LONGEST);
}

/**
 * The latest payment for each package, by its id, and for each change of somebody's plans, such as "subscribe 1". It
 * outlasts the app's run: nobody pays twice because the phone went off.
 */
export const startedPlans = {
  of: async (name: string): Promise<StartedPlan | undefined> => (await read()).find((one) => one.name === name),
  /** Without one: its outcome is known, or it never began. */
  async keep(name: string, started: StartedPlan | undefined): Promise<void> {
    const others = (await read()).filter((one) => one.name !== name);
    const all = started ? [...others, { ...started, name, at: Date.now() }] : others;
    // A phone that can't keep it doesn't keep anybody from buying.
    await storage.set(KEY, JSON.stringify(all)).catch(console.warn);
  },
  forget: (): Promise<void> => storage.remove(KEY),
};
