import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';

import { storage } from '../../platform/storage';
import { accountId } from '../accountId';
import { failureKind } from '../failure';
import { beforePaying } from '../payments/beforePaying';

const KEY = 'startedPurchases';
const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** A line of the cart as it was ordered. */
export type StartedLine = {
  id: string;
  sku: string;
  quantity: number;
  /** What its pharmacy may do when it is sold out. Earlier versions of the app kept none. */
  consent?: string | null;
};

export type Order = {
  kind: 'medicines';
  lines: readonly StartedLine[];
  /** Tells whether address, documents, ID or code have changed since, without naming them. */
  digest: string;
  /** The same for address and prescriptions alone. Earlier versions of the app kept none. */
  goods?: string;
  /** The ids of the orders that there were already, and of the transactions that were told since: only what comes beside them is news. */
  before?: readonly string[];
  /** The person has changed it in the checkout since, and pressed “Pay” again. */
  isEarlier?: boolean;
};

/** A plan that is bought once. `before`: its end, so that only a later one is news. Null: whatever it is by the next look. */
export type Package = { kind: 'package'; plan: string; digest: string; before?: string | null };

/** What a card pays and only the person's plans can tell. `subscription`: the one that ends or changes. */
export type PlanChange =
  | { kind: 'subscribe'; plan: number }
  /** `reference`: the number that its receipt names. */
  | { kind: 'leave'; subscription: number; reference?: string | null }
  | { kind: 'change'; subscription: number; plan: number };

/** Each start has an entry of its own: any of them may still be paid. */
export type ConsultationPurchase = {
  kind: 'consultation';
  eventId: string;
  /** Another payment has bought it, and that was read, or another request has its place: money of this one is paid for nothing. */
  isBesides?: true;
};

export type Purchase = Order | Package | PlanChange | ConsultationPurchase;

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
  /** After so many milliseconds it was known that none would come. */
  lostAfter?: number;
  /** The backend has the money. */
  isPaid?: true;
  /** The person has read that it is paid. What it has brought is still to be told. */
  isHeard?: true;
  /** What other payments have bought of it since, and was read. */
  replaced?: readonly string[];
};

type Begun = Purchase & Pick<Started, 'method' | 'amount' | 'paymentId'>;

export type StartedOf<Kind extends Purchase['kind']> = Started<Extract<Purchase, { kind: Kind }>>;

export const hasPayment = ({ transactionId, paymentId }: Started) => Boolean(transactionId ?? paymentId);

/** The page of a wallet or a bank never shows before the start has its answer, and nothing else is charged there. */
const mayBePaid = (one: Started) => one.method === 'CARD' || one.method === 'GRATIS' || hasPayment(one);

/** Begun so long ago that nobody pays it any more. */
export const isOld = ({ at }: Started) => Date.now() - at >= DAY;

/** So recent that a wallet may still tell of money, though its page is over. */
export const isRecent = ({ at }: Started) => Date.now() - at < HOUR;

/** A card that its bank has confirmed is charged by itself, sooner or later: so long it is waited for. */
export const mayTakeLong = ({ at }: Started) => Date.now() - at < 5 * 60_000;

/** So long a request may be on its way. */
const REQUEST = 60_000;
/** So long the backend may work on one whose answer got lost. */
const WORK = 30_000;

/** Whether a start without an answer may still bring a payment: until then the backend is asked, and nobody pays again. */
export const isYoung = ({ at, lostAfter }: Started) => Date.now() - at < (lostAfter === undefined ? REQUEST : lostAfter + WORK);

/** As it was read or written last: what may still be paid isn't hidden by a storage that fails for a moment. */
let known: Started[] = [];

function parse(text: string | null): Started[] {
  try {
    return (JSON.parse(text ?? '[]') as Started[]).filter((one) => mayBePaid(one) || !isOld(one));
  } catch {
    // Nobody will ever understand it: the next purchase takes its place.
    return [];
  }
}

type Change = (all: Started[]) => Started[];

/** What the storage hasn't taken: it holds in this run of the app, and is written with the next change. Each may be made twice. */
let unsaved: Change[] = [];

/** Fails where the phone's storage does. */
async function read(): Promise<Started[]> {
  const stored = parse(await storage.get(KEY));
  known = unsaved.reduce((all, how) => how(all), stored);
  return known;
}

let lastChange: Promise<void> = Promise.resolve();

/** One change after another. A phone that can't keep them doesn't keep anybody from buying; what it can't read, it doesn't write over. */
function change(how: Change): Promise<void> {
  async function write() {
    try {
      await storage.set(KEY, JSON.stringify(how(await read())));
      unsaved = [];
    } catch (failure) {
      console.warn(failure);
      unsaved.push(how);
    }
    known = how(known);
  }
  lastChange = lastChange.then(write);
  return lastChange;
}

/** All that is known by now, whatever the storage does. */
async function latest(): Promise<Started[]> {
  await lastChange;
  return read().catch(() => known);
}

/**
 * What the phone's people have begun to pay for, the latest first. It is written before the start and outlasts
 * restart, lock and sign-out: nobody pays twice because the phone went off. `judge.ts` says when an entry goes.
 */
export const startedPurchases = {
  /** The signed-in person's own. */
  async own(): Promise<Started[]> {
    const all = await latest();
    if (all.length === 0) return [];
    const owner = await accountId();
    const own = all.filter((one) => one.owner === owner && mayBePaid(one));
    for (const one of own) {
      if (one.at <= Date.now()) continue;
      // The clock was ahead: nobody knows when it was begun.
      one.at = Date.now();
      await startedPurchases.note(one.id, { at: one.at });
    }
    return own;
  },
  /** Raises `NotSent` where nobody knows whose it would be. */
  async add(purchase: Begun): Promise<string> {
    const owner = await beforePaying(accountId);
    const id = randomUUID();
    const started = { ...purchase, id, owner, at: Date.now() };
    await change((all) => [started, ...all.filter((one) => one.id !== id)]);
    return id;
  },
  /**
   * Has the backend begin the payment of a purchase, which is kept from before that on. `isNothing`: whether a refusal
   * leaves nothing that may be paid. A bad line repeats requests: the first may have begun what the second is refused for.
   */
  async begin<Answer extends { transactionId?: string | null; paymentId?: string | null } | void>(
    purchase: Begun,
    start: (id: string) => Promise<Answer>,
    isNothing: () => Promise<boolean>,
  ): Promise<Answer> {
    const id = await startedPurchases.add(purchase);
    const since = performance.now();
    try {
      const answer = await start(id);
      await startedPurchases.note(id, { transactionId: answer?.transactionId ?? undefined, paymentId: answer?.paymentId ?? undefined });
      return answer;
    } catch (failure) {
      const kind = failureKind(failure);
      if (kind === 'unanswered') await startedPurchases.note(id, { lostAfter: performance.now() - since });
      else if (kind === 'not sent' || (await isNothing())) await startedPurchases.remove(id);
      throw failure;
    }
  },
  /** The signed-in person's starts for this consultation, until what came of it is read. */
  ofConsultation: async (eventId: string): Promise<Started[]> =>
    (await startedPurchases.own()).filter((one) => one.kind === 'consultation' && one.eventId === eventId && !one.isBesides),
  /** What this phone began it for, whoever is signed in. */
  byPayment: async (paymentId: string): Promise<Started | undefined> => (await latest()).find((one) => one.paymentId === paymentId),
  change,
  note: (id: string, news: Partial<Pick<Started, 'at' | 'transactionId' | 'paymentId' | 'lostAfter' | 'isPaid' | 'isHeard'> & Pick<Package, 'before'> & Pick<Order, 'isEarlier'>>): Promise<void> =>
    change((all) => all.map((one) => (one.id === id ? ({ ...one, ...news } as Started) : one))),
  remove: (id: string): Promise<void> => change((all) => all.filter((one) => one.id !== id)),
};

/** Tells whether something has changed, and nothing of what it was. */
export const digestOf = (value: object): Promise<string> => digestStringAsync(CryptoDigestAlgorithm.SHA256, JSON.stringify(value));
