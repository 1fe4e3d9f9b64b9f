import { storage } from '../../platform/storage';

const KEY = 'startedPackages';
/** An older payment has long had its outcome. */
const LONGEST = 24 * 3_600_000;

export type StartedPackage = {
  /** None: its start got no answer, and the package alone can tell. */
  paymentId?: string;
  transactionId?: string;
  /** The package's end before it. */
  expiry?: string;
};

type Kept = StartedPackage & { planId: string; at: number };

async function read(): Promise<Kept[]> {
  const all: Kept[] = JSON.parse((await storage.get(KEY).catch(() => null)) ?? '[]');
  return all.filter(({ at }) => Date.now() - at < LONGEST);
}

/** The latest payment for each package. It outlasts the app's run: nobody pays twice because the phone went off. */
export const startedPackages = {
  of: async (planId: string): Promise<StartedPackage | undefined> => (await read()).find((one) => one.planId === planId),
  /** Without one: its outcome is known, or it never began. */
  async keep(planId: string, started: StartedPackage | undefined): Promise<void> {
    const others = (await read()).filter((one) => one.planId !== planId);
    const all = started ? [...others, { ...started, planId, at: Date.now() }] : others;
    // A phone that can't keep it doesn't keep anybody from buying.
    await storage.set(KEY, JSON.stringify(all)).catch(console.warn);
  },
  forget: (): Promise<void> => storage.remove(KEY),
};
