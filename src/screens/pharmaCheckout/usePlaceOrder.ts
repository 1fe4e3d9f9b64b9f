import { useNavigation } from '@react-navigation/native';

import { useAction } from '../../components/useAction';
import type { CreatedOrders, PricedOrder } from '../../graphql/pharmacyCheckoutQueries';
import { goToOrders, resetTo } from '../../navigation/navigationRef';
import { useIsMounted } from '../../navigation/useIsMounted';
import { showAlert } from '../../platform/alert';
import { Refused } from '../../services/failure';
import { type FoundOrder, lookForOrder } from '../../services/orders/lookForOrder';
import { isPending } from '../../services/payments/readPayment';
import { usePayment } from '../../services/payments/usePayment';
import { type StartedOf, startedPurchases } from '../../services/purchases/startedPurchases';
import { isCardSpent, PaymentStore } from '../../stores/PaymentStore';
import { errorText } from '../../utils/errorText';
import { toAmount } from '../../utils/money';
import { wait } from '../../utils/wait';
import { endOrder } from './endOrder';
import { ORDER_RESULT } from './result/OrderResult';
import { findOrderPayment, hasSameAddress, isShown, readStarted, type Shown, startOrder, withoutLines } from './startOrder';

const PAUSE = 2000;
/** After that the orders page tells better than a page that waits. */
const PATIENCE = 60_000;

/** Pays for the order and waits for the pharmacies to take it. The backend creates the orders once they are paid. */
export function usePlaceOrder(shown: Shown, readPrice: () => Promise<PricedOrder | null | undefined>) {
  const navigation = useNavigation();
  const isMounted = useIsMounted();

  async function show(started: StartedOf<'medicines'>, created: CreatedOrders, { transactionId = '', payment }: FoundOrder) {
    // An order from before a restart may have been another one.
    const priced = (await isShown(started, shown)) ? shown.priced : undefined;
    if (!isMounted()) return;
    // What another phone has bought leaves this one's payment open: it stays in sight.
    void (isPending(payment) ? startedPurchases.note(started.id, { isRead: true }) : startedPurchases.tell(started.id));
    resetTo('Dashboard', { name: 'TransactionOrderPayment', params: { priced, created, transactionId } });
  }

  /** Nothing that the pharmacies haven't said counts as refused. */
  async function waitForPharmacies() {
    // A wallet's page has nothing more to say.
    navigation.navigate('PharmaCheckout');
    const started = await readStarted();
    for (let waited = 0; waited < PATIENCE && isMounted(); waited += PAUSE) {
      for (const one of started) {
        const found = await lookForOrder(one).catch(() => undefined);
        if (found?.created) return show(one, found.created, found);
      }
      await wait(PAUSE);
    }
    if (!isMounted()) return;
    showAlert({ title: 'Your order is being processed', message: 'Your payment went through. The pharmacies take a little longer: follow your order here.' });
    goToOrders();
    endOrder();
  }

  const { stage, transactionId, isExpired, pay, chooseAgain } = usePayment({
    amount: toAmount(shown.priced?.amountToPay) ?? 0,
    service: 'pharmacy',
    helpPage: ORDER_RESULT,
    async askPrice() {
      const priced = await readPrice().catch(async (failure) => {
        throw await withoutLines(failure);
      });
      // It may have been corrected on another phone: nobody orders to a door that they haven't seen.
      if (priced && !hasSameAddress(priced, shown)) throw new Refused('Your delivery address has changed. Please look at it before you pay.');
      return toAmount(priced?.amountToPay);
    },
    start: (method) => startOrder(shown, method),
    find: () => findOrderPayment(shown),
    onPaid: () => void waitForPharmacies(),
  });

  const { run, busy } = useAction(pay, {
    spinner: false,
    onFailure(failure) {
      // It never began: the order is as it was.
      chooseAgain();
      showAlert({ title: errorText(failure) });
    },
  });

  return {
    stage,
    transactionId,
    isExpired,
    pay: run,
    busy,
    chooseAgain,
    /** After a failure: back to the order, and on from there. */
    /** After a failure: back to the order, and on from there as long as there is something to pay with. */
    tryAgain() {
      chooseAgain();
      if (!isCardSpent(PaymentStore.store)) void run();
    },
  };
}
