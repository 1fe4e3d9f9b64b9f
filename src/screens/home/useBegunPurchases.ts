import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { goToOrders } from '../../navigation/navigationRef';
import { useInFront } from '../../navigation/useInFront';
import { showAlert } from '../../platform/alert';
import type { AlertContent } from '../../platform/alert/alert';
import { roomVisits } from '../../services/consultations/roomVisits';
import { waitingConsultations } from '../../services/consultations/waiting';
import { breaks } from '../../services/live/breaks';
import { declinedAlert } from '../../services/purchases/declinedAlert';
import type { DeclinedCard, PurchaseResult } from '../../services/purchases/judge';
import { markRead } from '../../services/purchases/markRead';
import { unread } from '../../services/purchases/tell';
import { useCustomerSupport } from '../../services/support/useCustomerSupport';
import { peso } from '../../utils/money';
import { wait } from '../../utils/wait';

const PAUSE = 5000;
/** What takes longer is looked at again at the next sign-in. */
const PATIENCE = 5 * 60_000;

type Told = Extract<PurchaseResult, { kind: 'consultation' }>;

const isWaiting = (result: PurchaseResult): result is Told => result.kind === 'consultation' && result.is === 'waiting';

/**
 * Follows what was begun to be paid when its checkout is gone: the phone may have ended the app, or the line have
 * failed. What came of it shows above Home, once that is in front.
 */
export function useBegunPurchases(): void {
  const navigation = useNavigation();
  const inFront = useInFront();
  const { navigateCustomerSupport } = useCustomerSupport();

  /** Whoever is asked something already isn't asked again, such as after a break of the line. */
  const isAsked = useRef(false);
  function ask({ buttons = [], ...words }: AlertContent) {
    isAsked.current = true;
    const answer = (onPress: (() => void) | undefined) => () => {
      isAsked.current = false;
      onPress?.();
    };
    showAlert({ ...words, buttons: buttons.map((button) => ({ ...button, onPress: answer(button.onPress) })) });
  }

  function tellOfConsultation({ eventId, is }: Told, goOn: () => void) {
    if (is === 'booked') return navigation.navigate('Booking', { eventId, isPaid: true });
    if (is === 'over') return navigation.navigate('TransactionSuccess', { eventId });
    // Whoever was in the room may have left it for good: some doctors end a consultation late.
    const wasThere = roomVisits.has(eventId);
    ask({
      title: wasThere ? 'Your consultation is still open' : 'Your consultation is waiting for you',
      message: wasThere
        ? 'If you aren’t done, you can go back to it now, or later in Activities.'
        : 'You have booked it already. Go on to it now, or find it later in Activities.',
      buttons: [
        { text: 'Later', style: 'cancel', onPress: goOn },
        { text: 'Go on to it', onPress: () => navigation.navigate('TransactionSuccess', { eventId }) },
      ],
    });
  }

  function tellOfDeclined({ started, canBePaid }: DeclinedCard, goOn: () => void) {
    // Its page leads on to the checkout.
    if (started.kind === 'consultation' && canBePaid) return ask(declinedAlert(started, goOn, { text: 'Go back to it', go: () => navigation.navigate('Booking', { eventId: started.eventId }) }));
    return ask(declinedAlert(started, goOn, started.kind === 'medicines' ? { text: 'See my cart', go: () => navigation.navigate('Cart') } : undefined));
  }

  /** `goOn`: looks for the next, where no page was opened from which somebody comes back. */
  const tell = useEffectEvent((purchase: string, result: PurchaseResult, goOn: () => void) => {
    if (result.kind === 'medicines') return navigation.navigate('TransactionOrderPayment', { purchase, ...result });
    if (result.kind === 'plan') return navigation.navigate('SubscriptionReceipt', { purchase, subscription: result.plan, paid: result.paid });
    if (result.kind === 'ended') return navigation.navigate('LeavingReceipt', { purchase, ended: result.plan, paid: result.paid });
    if (result.kind === 'package') {
      const params = { type: 'success', purchase, transactionId: result.transactionId, amount: result.paid } as const;
      return navigation.navigate('ConciergeNav', { screen: 'ConciergeTransactionDetails', params });
    }
    if (result.kind === 'consultation') return tellOfConsultation(result, goOn);
    if (result.kind === 'declined') return tellOfDeclined(result, goOn);
    const read = () => void markRead(purchase, result.kind === 'placed' ? result.order : undefined);
    if (result.kind === 'twice') {
      return ask({
        title: 'An earlier payment went through after all',
        message: `Your ${peso(result.paid)} for a consultation came late: you have paid again, or asked anew, since. If it isn’t refunded by itself, please ask us for it. What you have booked since is in Activities.`,
        buttons: [
          { text: 'OK', onPress: () => [read(), goOn()] },
          { text: 'Get Help', onPress: () => [read(), navigateCustomerSupport('Home', result.transactionId)] },
        ],
      });
    }
    ask({
      title: 'Your order has been placed',
      message: 'It took us a moment to hear of it.',
      buttons: [{ text: 'See my orders', onPress: () => [read(), goToOrders()] }, { text: 'OK', onPress: () => [read(), goOn()] }],
    });
  });

  useEffect(() => {
    let runs = 0;
    async function follow() {
      const run = (runs += 1);
      for (let waited = 0; waited < PATIENCE; waited += PAUSE) {
        // A checkout above tells by itself what came of it.
        if (!(await inFront()) || run !== runs || isAsked.current) return;
        const { results, isOpen } = await unread().catch(() => ({ results: [], isOpen: true }));
        if (run !== runs || !navigation.isFocused()) return;
        // Whoever comes back from one receipt gets the next.
        if (results[0]) {
          const waiting = results.map(({ result }) => result).filter(isWaiting);
          // One alert does for all that wait: it leads to Activities, too.
          if (isWaiting(results[0].result)) waiting.forEach(({ eventId }) => waitingConsultations.know(eventId));
          return tell(results[0].id, results[0].result, again);
        }
        if (!isOpen) return;
        await wait(PAUSE);
      }
    }
    const again = () => void follow();
    again();
    // Whoever comes back from a checkout may have left a payment there that is on its way.
    const stops = [breaks.onOver(again), navigation.addListener('focus', again)];
    return () => {
      runs = 0;
      stops.forEach((stop) => stop());
    };
  }, [inFront, navigation]);
}
