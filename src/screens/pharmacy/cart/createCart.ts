import { proxy } from 'valtio';

import type { Quantity } from '../../../components/lists/QuantityBox';
import { retryAlert } from '../../../components/overlays/retryAlert';
import { GET_CART_V2 } from '../../../graphql/CartQueries';
import { showAlert } from '../../../platform/alert';
import { client } from '../../../services/client';
import { follow, inTurn, now, tell } from '../../../stores/cartNews';
import { CartStore } from '../../../stores/CartStore';
import { LocationStore } from '../../../stores/LocationStore';
import type { ItemConsent } from '../../../utils/enumerations';
import { CartRemark, countIn, type Group, groupsOf, isWaiting, type Line, withoutFailed, withPage } from './lines';

const PAGE = 10;
/** The backend hears of a quantity once the person has rested for so long. */
const PAUSE = 1000;

type State = {
  /** Nothing before the first answer. */
  groups?: Group[];
  /** The last page that is here. */
  page: number;
  hasNextPage: boolean;
  loading: boolean;
  error?: unknown;
  /** A price has changed since its line was put in. */
  pricesChanged: boolean;
  /** The note about what is out of stock was closed. */
  noteClosed: boolean;
};

export type Cart = ReturnType<typeof createCart>;

/**
 * The cart of one visit. What a person changes shows at once; the backend hears of it once, and its refusal brings the
 * old value back. Whenever it is in doubt what the backend holds, the backend is asked.
 */
export function createCart() {
  const store = proxy<State>({ page: 1, hasNextPage: false, loading: true, pricesChanged: false, noteClosed: false });
  const timers = new Map<string, ReturnType<typeof setTimeout>>();
  let questions = 0;

  const lines = (): Line[] => (store.groups ?? []).flatMap(({ items }) => items);
  const lineBy = (id: string) => lines().find(({ _id }) => _id === id);

  /** By what a line's changes wait for each other, and for additions of its product. */
  const turnsOf = (id: string) => [id, lineBy(id)?.product?._id ?? id];

  const change = (id: string, changes: Partial<Line>) => void Object.assign(lineBy(id) ?? {}, changes);

  /** Only the answer to the latest question counts; an earlier one gives nothing. What was changed meanwhile stays. */
  async function ask(paging: { limit: number; page: number }): Promise<Group[] | undefined> {
    const { longitude, latitude } = LocationStore.store.DefaultLocation;
    if (longitude === null || latitude === null) return undefined;
    const mine = (questions += 1);
    const asked = now();
    store.loading = true;
    try {
      const { data } = await client.query({ query: GET_CART_V2, variables: { ...paging, longitude, latitude }, fetchPolicy: 'no-cache' });
      if (mine !== questions) return undefined;
      Object.assign(store, { hasNextPage: data?.getCartV2?.hasNextPage ?? false, error: undefined });
      return groupsOf(data?.getCartV2?.docs ?? [], store.groups ?? [], asked);
    } catch (error) {
      if (mine !== questions) return undefined;
      store.error = error;
      throw error;
    } finally {
      if (mine === questions) store.loading = false;
    }
  }

  /** Page 1 begins the list anew. */
  async function read(page: number): Promise<void> {
    try {
      const found = await ask({ limit: PAGE, page });
      if (!found) return;
      store.groups = page === 1 ? found : withPage(store.groups ?? [], found);
      Object.assign(store, { page, noteClosed: false });
      if (found.some(({ items }) => items.some(({ remarks }) => remarks?.[0] === CartRemark.PRICE_UPDATED))) store.pricesChanged = true;
    } catch (error) {
      retryAlert(error, () => read(page));
    }
  }

  /** Finds out what the backend holds of all that is here. Ticks stay. Tells whether it has answered. */
  async function readAgain(): Promise<boolean> {
    const found = await ask({ limit: PAGE * store.page, page: 1 }).catch(() => undefined);
    if (found) store.groups = found;
    return Boolean(found);
  }

  /** Tells the backend a line's quantity, if it doesn't know it, and after what it is being told. Gives whether it agrees. */
  function send(id: string): Promise<boolean> {
    clearTimeout(timers.get(id));
    return inTurn(turnsOf(id), async () => {
      const line = lineBy(id);
      if (!line || line.isLeaving || !isWaiting(line)) return true;
      const { quantity, held } = line;
      const news = tell([id], { quantity });
      // Whoever goes back to the old quantity meanwhile wants that one.
      change(id, { held: quantity, failed: undefined });
      const isHeld = async () => {
        news.failed();
        change(id, { failed: quantity, held });
        return (await readAgain()) && lineBy(id)?.held === quantity;
      };
      const isTold = await CartStore.updateQuantity(id, quantity, isHeld);
      if (isTold) news.arrived();
      else await isHeld();
      return isTold;
    });
  }

  /** Tells the backend all that it doesn't know yet of these lines. */
  const settle = async (some = lines()): Promise<boolean> => (await Promise.all(some.map(({ _id }) => send(_id)))).every(Boolean);

  const cart = {
    store,
    settle,
    readAgain,
    seePrices: () => void (store.pricesChanged = false),
    closeNote: () => void (store.noteClosed = true),

    /** Begins anew, with nothing ticked. */
    async reload(): Promise<void> {
      cart.tick(false);
      let reading = Promise.resolve();
      // What still travels may fail, or be a new line.
      follow(() => {
        for (const group of store.groups ?? []) group.items = group.items.map(withoutFailed);
        void reading.then(readAgain);
      });
      void settle();
      reading = read(1);
      await reading;
    },
    /** Makes up for what has failed: a change, a reading, or the next page. */
    async tryAgain(): Promise<void> {
      void settle();
      if ((await readAgain()) && store.hasNextPage) await read(store.page + 1);
    },
    async loadMore(): Promise<void> {
      if (!store.loading && store.hasNextPage) await read(store.page + 1);
    },

    tick(isTicked: boolean, belongs: (line: Line, group: Group) => boolean = () => true): void {
      for (const group of store.groups ?? []) for (const line of group.items) if (belongs(line, group)) line.isTicked = isTicked;
    },

    setQuantity(id: string, asked: Quantity): void {
      const line = lineBy(id);
      if (!line) return;
      const count = countIn(asked);
      line.entry = count === undefined ? String(asked) : undefined;
      if (count === undefined) return;
      line.quantity = count;
      clearTimeout(timers.get(id));
      timers.set(id, setTimeout(() => void send(id), PAUSE));
    },

    /** A field that was left without a number shows the last one again. */
    leaveField: (id: string) => change(id, { entry: undefined }),

    /** The line keeps its instruction until the backend has the new one. */
    async setConsent(id: string, consent: ItemConsent): Promise<void> {
      await inTurn(turnsOf(id), async () => {
        const line = lineBy(id);
        if (!line) return;
        const before = line.consent;
        const news = tell([id], { consent });
        const isKept = async () => {
          news.failed();
          return (await readAgain()) && lineBy(id)?.consent === consent;
        };
        // A quantity that the backend doesn't know yet is sent by itself.
        const isTold = await CartStore.updateConsent(id, { consent, quantity: line.held }, isKept);
        if (isTold) news.arrived();
        else news.failed();
        change(id, { consent: isTold ? consent : before });
      });
    },

    async remove(ids: readonly string[]): Promise<void> {
      const going = () => lines().filter(({ _id }) => ids.includes(_id));
      const mark = (isLeaving: boolean) => going().forEach((line) => (line.isLeaving = isLeaving));
      const news = tell(ids, { isLeaving: true });
      mark(true);
      const isGone = async () => {
        news.failed();
        return (await readAgain()) && !going().length;
      };
      if (!(await inTurn(ids.flatMap(turnsOf), () => CartStore.removeProduct([...ids], isGone)))) {
        news.failed();
        mark(false);
        await readAgain();
        return;
      }
      news.arrived();
      for (const group of store.groups ?? []) group.items = group.items.filter(({ _id }) => !ids.includes(_id));
      store.groups = store.groups?.filter(({ items }) => items.length > 0);
      showAlert({ title: 'Remove success' });
      // What follows has moved up into the pages that are here.
      if (store.hasNextPage) await readAgain();
    },
  };
  return cart;
}
