import { useRef } from 'react';

import { PaymentStore } from '../../stores/PaymentStore';
import { failureKind, Refused } from '../failure';
import { usePayment } from '../payments/usePayment';
import { startedPlans } from './startedPlans';

type Card = { tokenId: string; authenticationId: string };

type PlanOrder<Result> = {
  /** Tells one change of somebody's plans from another: "leave 42". */
  name: string;
  /** In pesos, by the last answer. */
  amount: number;
  /** Has the backend charge the card and change the plans. */
  send: (card: Card) => Promise<Result>;
  /** Reads from the backend's plans whether it has happened. Raises what kept the answer away. */
  find: () => Promise<Result | undefined>;
  /** Called once, when the backend has both: the money and the change. */
  onPaid: (result: Result) => void;
};

/** Pays by card for a change of one's plans. There is no payment to ask for, so the plans themselves tell what became of it. */
export function usePlanPayment<Result>({ name, amount, send, find, onPaid }: PlanOrder<Result>) {
  const result = useRef<Result>(undefined);

  async function look() {
    result.current = await find();
    if (result.current !== undefined) return { paymentId: null, outcome: 'captured' } as const;
    return (await startedPlans.of(name)) ? ({ paymentId: null, outcome: 'open' } as const) : null;
  }

  return usePayment({
    amount,
    service: 'plan',
    alwaysByCard: true,
    helpPage: 'Transaction Failed In Subscription Payment Process',
    async start() {
      const { tokenId, authenticationId } = PaymentStore.store;
      if (!tokenId || !authenticationId) throw new Refused('Please choose a card.');
      const earlier = await startedPlans.of(name);
      await startedPlans.keep(name, {});
      try {
        result.current = await send({ tokenId, authenticationId });
      } catch (failure) {
        if (failureKind(failure) !== 'unanswered') await startedPlans.keep(name, earlier);
        throw failure;
      }
      return { status: 'CAPTURED' };
    },
    find: look,
    onPaid() {
      void startedPlans.keep(name, undefined);
      if (result.current !== undefined) onPaid(result.current);
    },
  });
}
