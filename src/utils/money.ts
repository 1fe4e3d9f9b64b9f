export type Money = number | string | null | undefined;

/** To reckon with: the backend writes some amounts as text. Nothing for what is no amount. */
export function toAmount(money: Money): number | undefined {
  const value = money == null || String(money).trim() === '' ? NaN : Number(money);
  return Number.isFinite(value) ? value : undefined;
}

/** Pesos with two decimals. What isn't an amount shows nothing, never a wrong price. */
export function peso(money: Money): string {
  const amount = toAmount(money);
  return amount === undefined ? '' : `₱${amount.toFixed(2)}`;
}

/** A price as the backend wrote it, after its sign; nothing where the backend gave none. */
export const asWritten = (sign: string, price: unknown): string => (price == null || price === '' ? '' : `${sign}${price as number | string}`);

/** For fees: nothing to pay reads "FREE". */
export function pesoOrFree(fee: Money): string {
  return peso(fee) && Number(fee) === 0 ? 'FREE' : peso(fee);
}

/** What a discount takes off. A text comes as the backend rounded it. */
export const lessened = (discount: Money): string =>
  `-₱${typeof discount === 'number' && discount ? discount.toFixed(2) : discount || ''}`;
