import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useSnapshot } from 'valtio';

import { showAlert } from '../../platform/alert';
import { peso } from '../../utils/money';
import { wait } from '../../utils/wait';
import { createPayment, type PaymentOrder } from './payment';
import { type FoundPayment, readPayment } from './readPayment';
import { watchPayment } from './watchPayment';

/** The earlier one keeps its amount, whatever a promo code has changed since. */
function otherAmount({ amount: before }: FoundPayment, amount: number): string {
  return peso(before) && peso(before) !== peso(amount) ? ` It is for ${peso(before)}, not for ${peso(amount)}.` : '';
}

const askWhetherToPayAgain = (earlier: FoundPayment, amount: number) =>
  new Promise<boolean>((answer) =>
    showAlert({
      title: 'Your earlier payment is still open',
      message: `Please go on with it: paying again could charge you twice.${otherAmount(earlier, amount)}`,
      buttons: [
        { text: 'Pay again', style: 'destructive', onPress: () => answer(true) },
        { text: 'Go on with it', onPress: () => answer(false) },
      ],
    }),
  );

const tellPrice = (now: number, before: number) =>
  showAlert({ title: 'The price has changed', message: `It is ${peso(now)} now, not ${peso(before)}. Nothing has been paid yet.` });

/** Pays for an order by whatever the person has chosen. `stage` says where the payment stands. */
export function usePayment(order: PaymentOrder) {
  const navigation = useNavigation();
  const create = () =>
    createPayment({
      read: readPayment,
      watch: watchPayment,
      askWhetherToPayAgain,
      tellPrice,
      wait,
      showPage: ({ amount, service, eventId, helpPage, onTryAgain }, transactionNumber) =>
        new Promise((end) =>
          navigation.navigate('PaymentProcess', {
            amount: amount.toFixed(2),
            service,
            eventId,
            helpPage,
            transactionNumber,
            handleWebViewCheckout: () => end('done'),
            onBack: () => end('left'),
            onTryAgain,
          }),
        ),
    });
  const [payment, setPayment] = useState(create);
  useEffect(() => payment.stop, [payment]);
  const { stage, transactionId } = useSnapshot(payment.store);
  return {
    stage,
    transactionId,
    pay: () => payment.pay(order),
    chooseAgain: payment.chooseAgain,
    /** Leaves a payment of which nobody knows to itself. `find` must still know of it, so that the next one asks first. */
    startOver: () => setPayment(create()),
  };
}
