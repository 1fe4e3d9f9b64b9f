import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';
import { subscribe } from 'valtio';

import { FETCH_USER_DATA_V2 } from '../../graphql/AccountQueries';
import { storage } from '../../platform/storage';
import { LockStore } from '../../stores/LockStore';
import { wait } from '../../utils/wait';
import { client } from '../client';
import { NotSent } from '../failure';
import type { FoundPayment } from '../payments/readPayment';

const KEY = 'startedPurchases';
/** A payment that nobody has made by then will never be made. */
const LIFE = 24 * 3_600_000;

/** A line of the cart as it was ordered. */
export type StartedLine = { id: string; sku: string; quantity: number };

export type StartedOrder = {
  kind: 'medicines';
  lines: readonly StartedLine[];
  /** The orders there were. A new one may be it. */
  before: readonly string[];
  /** Tells whether address, documents, ID or code have changed since, without naming them. */
  digest: string;
};

/** A plan that is bought once. */
type StartedPackage = {
  kind: 'package';
  plan: string;
  /** The end of the one before it. */
  before?: string;
  digest: string;
};

/** What a card pays and only the person's plans can tell. `subscription`: the one that ends or changes. */
export type StartedPlan =
  | { kind: 'subscribe'; plan: number }
  /** `reference`: the number that its receipt names. */
  | { kind: 'leave'; subscription: number; reference?: string | null }
  | { kind: 'change'; subscription: number; plan: number };

type Purchase = StartedOrder | StartedPackage | StartedPlan;

export type Started<What extends Purchase = Purchase> = What & {
  id: string;
  /** The account's id. */
  owner: string;
  at: number;
  method: string;
  /** In pesos, as it was shown. */
  amount: number;
  /** Both absent as long as the start has no answer. */
  transactionId?: string;
  paymentId?: string;
  /** The backend has the money: kept until the person has read what came of it. */
  isPaid?: true;
  /** The person has read that another payment, such as from another phone, has bought it: only this one's money is news. */
  isRead?: true;
};

export type StartedOf<Kind extends Purchase['kind']> = Started<Extract<Purchase, { kind: Kind }>>;

async function accountId(): Promise<string> {
  const { data } = await client.query({ query: FETCH_USER_DATA_V2 });
  const id = data?.fetchUserDataV2?._id;
  if (!id) throw new NotSent('Your profile could not be read.');
  return id;
}

async function read(): Promise<Started[]> {
  const all: Started[] = JSON.parse((await storage.get(KEY).catch(() => null)) ?? '[]');
  return all.filter(({ isPaid, at }) => isPaid || Date.now() - at < LIFE);
}

/** The page of a wallet or a bank never shows before the start has its answer, and nothing else is charged there. */
const mayBePaid = ({ method, transactionId, paymentId }: Started) => method === 'CARD' || method === 'GRATIS' || Boolean(transactionId ?? paymentId);

/** How long anybody needs to see what came of it. */
const READING = 1000;
/** What the person reads of at this moment. */
const told = new Set<string>();
subscribe(LockStore.store, () => void (LockStore.isLocked() && told.clear()));

let lastChange: Promise<void> = Promise.resolve();

/** One change after another. A phone that can't keep them doesn't keep anybody from buying. */
function change(how: (all: Started[]) => Started[]): Promise<void> {
  lastChange = lastChange.then(async () => storage.set(KEY, JSON.stringify(how(await read())))).catch(console.warn);
  return lastChange;
}

/**
 * What the phone's people have begun to pay for, the latest first. It is written before the start and outlasts
 * restart, lock and sign-out: nobody pays twice because the phone went off. An entry goes once it is known what became
 * of the money and of the purchase, and the person has read it.
 */
export const startedPurchases = {
  /** The signed-in person's own. */
  async own(): Promise<Started[]> {
    await lastChange;
    const all = await read();
    if (all.length === 0) return [];
    const owner = await accountId();
    return all.filter((one) => one.owner === owner && mayBePaid(one) && !told.has(one.id));
  },
  async of<Kind extends Purchase['kind']>(kind: Kind): Promise<StartedOf<Kind>[]> {
    return (await startedPurchases.own()).filter((one): one is StartedOf<Kind> => one.kind === kind);
  },
  /** Raises `NotSent` where nobody knows whose it would be. */
  async add(purchase: Purchase & Pick<Started, 'method' | 'amount'>): Promise<string> {
    const owner = await accountId().catch(() => {
      throw new NotSent();
    });
    const id = randomUUID();
    await change((others) => [{ ...purchase, id, owner, at: Date.now() }, ...others]);
    return id;
  },
  note: (id: string, news: Pick<Started, 'transactionId' | 'paymentId' | 'isPaid' | 'isRead'>): Promise<void> =>
    change((all) => all.map((one) => (one.id === id ? { ...one, ...news } : one))),
  remove: (id: string): Promise<void> => change((all) => all.filter((one) => one.id !== id)),
  /** Its result opens now. Should the phone end or lock the app at that very moment, it opens again after the MPIN. */
  async tell(id: string): Promise<void> {
    told.add(id);
    await wait(READING);
    if (!LockStore.isLocked() && told.has(id)) await startedPurchases.remove(id);
    told.delete(id);
  },
};

/** Tells whether something has changed, and nothing of what it was. */
export const digestOf = (value: object): Promise<string> => digestStringAsync(CryptoDigestAlgorithm.SHA256, JSON.stringify(value));

/** So long the backend is asked what came of a start without an answer, before the person may pay again. */
const DOUBT = 60_000;

export const isYoung = ({ at }: Pick<Started, 'at'>): boolean => Date.now() - at < DOUBT;

/** Of several earlier payments, the one to ask about: its page can still be paid. */
export const mostOpen = (pending: readonly FoundPayment[]): FoundPayment | null => pending.find(({ outcome }) => outcome === 'open') ?? pending[0] ?? null;

/** An earlier payment of which the backend knows nothing. */
export const inDoubt = (started: Started): FoundPayment =>
  ({ paymentId: null, outcome: 'open', amount: started.amount, unanswered: isYoung(started) ? 'still' : 'long' });
