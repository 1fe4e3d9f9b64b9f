import type { FoundPayment } from '../payments/readPayment';
import type { Purchase, StartedLine } from './startedPurchases';

type Named = { kind: string; plan?: string | number; subscription?: number; eventId?: string };

/** What it is for, where that isn't the lines of an order. */
const subjectOf = ({ kind, plan, subscription, eventId }: Named) => JSON.stringify([kind, plan, subscription, eventId]);

/** Whether they are for any of the same lines, or for the same package, plan or consultation. `by` "sku": also for lines that were put into the cart anew. */
export function isSamePurchase(one: Purchase, other: Purchase, by: 'id' | 'sku' = 'id'): boolean {
  if (one.kind === 'medicines' && other.kind === 'medicines') return one.lines.some((line) => other.lines.some((its) => its[by] === line[by]));
  return subjectOf(one) === subjectOf(other);
}

/** Whether whoever has bought the same otherwise has all of it. */
export const isWithin = (one: Purchase, bought: Purchase): boolean =>
  one.kind !== 'medicines' || bought.kind !== 'medicines' || one.lines.every(({ sku }) => bought.lines.some((its) => its.sku === sku));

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
