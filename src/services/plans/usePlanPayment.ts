import { useLayoutEffect, useRef } from 'react';

import type { HeldPlan } from '../../graphql/AccountQueries';
import { PaymentStore } from '../../stores/PaymentStore';
import { failureKind, NotSent, Refused } from '../failure';
import type { PaymentOrder } from '../payments/payment';
import { usePayment } from '../payments/usePayment';
import { inDoubt, type StartedPlan, startedPurchases } from '../purchases/startedPurchases';
import { readPaid } from './readPaid';

type Card = { tokenId: string; authenticationId: string };

type PlanOrder<Result> = Pick<PaymentOrder, 'askPrice' | 'onCardRefused'> & {
  /** Kept on the phone until its outcome is known and read. */
  change: StartedPlan;
  /** In pesos, by the last answer. */
  amount: number;
  /** Has the backend charge the card and change the plans. */
  send: (card: Card) => Promise<Result>;
  /** Reads from the backend's plans whether it has happened. Raises what kept the answer away. */
  find: () => Promise<Result | undefined>;
  /** Called once, when the backend has both: the money and the change. `paid`, in pesos, is absent where nobody knows it. */
  onPaid: (result: Result, paid: number | undefined) => void;
};

/** Pays by card for a change of one's plans. There is no payment to ask for, so the plans themselves tell what became of it. */
export function usePlanPayment<Result extends Pick<HeldPlan, 'recurringPaymentId'>>({
  change, amount, askPrice, onCardRefused, send, find, onPaid,
}: PlanOrder<Result>) {
  const result = useRef<Result>(undefined);
  const paid = useRef<number>(undefined);

  const readStarted = async () => (await startedPurchases.of(change.kind)).filter((one) => Object.entries(change).every(([name, value]) => one[name as keyof typeof one] === value));

  async function look() {
    const [started] = await readStarted();
    result.current = await find();
    if (result.current === undefined) return started ? inDoubt(started) : null;
    paid.current = await readPaid(result.current, started);
    return { paymentId: null, outcome: 'captured' } as const;
  }

  /** What is due may have changed while the bank asked. Where nothing is due any more, nothing is charged. */
  async function readDue(): Promise<number> {
    if (!askPrice) return amount;
    const due = await askPrice().catch(() => undefined);
    if (due === undefined) throw new NotSent('We couldn’t read the current price.');
    if (due > 0 && due !== amount) throw new Refused('The price has changed. Nothing has been paid yet.');
    return due;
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
      const due = await readDue();
      const id = await startedPurchases.add({ ...change, method: 'CARD', amount: due });
      try {
        result.current = await send({ tokenId, authenticationId });
        paid.current = due;
      } catch (failure) {
        const kind = failureKind(failure);
        // A bad line repeats requests: the first may have brought what the second is refused for.
        const isNothing = kind === 'not sent' || (kind === 'refused' && (await find().catch(() => null)) === undefined);
        if (isNothing) await startedPurchases.remove(id);
        throw failure;
      }
      return { status: 'CAPTURED' };
    },
    find: look,
    onPaid() {
      void readStarted().then((all) => all.forEach(({ id }) => void startedPurchases.tell(id)));
      if (result.current !== undefined) onPaid(result.current, paid.current);
    },
  });
  // What another checkout chose has no say here. Before the payment block chooses the first card.
  useLayoutEffect(() => PaymentStore.resetPayment(), []);
  return payment;
}
