import { toAmount } from '../../../utils/money';

type Quote = { preterminationFee?: number | string | null } | null | undefined;

/** What leaving costs, in pesos. Only a number is a fee: without one nobody knows what is due. */
export const feeOf = (quote: Quote): number | undefined => toAmount(quote?.preterminationFee);
