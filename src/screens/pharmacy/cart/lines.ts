import type { Quantity } from '../../../components/lists/QuantityBox';
import type { CartLine, StoreGroup } from '../../../graphql/CartQueries';
import { newsSince } from '../../../stores/cartNews';

/** What the backend notes on a line. */
export const CartRemark = { PRICE_UPDATED: 'price updated', STORE_UPDATED: 'store updated', OOS: 'out of stock' } as const;

/** A line of the cart as the person has it before them. */
export type Line = Omit<CartLine, 'quantity'> & {
  /** How many the person wants. */
  quantity: number;
  /** How many the backend holds, as far as is known, or is being told. */
  held: number;
  /** How many it didn't take, or didn't answer to, until it has said what it holds. */
  failed?: number;
  /** What stands in the quantity's field while it isn't a number of packs. */
  entry?: string;
  isTicked: boolean;
  isOutOfStock: boolean;
  /** Taken out; it goes once the backend has agreed. */
  isLeaving: boolean;
  /** The backend's own word, and when it was asked for. */
  answer: { line: CartLine; asked: number };
};

export type Group = { store: NonNullable<StoreGroup['store']>; items: Line[] };

/** The backend has to hear of its quantity. */
export const isWaiting = ({ quantity, held, failed }: Line): boolean => quantity !== held || failed !== undefined;

/** What the person has done to a line that was here already outlives the backend's answer, but for a quantity that failed. */
function lineOf(answer: Line['answer'], before?: Line): Line {
  const { line, asked } = answer;
  const { isLeaving = false, ...news } = newsSince(asked, line._id);
  const held = news.quantity ?? line.quantity ?? 1;
  return {
    ...line,
    ...news,
    held,
    quantity: before && isWaiting(before) && before.quantity !== before.failed ? before.quantity : held,
    entry: before?.entry,
    isTicked: before?.isTicked ?? false,
    isOutOfStock: line.remarks?.[0] === CartRemark.OOS,
    isLeaving,
    answer,
  };
}

/** A line without what the backend was told in vain since it answered. What is still to be sent again stays. */
export const withoutFailed = (line: Line): Line => (line.failed === undefined ? lineOf(line.answer, line) : line);

/** `asked`: when the answer was asked for. What it doesn't know yet of a line is added. */
export function groupsOf(docs: readonly StoreGroup[], known: readonly Group[], asked: number): Group[] {
  const before = new Map(known.flatMap(({ items }) => items.map((line) => [line._id, line])));
  return docs.flatMap(({ store, items }) => (store ? [{ store, items: (items ?? []).map((line) => lineOf({ line, asked }, before.get(line._id))) }] : []));
}

/** A later page joins what is here: no pharmacy shows twice. */
export function withPage(known: readonly Group[], page: readonly Group[]): Group[] {
  const fresh = new Map(page.map((group) => [group.store._id, group]));
  const kept = known.map((group) => fresh.get(group.store._id) ?? group);
  const ids = new Set(known.map(({ store }) => store._id));
  return [...kept, ...page.filter(({ store }) => !ids.has(store._id))];
}

type Priced = { sku: { skuPrice: number | null } | null; quantity: number; entry?: string };

/** A line whose field stands empty costs nothing meanwhile. Without a price nobody knows what it costs: then no sum shows. */
const centavosOf = ({ sku, quantity, entry }: Priced): number => (entry === undefined ? Math.round((sku?.skuPrice ?? NaN) * 100) * quantity : 0);

export const priceOf = (line: Priced): number => centavosOf(line) / 100;

/** In pesos, summed in whole centavos. */
export const amountOf = (lines: readonly Priced[]): number => lines.reduce((sum, line) => sum + centavosOf(line), 0) / 100;

/** The packs that a field asks for; nothing when it is empty or says 0. */
export function countIn(asked: Quantity): number | undefined {
  const count = Math.trunc(Number(asked));
  return count > 0 ? count : undefined;
}
