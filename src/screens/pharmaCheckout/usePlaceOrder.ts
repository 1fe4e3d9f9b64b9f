import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { useAction } from '../../components/useAction';
import type { PricedOrder } from '../../graphql/pharmacyCheckoutQueries';
import { goToOrders, resetTo } from '../../navigation/navigationRef';
import { useIsMounted } from '../../navigation/useIsMounted';
import { showAlert } from '../../platform/alert';
import { failureKind, Refused } from '../../services/failure';
import type { FoundPayment } from '../../services/payments/readPayment';
import { usePayment } from '../../services/payments/usePayment';
import { startedPurchases } from '../../services/purchases/startedPurchases';
import { findEarlierPurchase } from '../../services/purchases/tell';
import { CheckoutStore } from '../../stores/CheckoutStore';
import { IdCardStore } from '../../stores/IdCardStore';
import { isCardSpent, PaymentStore } from '../../stores/PaymentStore';
import { errorText } from '../../utils/errorText';
import { toAmount } from '../../utils/money';
import { wait } from '../../utils/wait';
import { endOrder } from './endOrder';
import { ORDER_RESULT } from './result/OrderResult';
import type { GoneLines } from './result/LinesGone';
import { hasSameAddress, orderOf, readMissing, type Shown, startOrder } from './startOrder';

const PAUSE = 2000;
/** After that the orders page tells better than a page that waits. */
const PATIENCE = 60_000;

/** Whether the person has changed it since. A restart forgets IDs and codes: that one is missing now says nothing. */
const isEarlierOrder = (change: FoundPayment['change']): boolean =>
  change === 'discount' ? Boolean(IdCardStore.store.selectedIdCard ?? CheckoutStore.store.voucherCode) : change !== undefined;

/** Pays for the order and waits for the pharmacies to take it. The backend creates the orders once they are paid. */
export function usePlaceOrder(shown: Shown, priceError: unknown, readPrice: () => Promise<PricedOrder | null | undefined>) {
  const navigation = useNavigation();
  const isMounted = useIsMounted();
  const ordered = useRef<readonly string[]>([]);
  /** The purchase that was found last, and whether the order was changed since. */
  const noted = useRef<string>(undefined);
  const [gone, setGone] = useState<GoneLines>();

  const noteMissing = (ids: string[] | undefined) => void (ids?.length && setGone({ ids, isOrdered: false }));
  // Lines that are in the cart no longer leave the order without a price.
  useEffect(() => {
    if (failureKind(priceError) === 'refused') void readMissing().then(noteMissing);
  }, [priceError]);

  /** As the person saw it last before it was paid: money may come at any time for an order that was changed since. */
  const latest = useRef(shown);
  const findBegun = async (order = shown) => findEarlierPurchase(await orderOf(order));

  function leave() {
    goToOrders();
    endOrder();
  }

  /** Nothing that the pharmacies haven't said counts as refused. */
  async function waitForPharmacies() {
    // A wallet's page has nothing more to say.
    navigation.navigate('PharmaCheckout');
    let purchase: string | undefined;
    for (let waited = 0; waited < PATIENCE && isMounted(); waited += PAUSE) {
      const earlier = await findBegun(latest.current).catch(() => undefined);
      // Whoever looked at it in a page above has read it there, or withdrawn it.
      if (earlier === null && isMounted()) return leave();
      purchase = earlier?.id ?? purchase;
      if (earlier?.result?.kind === 'medicines' && isMounted()) {
        const { created, transactionId: number } = earlier.result;
        const { change } = earlier.payment;
        const priced = change ? undefined : latest.current.priced;
        return resetTo('Dashboard', { name: 'TransactionOrderPayment', params: { purchase: earlier.id, priced, isEarlier: earlier.isPaid && isEarlierOrder(change), created, transactionId: number } });
      }
      await wait(PAUSE);
    }
    if (!isMounted()) return;
    showAlert({ title: 'Your order is being processed', message: 'Your payment went through. The pharmacies take a little longer: follow your order here.' });
    if (purchase) void startedPurchases.note(purchase, { isHeard: true });
    leave();
  }

  const { stage, transactionId, isExpired, pay, chooseAgain } = usePayment({
    amount: toAmount(shown.priced?.amountToPay) ?? 0,
    service: 'pharmacy',
    helpPage: ORDER_RESULT,
    async askPrice() {
      const priced = await readPrice();
      // It may have been corrected on another phone: nobody orders to a door that they haven't seen.
      if (priced && !hasSameAddress(priced, shown)) throw new Refused('Your delivery address has changed. Please look at it before you pay.');
      return toAmount(priced?.amountToPay);
    },
    start: (method) => startOrder(shown, method),
    async find() {
      const earlier = await findBegun();
      ordered.current = earlier?.ordered ?? [];
      const isEarlier = isEarlierOrder(earlier?.payment.change);
      // Whoever has left the checkout gets the receipt from Home, which knows of no change.
      if (earlier?.id && noted.current !== `${earlier.id} ${isEarlier}`) {
        noted.current = `${earlier.id} ${isEarlier}`;
        await startedPurchases.note(earlier.id, { isEarlier });
      }
      return earlier?.payment ?? null;
    },
    onPaid: () => void waitForPharmacies(),
    onGone: () => setGone({ ids: ordered.current, isOrdered: true }),
  });

  useEffect(() => {
    // What is being paid leaves the cart: a price that is asked for then is for what is left.
    if (stage === 'idle' && shown.priced) latest.current = shown;
  }, [shown, stage]);

  const { run, busy } = useAction(pay, {
    spinner: false,
    async onFailure(failure) {
      // It never began: the order is as it was.
      chooseAgain();
      const missing = failureKind(failure) === 'refused' ? await readMissing() : undefined;
      noteMissing(missing);
      if (!missing?.length) showAlert({ title: errorText(failure) });
    },
  });

  return {
    stage,
    /** Lines that can't be ordered any more. */
    gone: stage === 'idle' ? gone : undefined,
    transactionId,
    isExpired,
    pay: run,
    busy,
    chooseAgain,
    /** After a failure: back to the order, and on from there as long as there is something to pay with. */
    tryAgain() {
      chooseAgain();
      if (!isCardSpent(PaymentStore.store)) void run();
    },
  };
}
