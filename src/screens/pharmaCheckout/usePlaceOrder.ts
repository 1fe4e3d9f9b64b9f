import { useNavigation } from '@react-navigation/native';
import { randomUUID } from 'expo-crypto';
import { useRef } from 'react';

import { useAction } from '../../components/useAction';
import { CREATE_ORDER_DETAILS, type CreatedOrders, type PricedOrder } from '../../graphql/pharmacyCheckoutQueries';
import { goToOrders, resetTo } from '../../navigation/navigationRef';
import { useIsMounted } from '../../navigation/useIsMounted';
import { showAlert } from '../../platform/alert';
import { client } from '../../services/client';
import { type StartedOrder, startedOrders } from '../../services/orders/startedOrders';
import { usePayment } from '../../services/payments/usePayment';
import { CheckoutStore } from '../../stores/CheckoutStore';
import { errorText } from '../../utils/errorText';
import { toAmount } from '../../utils/money';
import { wait } from '../../utils/wait';
import { endOrder } from './endOrder';
import { ORDER_RESULT } from './result/OrderResult';
import { type Buyer, findOrderPayment, isInDoubt, isPlaced, startOrder } from './startOrder';

const PAUSE = 2000;
/** After that the orders page tells better than a page that waits. */
const PATIENCE = 60_000;

const askWhetherToOrderAgain = () =>
  new Promise<boolean>((answer) =>
    showAlert({
      title: 'Your earlier order got no answer',
      message: 'It may have been placed and paid. Please look among your orders before you order the same again.',
      buttons: [
        { text: 'Order again', style: 'destructive', onPress: () => answer(true) },
        { text: 'See my orders', onPress: () => answer(false) },
      ],
    }),
  );

/** What the pharmacies made of an order; nothing as long as none has answered. */
async function readCreated(transactionId: string): Promise<CreatedOrders | undefined> {
  const reply = await client.query({ query: CREATE_ORDER_DETAILS, variables: { transactionId }, fetchPolicy: 'no-cache' }).catch(() => undefined);
  const created = reply?.data?.pharmaCreateOrderDetails;
  return created?.failedOrdersData?.length || created?.successfulOrdersData?.length ? created : undefined;
}

/** Pays for the order and waits for the pharmacies to take it. The backend creates the orders once they are paid. */
export function usePlaceOrder(priced: PricedOrder | undefined, buyer: Buyer | undefined) {
  const navigation = useNavigation();
  const isMounted = useIsMounted();
  /** The last attempt of this checkout. */
  const attempt = useRef<string>(undefined);

  function show({ id, transactionId = '' }: StartedOrder, created: CreatedOrders) {
    void startedOrders.remove(id);
    // An order from before a restart may have had another price.
    const params = { priced: id === attempt.current ? priced : undefined, created, transactionId };
    resetTo('Dashboard', { name: 'TransactionOrderPayment', params });
  }

  function leave() {
    goToOrders();
    endOrder();
  }

  /** Nothing that the pharmacies haven't said counts as refused. */
  async function waitForPharmacies() {
    // A wallet's page has nothing more to say.
    navigation.navigate('PharmaCheckout');
    const started = await startedOrders.of(CheckoutStore.store.itemIds);
    const doubtful = started.find(isInDoubt);
    if (doubtful) {
      // It was found among the orders: the pharmacies have it.
      void startedOrders.remove(doubtful.id);
      showAlert({ title: 'Your order has been placed', message: 'It took us a moment to hear of it. Follow it here.' });
      return leave();
    }
    for (let waited = 0; waited < PATIENCE && started.some(({ transactionId }) => transactionId); waited += PAUSE) {
      for (const one of started) {
        const created = one.transactionId && (await readCreated(one.transactionId));
        if (!isMounted()) return;
        if (created) return show(one, created);
      }
      await wait(PAUSE);
      if (!isMounted()) return;
    }
    showAlert({ title: 'Your order is being processed', message: 'Your payment went through. The pharmacies take a little longer: follow your order here.' });
    leave();
  }

  const { stage, transactionId, isExpired, pay, chooseAgain } = usePayment({
    amount: toAmount(priced?.amountToPay) ?? 0,
    service: 'pharmacy',
    helpPage: ORDER_RESULT,
    start: (method) => startOrder((attempt.current = randomUUID()), priced, buyer, method),
    find: findOrderPayment,
    onPaid: () => void waitForPharmacies(),
  });

  const { run, busy } = useAction(
    async () => {
      const doubtful = (await startedOrders.of(CheckoutStore.store.itemIds)).find(isInDoubt);
      if (doubtful && !(await isPlaced(doubtful))) {
        if (!(await askWhetherToOrderAgain())) return goToOrders;
        await startedOrders.remove(doubtful.id);
      }
      return pay();
    },
    {
      spinner: false,
      onFailure(failure) {
        // It never began: the order is as it was.
        chooseAgain();
        showAlert({ title: errorText(failure) });
      },
    },
  );

  return {
    stage,
    transactionId,
    isExpired,
    pay: run,
    busy,
    chooseAgain,
    /** After a failure: back to the order, and on from there. */
    tryAgain() {
      chooseAgain();
      void run();
    },
  };
}
