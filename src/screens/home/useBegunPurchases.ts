import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { goToOrders } from '../../navigation/navigationRef';
import { useInFront } from '../../navigation/useInFront';
import { showAlert } from '../../platform/alert';
import { breaks } from '../../services/live/breaks';
import { startedPurchases } from '../../services/purchases/startedPurchases';
import { wait } from '../../utils/wait';
import { lookAtPurchases, type PurchaseResult } from './lookAtPurchases';

const PAUSE = 5000;
/** What takes longer is looked at again at the next sign-in. */
const PATIENCE = 5 * 60_000;

/**
 * Follows what was begun to be paid when its checkout is gone: the phone may have ended the app, or the line have
 * failed. What came of it shows above Home, once that is in front.
 */
export function useBegunPurchases(): void {
  const navigation = useNavigation();
  const inFront = useInFront();

  const tell = useEffectEvent((result: PurchaseResult) => {
    if (result.kind === 'medicines') return navigation.navigate('TransactionOrderPayment', result);
    if (result.kind === 'plan') return navigation.navigate('SubscriptionReceipt', result);
    if (result.kind === 'ended') return navigation.navigate('LeavingReceipt', result);
    if (result.kind === 'package') {
      const params = { type: 'success', transactionId: result.transactionId, amount: result.paid } as const;
      return navigation.navigate('ConciergeNav', { screen: 'ConciergeTransactionDetails', params });
    }
    showAlert({
      title: 'Your order has been placed',
      message: 'It took us a moment to hear of it.',
      buttons: [{ text: 'See my orders', onPress: goToOrders }, { text: 'OK' }],
    });
  });

  useEffect(() => {
    let runs = 0;
    async function follow() {
      const run = (runs += 1);
      for (let waited = 0; waited < PATIENCE; waited += PAUSE) {
        const { results, isOpen } = await lookAtPurchases().catch(() => ({ results: [], isOpen: true }));
        for (const { id, result } of results) {
          if (!(await inFront()) || run !== runs) return;
          // Its checkout may have told it meanwhile.
          if (!(await startedPurchases.own()).some((one) => one.id === id)) continue;
          void startedPurchases.tell(id);
          tell(result);
        }
        if (!isOpen || run !== runs) return;
        await wait(PAUSE);
      }
    }
    void follow();
    const again = () => void follow();
    // Whoever comes back from a checkout may have left a payment there that is on its way.
    const stops = [breaks.onOver(again), navigation.addListener('focus', again)];
    return () => {
      runs = 0;
      stops.forEach((stop) => stop());
    };
  }, [inFront, navigation]);
}
