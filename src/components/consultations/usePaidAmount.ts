import { useBill } from './useBill';

/** What a consultation has cost; nothing until that is known. */
export const usePaidAmount = (transactionId: string | null | undefined): number | undefined => useBill(transactionId).paid;
