import { useEffect, useState } from 'react';

import { GET_TRANSACTION_SNAPSHOT } from '../../graphql/ConsultationQueries';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { findPayment } from '../../services/payments/readPayment';
import { toAmount } from '../../utils/money';
import { wait } from '../../utils/wait';

const PAUSE = 3000;
const TRIES = 5;

/**
 * What a consultation has cost. The backend may write the bill a while after the payment: it is asked for again then,
 * and `amount` is unknown until it is there. Without any payment the amount is 0.
 */
export function useBill(transactionId: string | null | undefined) {
  const { data, error, refetch } = useFreshQuery(GET_TRANSACTION_SNAPSHOT, transactionId ? { variables: { transactionId } } : undefined);
  const billed = toAmount(data?.transactionSnapshot?.paymentDetails?.amount?.value as string);
  const isIncomplete = data !== undefined && billed === undefined;
  const [payment, setPayment] = useState<'none' | { amount?: number }>();

  useEffect(() => {
    if (!isIncomplete || !transactionId) return undefined;
    let isHere = true;
    async function lookAgain(id: string) {
      for (let tries = 0; isHere && tries < TRIES; tries += 1) {
        const found = await findPayment(id).catch(() => undefined);
        if (!isHere) return;
        // Who has paid, the payment tells. Without an answer nobody reads that nothing was paid.
        const isNone = found === null || (found !== undefined && found.outcome !== 'captured');
        setPayment(isNone ? 'none' : { amount: found?.amount });
        if (isNone) return;
        await wait(PAUSE);
        if (isHere) await refetch().catch(() => undefined);
      }
    }
    void lookAgain(transactionId);
    return () => void (isHere = false);
  }, [isIncomplete, transactionId, refetch]);

  const isUnpaid = transactionId === null || (isIncomplete && payment === 'none');
  const made = isIncomplete && payment !== 'none' ? payment : undefined;
  return {
    bill: data,
    amount: isUnpaid ? 0 : billed,
    /** What was paid, also where there will be no bill: the consultation was over before its money came. */
    paid: isUnpaid ? 0 : (billed ?? made?.amount),
    /** A bill of nothing: something else than money has paid. */
    isCovered: billed === 0,
    failed: Boolean(error) || made !== undefined,
    refetch,
  };
}
