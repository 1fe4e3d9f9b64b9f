import { useBill } from './useBill';

/** What a consultation has cost, by its bill; nothing until that is known. */
export const usePaidAmount = (transactionId: string | null | undefined): number | undefined => useBill(transactionId).amount;
