type Quote = { preterminationFee?: unknown } | null | undefined;

/** What leaving costs, in pesos. Only a number is a fee: without one nobody knows what is due. */
export function feeOf(quote: Quote): number | undefined {
  const fee = quote?.preterminationFee;
  const value = typeof fee === 'string' && fee.trim() === '' ? NaN : Number(fee ?? NaN);
  return Number.isFinite(value) ? value : undefined;
}
