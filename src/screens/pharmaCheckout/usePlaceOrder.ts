import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';

import { useAction } from '../../components/useAction';
import { PharmaOrderList } from '../../graphql/OrderListQueries';
import { CREATE_ORDER_DETAILS, INITIALIZE_PAYMENT_MEDECINE_DELIVERY, type PricedOrder } from '../../graphql/pharmacyCheckoutQueries';
import type { FetchUserDataV2Query } from '../../graphql/pharmacyCheckoutQueries.generated';
import { goToOrders, resetTo } from '../../navigation/navigationRef';
import { showAlert } from '../../platform/alert';
import { client } from '../../services/client';
import { Refused } from '../../services/failure';
import { findPayment } from '../../services/payments/consultation';
import { usePayment } from '../../services/payments/usePayment';
import { CheckoutStore } from '../../stores/CheckoutStore';
import { paysByCard, PaymentStore } from '../../stores/PaymentStore';
import { errorText } from '../../utils/errorText';
import { wait } from '../../utils/wait';
import { destinationOf } from './destination';

const PAUSE = 2000;
/** After that the orders page tells better than a page that waits. */
const PATIENCE = 60_000;

type Buyer = NonNullable<FetchUserDataV2Query['fetchUserDataV2']>;

async function newestOrder(): Promise<string | undefined> {
  const variables = { page: 1, limit: 1, status: 'ongoing_orders' } as const;
  const { data } = await client.query({ query: PharmaOrderList, variables, fetchPolicy: 'no-cache' });
  return data?.pharmaOrderList?.docs?.[0]?.pharmacyDetails?._id;
}

/** Pays for the order and waits for the pharmacies to take it. The backend creates the orders once they are paid. */
export function usePlaceOrder(priced: PricedOrder | undefined, buyer: Buyer | undefined) {
  const navigation = useNavigation();
  /** Of the last attempt. Without its transaction only a new order can tell whether it was paid. */
  const attempt = useRef<{ before?: string; transactionId?: string }>(undefined);
  const amount = priced?.amountToPay ?? 0;

  async function start(method: string) {
    const address = priced?.selectedAddress;
    if (!address || !buyer) throw new Refused('Please choose a delivery address.');
    const { payload, itemIds, addressId, voucherCode } = CheckoutStore.store;
    const { tokenId, authenticationId, cardBin, paymentMethod } = PaymentStore.store;
    attempt.current = { before: await newestOrder().catch(() => undefined) };
    const code = voucherCode?.toLowerCase() ?? '';
    const { data } = await client.mutate({
      mutation: INITIALIZE_PAYMENT_MEDECINE_DELIVERY,
      variables: {
        input: {
          serviceType: 'medicine_delivery',
          method,
          platform: 'NATIVE',
          tokenId: paysByCard(paymentMethod) ? tokenId : null,
          authenticationId: paysByCard(paymentMethod) ? authenticationId : null,
          voucherCode: code,
          itemIds: [...itemIds],
          addressId,
        },
        ...destinationOf(address, buyer),
        documents: payload.documents.map(({ id: _, ...document }) => document),
        voucherCode: code,
        prescriptionIds: [...payload.prescriptionId],
        externalIds: payload.externalIds?.map(({ id, name }) => ({ id, name })),
        ...(paysByCard(paymentMethod) && { bin: cardBin }),
      },
    });
    const { paymentInfo, errors } = data?.initializePaymentMedicineDelivery ?? {};
    if (!paymentInfo?.transactionId) throw new Refused(errors?.[0]?.message ?? 'Your order could not be started.');
    attempt.current.transactionId = paymentInfo.transactionId;
    return paymentInfo;
  }

  async function find() {
    if (!attempt.current) return null;
    const { transactionId, before } = attempt.current;
    if (transactionId) return findPayment(transactionId);
    const newest = await newestOrder();
    if (newest && newest !== before) return { paymentId: null, outcome: 'captured' as const };
    throw new Error('Nobody knows yet.');
  }

  /** The pharmacies answer after the payment. Nothing that they haven't said counts as refused. */
  async function waitForPharmacies() {
    // A wallet's page has nothing more to say.
    navigation.navigate('PharmaCheckout');
    const transactionId = attempt.current?.transactionId;
    for (let waited = 0; transactionId && priced && waited < PATIENCE; waited += PAUSE) {
      const reply = await client.query({ query: CREATE_ORDER_DETAILS, variables: { transactionId }, fetchPolicy: 'network-only' }).catch(() => undefined);
      const created = reply?.data?.pharmaCreateOrderDetails;
      if (created?.failedOrdersData?.length || created?.successfulOrdersData?.length) {
        PaymentStore.resetPayment();
        return resetTo('Dashboard', { name: 'TransactionOrderPayment', params: { priced, created, transactionId } });
      }
      await wait(PAUSE);
    }
    showAlert({ title: 'Your order is being processed', message: 'Your payment went through. The pharmacies take a little longer: follow your order here.' });
    return goToOrders();
  }

  const { stage, pay, chooseAgain } = usePayment({ amount, service: 'pharmacy', start, find, onPaid: () => void waitForPharmacies() });
  const { run, busy } = useAction(pay, { spinner: false, onFailure: (failure) => showAlert({ title: 'Something went wrong!', message: errorText(failure) }) });
  return { stage, pay: run, busy, chooseAgain, leave: () => navigation.navigate('Dashboard') };
}
