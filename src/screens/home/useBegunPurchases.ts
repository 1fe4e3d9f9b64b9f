import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef } from 'react';

import { useIsBare } from '../../components/overlays/layers';
import { goToOrders } from '../../navigation/navigationRef';
import { useInFront } from '../../navigation/useInFront';
import { roomVisits } from '../../services/consultations/roomVisits';
import { waitingConsultations } from '../../services/consultations/waiting';
import { breaks } from '../../services/live/breaks';
import type { DeclinedCard, PurchaseResult } from '../../services/purchases/judge';
import { markRead } from '../../services/purchases/markRead';
import { unread } from '../../services/purchases/tell';
import { tellDeclined } from '../../services/purchases/tellDeclined';
import { useCustomerSupport } from '../../services/support/useCustomerSupport';
import { type Question, QuestionStore } from '../../stores/QuestionStore';
import { peso } from '../../utils/money';
import { wait } from '../../utils/wait';

const PAUSE = 5000;
/** What takes longer is looked at again at the next sign-in. */
const PATIENCE = 5 * 60_000;

type Told = Extract<PurchaseResult, { kind: 'consultation' }>;

const isWaiting = (result: PurchaseResult): result is Told => result.kind === 'consultation' && result.is === 'waiting';

/**
 * Follows what was begun to be paid when its checkout is gone: the phone may have ended the app, or the line have
 * failed. What came of it shows above Home, once that is in front and nothing lies above it.
 */
export function useBegunPurchases(): void {
  const navigation = useNavigation();
  const inFront = useInFront();
  const isBare = useIsBare();
  const { navigateCustomerSupport } = useCustomerSupport();

  /** Ends as soon as Home isn't what shows: nobody gets past a locked app by a question that was left open. */
  const here = useRef(new AbortController());
  useFocusEffect(
    useCallback(() => {
      here.current = new AbortController();
      return () => here.current.abort();
    }, []),
  );
  const ask = (question: Question) => QuestionStore.ask(question, here.current.signal);

  async function tellOfConsultation({ eventId, is }: Told, waiting: readonly string[]) {
    if (is === 'booked') return navigation.navigate('Booking', { eventId, isPaid: true });
    if (is === 'over') return navigation.navigate('TransactionSuccess', { eventId });
    // Whoever was in the room may have left it for good: some doctors end a consultation late.
    const wasThere = roomVisits.has(eventId);
    const GO_ON = 'Go on to it';
    const answer = await ask({
      title: wasThere ? 'Your consultation is still open' : 'Your consultation is waiting for you',
      message: wasThere
        ? 'If you aren’t done, you can go back to it now, or later in Activities.'
        : 'You have booked it already. Go on to it now, or find it later in Activities.',
      answers: [GO_ON, 'Later'],
    });
    if (answer === undefined) waiting.forEach(waitingConsultations.forget);
    if (answer === GO_ON) navigation.navigate('TransactionSuccess', { eventId });
  }

  function tellOfDeclined({ started, canBePaid }: DeclinedCard) {
    const { signal } = here.current;
    if (started.kind === 'medicines') return tellDeclined(started, signal, { name: 'See my cart', go: () => navigation.navigate('Cart') });
    if (started.kind !== 'consultation' || !canBePaid) return tellDeclined(started, signal);
    // Its page leads on to the checkout.
    return tellDeclined(started, signal, { name: 'Go back to it', go: () => navigation.navigate('Booking', { eventId: started.eventId }) });
  }

  /** `waiting`: all the consultations that one question does for, since it leads to Activities, too. */
  const tell = useEffectEvent(async (purchase: string, result: PurchaseResult, waiting: readonly string[]) => {
    if (result.kind === 'medicines') return navigation.navigate('TransactionOrderPayment', { purchase, ...result });
    if (result.kind === 'plan') return navigation.navigate('SubscriptionReceipt', { purchase, subscription: result.plan, paid: result.paid });
    if (result.kind === 'ended') return navigation.navigate('LeavingReceipt', { purchase, ended: result.plan, paid: result.paid });
    if (result.kind === 'package') {
      const params = { type: 'success', purchase, transactionId: result.transactionId, amount: result.paid } as const;
      return navigation.navigate('ConciergeNav', { screen: 'ConciergeTransactionDetails', params });
    }
    if (result.kind === 'consultation') return tellOfConsultation(result, waiting);
    if (result.kind === 'declined') return tellOfDeclined(result);
    const [HELP, ORDERS] = ['Get Help', 'See my orders'];
    const answer = await ask(
      result.kind === 'twice'
        ? {
            title: 'An earlier payment went through after all',
            message: `Your ${peso(result.paid)} for a consultation came late: you have paid again, or asked anew, since. If it isn’t refunded by itself, please ask us for it. What you have booked since is in Activities.`,
            answers: ['OK', HELP],
          }
        : { title: 'Your order has been placed', message: 'It took us a moment to hear of it.', answers: ['OK', ORDERS] },
    );
    if (answer) void markRead(purchase, result.kind === 'placed' ? result.order : undefined);
    if (answer === ORDERS) goToOrders();
    if (answer === HELP && result.kind === 'twice') navigateCustomerSupport('Home', result.transactionId);
  });

  const telling = useRef<Promise<unknown>>(undefined);
  useEffect(() => {
    if (!isBare) return undefined;
    let runs = 0;
    async function follow() {
      const run = (runs += 1);
      // What was answered is noted first.
      await telling.current;
      for (let waited = 0; waited < PATIENCE; waited += PAUSE) {
        // A checkout above tells by itself what came of it.
        if (!(await inFront()) || run !== runs) return;
        const { results, isOpen } = await unread().catch(() => ({ results: [], isOpen: true }));
        if (run !== runs || !navigation.isFocused()) return;
        // Whoever comes back from one receipt, or has answered, gets the next.
        if (results[0]) {
          const [{ id, result }] = results;
          const waiting = isWaiting(result) ? results.flatMap((one) => (isWaiting(one.result) ? one.result.eventId : [])) : [];
          waiting.forEach(waitingConsultations.know);
          telling.current = tell(id, result, waiting).catch(console.warn);
          return;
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
  }, [inFront, navigation, isBare]);
}
