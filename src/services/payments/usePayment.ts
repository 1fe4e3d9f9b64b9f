import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useSnapshot } from 'valtio';

import { useInFront } from '../../navigation/useInFront';
import { useIsInSight } from '../../navigation/useIsInSight';
import { showAlert } from '../../platform/alert';
import { PaymentStore } from '../../stores/PaymentStore';
import { peso } from '../../utils/money';
import { wait } from '../../utils/wait';
import { isExpected } from '../purchases/judge';
import { markDeclined } from '../purchases/markRead';
import { startedPurchases } from '../purchases/startedPurchases';
import { tellDeclined } from '../purchases/tellDeclined';
import { forgetDeletedCard } from './forgetDeletedCard';
import { askWhetherToPayAgain } from './payAgainQuestion';
import { mayPayBeside } from './payBeside';
import { createPayment } from './payment';
import type { PageEnd, PaymentOrder } from './paymentOrder';
import { useOwnChoice } from './useOwnChoice';
import { watchPayment } from './watchPayment';

const tellPrice = (now: number, before: number) =>
  showAlert({ title: 'The price has changed', message: `It is ${peso(now)} now, not ${peso(before)}. Nothing has been paid yet.` });

/** Pays for an order by whatever the person has chosen. `stage` says where the payment stands. */
export function usePayment(order: PaymentOrder) {
  const navigation = useNavigation();
  const [toShow, toGoOn] = [useInFront(), useInFront()];
  const [gone] = useState(() => new AbortController());
  const [payment] = useState(() => {
    const road = createPayment({
      watch: watchPayment,
      askWhetherToPayAgain,
      mayPayBeside,
      async tellDeclined(paymentId) {
        const isHere = (await toShow()) && road.store.stage === 'idle';
        const started = isHere ? await startedPurchases.byPayment(paymentId) : undefined;
        if (started && isExpected(started)) await tellDeclined(started, gone.signal);
      },
      tellPrice: async (now, before) => void ((await toShow()) && tellPrice(now, before)),
      inFront: toGoOn,
      wait,
      async showPage({ amount, service, eventId, helpPage, onCardRefused, onTryAgain }, { transactionId, checkoutUrl }): Promise<PageEnd> {
        if (!(await toShow()) || road.store.stage !== 'person') return 'left';
        return new Promise((end) => {
          if (checkoutUrl) PaymentStore.setCheckoutUrl(checkoutUrl);
          const params = {
            amount: amount.toFixed(2),
            service,
            eventId,
            helpPage,
            transactionNumber: transactionId,
            payment: road.store,
            handleWebViewCheckout: () => end(checkoutUrl ? 'returned' : 'done'),
            onBack: () => end('left'),
            onCardRefused: onCardRefused && end,
            onTryAgain,
          };
          // Another purchase below may have such a page open, too.
          navigation.dispatch(StackActions.push('PaymentProcess', params));
        });
      },
    });
    return road;
  });
  useOwnChoice();
  useEffect(
    () => () => {
      payment.stop();
      gone.abort();
    },
    [payment, gone],
  );
  const { stage, transactionId, isExpired, failed } = useSnapshot(payment.store);
  const isInSight = useIsInSight();
  const read = stage === 'failed' && isInSight ? failed : undefined;
  useEffect(() => {
    if (read) void startedPurchases.byPayment(read).then((started) => started && markDeclined(started)).catch(console.warn);
  }, [read]);
  // A card that was deleted on another phone would fail with each try.
  useEffect(() => {
    if (stage === 'failed' || stage === 'idle') forgetDeletedCard().catch(console.warn);
  }, [stage]);
  return {
    stage,
    transactionId,
    /** The failure proves nothing about the money: its page was over before anybody heard of it. */
    isExpired,
    async pay() {
      await forgetDeletedCard().catch(console.warn);
      return payment.pay(order);
    },
    /** From a failure or a wait back to the order. The next payment asks first where the earlier one may still go through. */
    chooseAgain: payment.chooseAgain,
  };
}
