import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useSnapshot } from 'valtio';

import { goToOrders } from '../../navigation/navigationRef';
import { showAlert } from '../../platform/alert';
import { peso } from '../../utils/money';
import { wait } from '../../utils/wait';
import { createPayment, type PaymentOrder } from './payment';
import { type FoundPayment, readPayment } from './readPayment';
import { watchPayment } from './watchPayment';

/** What to do about an earlier payment that is open. It keeps its amount and its order, whatever has changed since. */
function advice({ amount: before, isForOther }: FoundPayment, amount: number): string {
  const other = isForOther ? ' You have changed your order since: going on with it orders what you had before.' : '';
  // Nobody is led to the dearer way.
  if (before !== undefined && before > amount) {
    return `It is for ${peso(before)}, and now you would pay ${peso(amount)}. Pay again, unless you have paid the earlier one already.${other}`;
  }
  const otherAmount = before !== undefined && peso(before) !== peso(amount) ? ` It is for ${peso(before)}, not for ${peso(amount)}.` : '';
  return `Please go on with it: paying again could charge you twice.${otherAmount}${other}`;
}

/** Nobody can go on with a payment that the backend doesn't know. */
const unanswered = {
  payment: { title: 'Your earlier payment got no answer', message: 'It may have gone through: paying again could charge you twice.', again: 'Pay again', other: 'Not now' },
  order: {
    title: 'Your earlier order got no answer',
    message: 'It may have been placed and paid. Please look among your orders before you order the same again.',
    again: 'Order again',
    other: 'See my orders',
  },
};

const askWhetherToPayAgain = (earlier: FoundPayment, { amount, service }: PaymentOrder) =>
  new Promise<boolean | undefined>((answer) => {
    const isOrder = service === 'pharmacy';
    const { title, message, again, other } = earlier.isUnanswered
      ? unanswered[isOrder ? 'order' : 'payment']
      : { title: 'Your earlier payment is still open', message: advice(earlier, amount), again: 'Pay again', other: 'Go on with it' };
    function leave() {
      answer(earlier.isUnanswered ? undefined : false);
      if (earlier.isUnanswered && isOrder) goToOrders();
    }
    showAlert({
      title,
      message,
      buttons: [
        { text: again, style: 'destructive', onPress: () => answer(true) },
        { text: other, onPress: leave },
      ],
    });
  });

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
