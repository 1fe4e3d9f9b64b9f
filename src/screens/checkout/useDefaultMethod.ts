import { useEffect } from 'react';

import { GET_PAYMENT_METHODS, GET_TOKENIZED_PAYMENT_CARDS } from '../../graphql/PaymentQueries';
import { client } from '../../services/client';
import { isNamed } from '../../services/payments/methods';
import { isMethodChosen, PaymentStore, type PaymentMethod } from '../../stores/PaymentStore';

async function chooseDefault() {
  const { data } = await client.query({ query: GET_PAYMENT_METHODS, fetchPolicy: 'network-only' });
  const name = data?.paymentMethods?.paymentMethods?.find((method) => method?.isDefault)?.name;
  if (name && isNamed(name) && !PaymentStore.store.paymentMethod) PaymentStore.setPaymentMethod(name as PaymentMethod);
  if (PaymentStore.store.paymentMethod !== 'CARD') return;
  // Which card, the account says.
  const { data: saved } = await client.query({ query: GET_TOKENIZED_PAYMENT_CARDS, fetchPolicy: 'network-only' });
  const primary = saved?.tokenizedPaymentCards?.find(({ isDefault }) => isDefault);
  if (primary && !isMethodChosen(PaymentStore.store)) PaymentStore.setTokenizedCard(primary);
}

/** A checkout starts with the backend's first choice, until the person makes another one. */
export function useDefaultMethod(): void {
  useEffect(() => {
    PaymentStore.resetPayment();
    // It was given for another payment.
    if (PaymentStore.store.isForOnce) PaymentStore.forgetCard();
    // Without it the person chooses.
    chooseDefault().catch(console.warn);
  }, []);
}
