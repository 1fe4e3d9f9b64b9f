import { useLayoutEffect, useRef } from 'react';

import { PaymentStore } from '../../stores/PaymentStore';
import { failureKind, Refused } from '../failure';
import type { PaymentOrder } from '../payments/payment';
import { usePayment } from '../payments/usePayment';
import { startedPlans } from './startedPlans';

type Card = { tokenId: string; authenticationId: string };

type PlanOrder<Result> = Pick<PaymentOrder, 'askPrice' | 'onCardRefused'> & {
  /** Tells one change of somebody's plans from another: "leave 42". */
  name: string;
  /** In pesos, by the last answer. */
  amount: number;
  /** Has the backend charge the card and change the plans. */
  send: (card: Card) => Promise<Result>;
  /** Reads from the backend's plans whether it has happened. Raises what kept the answer away. */
  find: () => Promise<Result | undefined>;
  /** Called once, when the backend has both: the money and the change. Without `paid`, in pesos, it came another way. */
  onPaid: (result: Result, paid: number | undefined) => void;
};

/** Pays by card for a change of one's plans. There is no payment to ask for, so the plans themselves tell what became of it. */
export function usePlanPayment<Result>({ name, amount, askPrice, onCardRefused, send, find, onPaid }: PlanOrder<Result>) {
  const result = useRef<Result>(undefined);
  const paid = useRef<number>(undefined);
  async function look() {
    const started = await startedPlans.of(name);
    paid.current ??= started?.amount;
    result.current = await find();
    if (result.current !== undefined) return { paymentId: null, outcome: 'captured' } as const;
    return started ? ({ paymentId: null, amount: started.amount, outcome: 'open' } as const) : null;
  }

  const payment = usePayment({
    amount,
    service: 'plan',
    alwaysByCard: true,
    askPrice,
    onCardRefused,
    helpPage: 'Transaction Failed In Subscription Payment Process',
    async start() {
      const { tokenId, authenticationId } = PaymentStore.store;
      if (!tokenId || !authenticationId) throw new Refused('Please choose a card.');
      const earlier = await startedPlans.of(name);
      await startedPlans.keep(name, { amount });
      paid.current = amount;
      try {
        result.current = await send({ tokenId, authenticationId });
      } catch (failure) {
        if (failureKind(failure) !== 'unanswered') {
          // Should the change be there all the same, this payment hasn't brought it.
          paid.current = earlier?.amount;
          await startedPlans.keep(name, earlier);
        }
        throw failure;
      }
      return { status: 'CAPTURED' };
    },
    find: look,
    onPaid() {
      void startedPlans.keep(name, undefined);
      if (result.current !== undefined) onPaid(result.current, paid.current);
    },
  });
  // What another checkout chose has no say here. Before the payment block chooses the first card.
  useLayoutEffect(() => PaymentStore.resetPayment(), []);
  return payment;
}
