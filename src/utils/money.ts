/** Pesos with two decimals. What isn't an amount shows nothing, never a wrong price. */
export function peso(amount: number | string | null | undefined): string {
  const value = amount === '' || amount == null ? NaN : Number(amount);
  return Number.isFinite(value) ? `₱${value.toFixed(2)}` : '';
}

/** A price as the backend wrote it, after its sign; nothing where the backend gave none. */
export const asWritten = (sign: string, price: unknown): string => (price == null || price === '' ? '' : `${sign}${price as number | string}`);

/** For fees: nothing to pay reads "FREE". */
export function pesoOrFree(fee: number | string | null | undefined): string {
  return peso(fee) && Number(fee) === 0 ? 'FREE' : peso(fee);
}

/** What a discount takes off. A text comes as the backend rounded it. */
export const lessened = (discount: number | string | null | undefined): string =>
  `-₱${typeof discount === 'number' && discount ? discount.toFixed(2) : discount || ''}`;
