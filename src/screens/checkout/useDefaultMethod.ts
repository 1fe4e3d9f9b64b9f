import { useEffect } from 'react';

import { GET_PAYMENT_METHODS } from '../../graphql/PaymentQueries';
import { client } from '../../services/client';
import { PaymentStore, type PaymentMethod } from '../../stores/PaymentStore';

async function chooseDefault() {
  const { data } = await client.query({ query: GET_PAYMENT_METHODS, fetchPolicy: 'network-only' });
  const name = data?.paymentMethods?.paymentMethods?.find((method) => method?.isDefault)?.name;
  if (name && !PaymentStore.store.paymentMethod) PaymentStore.setPaymentMethod(name as PaymentMethod);
}

/** A checkout starts with the backend's first choice, until the person makes another one. */
export function useDefaultMethod(): void {
  useEffect(() => {
    PaymentStore.resetPayment();
    // Without it the person chooses.
    chooseDefault().catch(console.warn);
  }, []);
}
