import { IdCardStore } from '../../stores/IdCardStore';
import { PaymentStore } from '../../stores/PaymentStore';
import { type Question, QuestionStore } from '../../stores/QuestionStore';
import { peso } from '../../utils/money';
import { nameOf } from './methods';
import type { PaymentOrder } from './paymentOrder';
import type { FoundPayment } from './readPayment';

/** The names of both ways to pay, where they differ. Where nothing is due there is none to choose. */
function waysToPay({ method }: FoundPayment, { amount }: PaymentOrder): { before: string; now: string } | undefined {
  const { paymentMethod, masked_card_number } = PaymentStore.store;
  const [before, now] = [nameOf(method), nameOf(paymentMethod, masked_card_number)];
  return before && now && method !== paymentMethod && amount > 0 ? { before, now } : undefined;
}

/**
 * What is asked of somebody who has an earlier payment, while this one costs `amount`; `again` is the answer that begins it.
 * The advice leads to what the person sees now, and where that is the same, to what costs less.
 */
export function questionAbout(earlier: FoundPayment, order: PaymentOrder): Question & { again: string } {
  const { outcome, amount: before, change } = earlier;
  const { amount } = order;
  const ways = waysToPay(earlier, order);
  const again = ways ? `Pay by ${ways.now} instead` : 'Pay again';
  const title = outcome === 'page' ? 'Your earlier payment is still open' : 'Your earlier payment may still go through';
  // Nobody can go on with it, nor leave it.
  if (outcome === 'inDoubt') {
    return { title, message: 'We can’t tell yet whether it did: paying again could charge you twice.', answers: ['Not now', again], again };
  }
  const since = {
    more: 'It is also for items that you don’t order now. ',
    order: 'You have changed your order since: that payment is for what it was before. ',
    // A restart forgets them, too.
    discount: 'It is for your order as it was before. ',
    none: '',
  }[change ?? 'none'];
  const isOtherAmount = before !== undefined && peso(before) !== peso(amount);
  // What an ID takes off medicines is paid back later.
  const hasNewId = change === 'discount' && !isOtherAmount && IdCardStore.store.selectedIdCard !== null;
  const isOther = change === 'more' || change === 'order' || hasNewId;
  if (outcome === 'pageOver' && isOther) {
    const message = `${since}Its page is over. Pay for what you see here, unless you have paid there already.`;
    return { title, message, answers: [again, 'Wait'], again };
  }
  if (outcome === 'pageOver') {
    const message = 'Its page is over. If you have paid there, please wait a little: paying again could charge you twice.';
    return { title, message, answers: ['Wait', again], again };
  }
  const goOn = ways ? `Go on with ${ways.before}` : 'Go on with it';
  // It keeps its amount, whatever a promo code has changed since.
  const otherAmount = isOtherAmount ? `It is for ${peso(before)}, not for ${peso(amount)}. ` : '';
  const other = `${otherAmount}${since}`;
  if (isOther || (before !== undefined && before > amount)) {
    const message = `${other}Leave it and pay for what you see here, unless you have paid it already.`;
    return { title, message, answers: [again, change === 'more' ? 'Not now' : goOn], again };
  }
  const advice = ways ? `If you have paid it already, go on with ${ways.before}: another payment would charge you twice.` : 'Please go on with it: paying again could charge you twice.';
  return { title, message: `${other}${advice}`, answers: [goOn, again], again };
}

export async function askWhetherToPayAgain(earlier: FoundPayment, order: PaymentOrder, signal: AbortSignal): Promise<boolean> {
  const question = questionAbout(earlier, order);
  return (await QuestionStore.ask(question, signal)) === question.again;
}
