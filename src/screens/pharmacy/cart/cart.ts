import { ref } from 'valtio';

import type { Quantity } from '../../../components/lists/QuantityBox';
import { retryAlert } from '../../../components/overlays/retryAlert';
import { GET_CART_V2 } from '../../../graphql/CartQueries';
import { heldLines } from '../../../services/cartLines';
import { CartStore } from '../../../services/CartStore';
import { client } from '../../../services/client';
import { within } from '../../../services/failure';
import { breaks } from '../../../services/live/breaks';
import { atRest, besideTurns, hasTurn, inTurn } from '../../../stores/cartTurns';
import { LocationStore } from '../../../stores/LocationStore';
import { userStore } from '../../../stores/userStore';
import { CartRemark, type ItemConsent } from '../../../utils/enumerations';
import { insist } from '../../../utils/flow';
import { countIn, type Group, groupsOf, type Line } from './lines';

const PAGE = 10;
/** The backend hears of a quantity once the person has rested for so long. */
const PAUSE = 1000;
/** For answers that somebody waits for before they can go on. */
const LONGEST_LOOK = 15_000;
const MOMENT = 5000;

type State = {
  groups: Group[];
  /** This visit has had an answer. */
  isRead: boolean;
  /** So many pages are wanted. */
  pages: number;
  hasNextPage: boolean;
  loading: boolean;
  error?: unknown;
  /** A price has changed since its line was put in. */
  pricesChanged: boolean;
  /** The note about what is out of stock was closed. */
  noteClosed: boolean;
  /** The numbers of the latest question, and of the latest whose answer is here. */
  questions: { asked: number; shown: number };
};

/**
 * The person's cart: one for all visits, so that each knows what an earlier one still sends. What is changed shows at
 * once, and the backend hears of it in its turn. At rest the page shows what the backend holds.
 */
const store = userStore<State>(() => ({
  groups: [], isRead: false, pages: 1, hasNextPage: false, loading: true, pricesChanged: false, noteClosed: false,
  questions: ref({ asked: 0, shown: 0 }),
}));
const timers = new Map<string, ReturnType<typeof setTimeout>>();

const lines = (): Line[] => store.groups.flatMap(({ items }) => items);
const lineBy = (id: string) => lines().find(({ _id }) => _id === id);
const edit = (id: string, changes: Partial<Line>) => void Object.assign(lineBy(id) ?? {}, changes);

/** By what a line's changes wait for each other, and for additions of its product. */
const turnsOf = (id: string) => [id, lineBy(id)?.product?._id ?? id];

/** Asks what the backend holds. What is changed meanwhile stays as it is here, and is asked for again once it has arrived. */
async function ask(): Promise<void> {
  const { questions, pages } = store;
  const { longitude, latitude } = LocationStore.store.DefaultLocation;
  if (longitude === null || latitude === null) return;
  const mine = (questions.asked += 1);
  const isLatest = () => questions === store.questions && mine === questions.asked;
  store.loading = true;
  try {
    const question = () => client.query({ query: GET_CART_V2, variables: { limit: PAGE * pages, page: 1, longitude, latitude }, fetchPolicy: 'no-cache' });
    const { answer, touched } = await besideTurns(question);
    // A later question may have its answer already, or somebody else be signed in.
    if (questions !== store.questions || mine < questions.shown) return;
    questions.shown = mine;
    const { docs, hasNextPage } = answer.data?.getCartV2 ?? {};
    Object.assign(store, { groups: groupsOf(docs ?? [], lines(), touched), hasNextPage: hasNextPage ?? false, isRead: true });
    if (isLatest()) store.error = undefined;
    // Of some changes nobody knew whether they had arrived.
    void settle(lines().filter(({ _id }) => !touched.has(_id) && !timers.has(_id)));
    if (touched.size) void atRest().then(() => (isLatest() ? readAgain() : undefined));
  } catch (error) {
    if (!isLatest()) return;
    store.error = error;
    throw error;
  } finally {
    if (isLatest()) store.loading = false;
  }
}

let latest = Promise.resolve();
const read = () => (latest = ask());
const readAgain = () => read().catch(() => undefined);

let isInFront = false;

/** `known`: the lines whose prices the person has heard of. */
async function load(known: readonly string[] = []): Promise<void> {
  try {
    await read();
    store.noteClosed = false;
    if (lines().some(({ _id, remarks }) => remarks?.[0] === CartRemark.PRICE_UPDATED && !known.includes(_id))) store.pricesChanged = true;
  } catch (error) {
    // Whoever has gone on reads it when they come back.
    if (isInFront) retryAlert(error, () => load(known));
  }
}

/** Tells the backend a line's quantity, unless it knows it, and after what it is being told. Gives whether it agrees. */
async function send(id: string): Promise<boolean> {
  clearTimeout(timers.get(id));
  timers.delete(id);
  const isSettled = () => {
    const line = lineBy(id);
    return !line || line.isLeaving || line.quantity === line.held;
  };
  if (isSettled() && !turnsOf(id).some(hasTurn)) return true;
  const isTold = await inTurn(turnsOf(id), async () => {
    if (isSettled()) return true;
    const { quantity } = lineBy(id)!;
    const isHeld = await CartStore.updateQuantity(id, quantity);
    const line = lineBy(id);
    if (isHeld) edit(id, { held: quantity });
    else if (isHeld === undefined) edit(id, { held: undefined });
    else if (line?.quantity === quantity) line.quantity = line.held ?? quantity;
    return isHeld;
  });
  return isTold ?? false;
}

/** Tells the backend all that it doesn't know yet of these lines. */
const settle = async (some = lines()): Promise<boolean> => (await Promise.all(some.map(({ _id }) => send(_id)))).every(Boolean);

export const cart = {
  store,
  settle,
  /** Gives the answer that is on its way a moment to show. */
  catchUp: () => within(MOMENT, latest).catch(() => undefined),

  /** A visit shows nothing before it has an answer of its own. */
  begin(): void {
    store.questions.shown = store.questions.asked += 1;
    Object.assign(store, { isRead: false, loading: true, error: undefined });
  },
  /** The cart comes to the front, with nothing ticked. Gives the way out, on which all that waits is sent. */
  enter(): () => void {
    isInFront = true;
    void cart.reload();
    const stop = breaks.onOver(() => void readAgain());
    return () => {
      isInFront = false;
      stop();
      void settle();
    };
  },
  reload(): Promise<void> {
    store.pages = 1;
    cart.tick(false);
    void settle();
    return load();
  },
  async loadMore(): Promise<void> {
    if (store.loading || !store.hasNextPage) return;
    store.pages += 1;
    await load(lines().map(({ _id }) => _id));
  },
  /** Makes up for what has failed: a change, a reading, or the next page. */
  async tryAgain(): Promise<void> {
    void settle();
    await readAgain();
  },

  seePrices: () => void (store.pricesChanged = false),
  closeNote: () => void (store.noteClosed = true),

  tick(isTicked: boolean, belongs: (line: Line, group: Group) => boolean = () => true): void {
    for (const group of store.groups) for (const line of group.items) if (belongs(line, group)) line.isTicked = isTicked;
  },

  setQuantity(id: string, asked: Quantity): void {
    const count = countIn(asked);
    edit(id, count === undefined ? { entry: String(asked) } : { entry: undefined, quantity: count });
    if (count === undefined) return;
    clearTimeout(timers.get(id));
    timers.set(id, setTimeout(() => void send(id), PAUSE));
  },

  /** A field that was left without a number shows the last one again. */
  leaveField: (id: string) => edit(id, { entry: undefined }),

  /** The line keeps its instruction until the backend has the new one. */
  setConsent: (id: string, consent: ItemConsent): Promise<void> =>
    inTurn(turnsOf(id), async () => {
      // The quantity goes along: another page or phone may have changed it.
      const found = (await within(LONGEST_LOOK, insist(heldLines))).find(({ _id }) => _id === id);
      if (!lineBy(id)) return;
      const held = found?.quantity ?? lineBy(id)?.held ?? 1;
      if (!(await CartStore.updateConsent(id, { consent, quantity: held }))) return;
      const line = lineBy(id);
      edit(id, { consent, held, quantity: line?.quantity === line?.held ? held : line?.quantity });
    }),

  /** Gives whether the lines are gone. */
  async remove(ids: readonly string[]): Promise<boolean> {
    const mark = (isLeaving: boolean) => ids.forEach((id) => edit(id, { isLeaving }));
    mark(true);
    const isGone = (await inTurn(ids.flatMap(turnsOf), async () => {
      const isRemoved = Boolean(await CartStore.removeProduct([...ids]));
      mark(isRemoved);
      return isRemoved;
    })) ?? false;
    // A line that stays may have been changed before. What follows one that is gone has moved up into the pages that are here.
    if (!isGone) void settle();
    else if (store.hasNextPage) void readAgain();
    return isGone;
  },
};
