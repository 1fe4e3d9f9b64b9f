import { secureStorage } from '../../platform/secureStorage';

const KEY = 'askedCodes';
/** The backend wants it between two codes. */
const PAUSE = 90_000;

/**
 * When this phone first asked for the codes that are on their way; what is older than the pause isn't any more.
 * It outlives the app: many phones end it while their owner reads the message.
 */
export const askedCodes = {
  async read(): Promise<Partial<Record<string, number>>> {
    const text = await secureStorage.get(KEY).catch(() => null);
    const moments = Object.entries<number>(text ? JSON.parse(text) : {});
    return Object.fromEntries(moments.filter(([, moment]) => Math.abs(Date.now() - moment) < PAUSE));
  },
  note: async (code: string, moment: number) =>
    secureStorage.set(KEY, JSON.stringify({ ...(await askedCodes.read()), [code]: moment })).catch(() => undefined),
  /** For after one was accepted. */
  forget: () => void secureStorage.remove(KEY).catch(() => undefined),
};
