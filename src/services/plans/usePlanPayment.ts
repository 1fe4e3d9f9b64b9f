import { useLayoutEffect, useRef } from 'react';

import { PaymentStore } from '../../stores/PaymentStore';
import { NotSent, Refused } from '../failure';
import { beforePaying, NOTHING_PAID } from '../payments/beforePaying';
import type { PaymentOrder } from '../payments/paymentOrder';
import { usePayment } from '../payments/usePayment';
import { findEarlierPurchase } from '../purchases/tell';
import { type PlanChange, startedPurchases } from '../purchases/startedPurchases';

type Card = { tokenId: string; authenticationId: string };

type Bought<Plan> = {
  plan: Plan;
  /** In pesos; absent where nobody knows it. */
  paid?: number;
  /** For its `Receipt`. */
  purchase?: string;
};

type PlanOrder<Plan> = Pick<PaymentOrder, 'askPrice' | 'onCardRefused'> & {
  /** Kept on the phone until its outcome is known and read. */
  change: PlanChange;
  /** In pesos, by the last answer. */
  amount: number;
  /** Has the backend charge the card and change the plans. */
  send: (card: Card) => Promise<Plan>;
  /** Called once, when the backend has both: the money and the change. */
  onPaid: (bought: Bought<Plan>) => void;
};

/** Pays by card for a change of one's plans. There is no payment to ask for, so the plans themselves tell what became of it. */
export function usePlanPayment<Plan>({ change, amount, askPrice, onCardRefused, send, onPaid }: PlanOrder<Plan>) {
  const bought = useRef<Bought<Plan>>(undefined);

  async function find() {
    const earlier = await findEarlierPurchase(change);
    if (earlier?.result && 'plan' in earlier.result) {
      const { plan, paid } = earlier.result;
      // What a change brings is told by its kind.
      bought.current = { plan: plan as Plan, paid, purchase: earlier.id };
    }
    return earlier?.payment ?? null;
  }

  /** What is due may have changed while the bank asked. Where nothing is due any more, nothing is charged. */
  async function readDue(): Promise<number> {
    if (!askPrice) return amount;
    const due = await beforePaying(askPrice);
    if (due === undefined) throw new NotSent(`We couldn’t read the current price. ${NOTHING_PAID}`);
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
      await startedPurchases.begin(
        { ...change, method: 'CARD', amount: due },
        async (id) => void (bought.current = { plan: await send({ tokenId, authenticationId }), paid: due, purchase: id }),
        async () => {
          const found = await find().catch(() => null);
          return found !== null && found.outcome !== 'captured';
        },
      );
      return { status: 'CAPTURED' };
    },
    find,
    onPaid: () => void (bought.current && onPaid(bought.current)),
  });
  // What another checkout chose has no say here. Before the payment block chooses the first card.
  useLayoutEffect(() => PaymentStore.resetPayment(), []);
  return payment;
}
