import { goToOrders } from '../../navigation/navigationRef';
import { QuestionStore } from '../../stores/QuestionStore';
import { peso } from '../../utils/money';
import type { PaymentOrder } from './payment';
import type { FoundPayment } from './readPayment';

const AGAIN = 'Pay again';
const ORDER_AGAIN = 'Order again';
const ORDERS = 'See my orders';

/** What is asked of somebody who has an earlier payment, while this one costs `amount`. The advice never costs more. */
function questionAbout({ outcome, amount: before, unanswered, isForOther, isForMore }: FoundPayment, { amount, service }: PaymentOrder) {
  // Nobody can go on with a payment that the backend doesn't know.
  if (unanswered && service === 'pharmacy') {
    return {
      title: 'Your earlier order got no answer',
      message: 'It may have been placed and paid. Please look among your orders before you order the same again.',
      answers: [ORDERS, ORDER_AGAIN],
    } as const;
  }
  if (unanswered) {
    return { title: 'Your earlier payment got no answer', message: 'It may have gone through: paying again could charge you twice.', answers: ['Not now', AGAIN] } as const;
  }
  if (outcome === 'expired') {
    return {
      title: 'Your earlier payment may still go through',
      message: 'Its page is over. If you have paid there, please wait a little: paying again could charge you twice.',
      answers: ['Wait', AGAIN],
    } as const;
  }
  const title = 'Your earlier payment is still open';
  // It keeps its amount, whatever a promo code has changed since.
  const otherAmount = peso(before) && peso(before) !== peso(amount) ? `It is for ${peso(before)}, not for ${peso(amount)}. ` : '';
  if (isForMore) {
    return { title, message: `${otherAmount}It is also for items that you don’t order now. Pay again here, unless you have paid it already.`, answers: [AGAIN, 'Not now'] } as const;
  }
  const other = `${otherAmount}${isForOther ? 'You have changed your order since: that payment is for what it was before. ' : ''}`;
  if (before !== undefined && before > amount) {
    return { title, message: `${other}Leave it and pay again here, unless you have paid it already.`, answers: [AGAIN, 'Go on with it'] } as const;
  }
  return { title, message: `${other}Please go on with it: paying again could charge you twice.`, answers: ['Go on with it', AGAIN] } as const;
}

export async function askWhetherToPayAgain(earlier: FoundPayment, order: PaymentOrder, signal: AbortSignal): Promise<boolean> {
  const answer = await QuestionStore.ask(questionAbout(earlier, order), signal);
  if (answer === ORDERS) goToOrders();
  return answer === AGAIN || answer === ORDER_AGAIN;
}
