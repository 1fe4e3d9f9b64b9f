import type { Quantity } from '../../../components/lists/QuantityBox';
import type { CartLine, StoreGroup } from '../../../graphql/CartQueries';
import { isOutOfStock } from '../../../services/cartLines';

/** A line of the cart as the person has it before them. */
export type Line = Omit<CartLine, 'quantity'> & {
  /** How many the person wants. */
  quantity: number;
  /** How many the backend holds; nothing while nobody knows. */
  held?: number;
  /** What stands in the quantity's field while it isn't a number of packs. */
  entry?: string;
  isTicked: boolean;
  isOutOfStock: boolean;
  /** Taken out; it goes with the next answer. */
  isLeaving: boolean;
};

export type Group = { store: NonNullable<StoreGroup['store']>; items: Line[] };

/** `before`: the line as it is here. `isTouched`: the answer can't tell what has become of the person's changes. */
function lineOf(line: CartLine, isTouched: boolean, before?: Line): Line {
  const { held, consent, isLeaving } = before && isTouched ? before : { held: line.quantity ?? 1, consent: line.consent, isLeaving: false };
  return {
    ...line,
    held,
    consent,
    isLeaving,
    // What the backend hasn't heard yet is still wanted.
    quantity: before && before.quantity !== before.held ? before.quantity : (held ?? 1),
    entry: before?.entry,
    isTicked: before?.isTicked ?? false,
    isOutOfStock: isOutOfStock(line),
  };
}

export function groupsOf(docs: readonly StoreGroup[], known: readonly Line[], touched: ReadonlySet<string>): Group[] {
  const before = new Map(known.map((line) => [line._id, line]));
  return docs.flatMap(({ store, items }) =>
    store ? [{ store, items: (items ?? []).map((line) => lineOf(line, touched.has(line._id), before.get(line._id))) }] : [],
  );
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
