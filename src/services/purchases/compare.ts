import type { FoundPayment } from '../payments/readPayment';
import type { Purchase, Started, StartedLine } from './startedPurchases';

type Named = { kind: string; plan?: string | number; subscription?: number; eventId?: string };

/** What it is for, where that isn't the lines of an order. */
const subjectOf = ({ kind, plan, subscription, eventId }: Named) => JSON.stringify([kind, plan, subscription, eventId]);

/** Whether they are for any of the same lines, or for the same package, plan or consultation. `by` "sku": also for lines that were put into the cart anew. */
export function isSamePurchase(one: Purchase, other: Purchase, by: 'id' | 'sku' = 'id'): boolean {
  if (one.kind === 'medicines' && other.kind === 'medicines') return one.lines.some((line) => other.lines.some((its) => its[by] === line[by]));
  return subjectOf(one) === subjectOf(other);
}

/**
 * What of `one` another payment was for, given that it is for some of the same: its lines, and of a later payment the same
 * medicines, too. Whoever ordered them before wanted more.
 */
export const partsIn = (other: Started, one: Started): string[] =>
  other.kind === 'medicines' ? other.lines.flatMap(({ id, sku }) => (other.at >= one.at ? [id, sku] : [id])) : [];

/** Whether those parts are all that it was for. What has no lines has none. */
export const isAmong = (one: Purchase, parts: readonly string[] | undefined): boolean =>
  parts !== undefined && (one.kind !== 'medicines' || one.lines.every(({ id, sku }) => parts.includes(id) || parts.includes(sku)));

const isSameLine = (one: StartedLine, other: StartedLine): boolean =>
  one.id === other.id && one.sku === other.sku && one.quantity === other.quantity && (one.consent === undefined || one.consent === other.consent);

/** How what is wanted now differs from an earlier purchase. */
export function changeSince(earlier: Purchase, wanted: Purchase): FoundPayment['change'] {
  if (earlier.kind === 'medicines' && wanted.kind === 'medicines') {
    if (earlier.lines.some(({ id }) => !wanted.lines.some((line) => line.id === id))) return 'more';
    const isSame = wanted.lines.every((line) => earlier.lines.some((its) => isSameLine(its, line)));
    if ((earlier.goods && earlier.goods !== wanted.goods) || !isSame) return 'order';
  }
  return 'digest' in earlier && 'digest' in wanted && earlier.digest !== wanted.digest ? 'discount' : undefined;
}
