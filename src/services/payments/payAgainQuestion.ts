import { QuestionStore } from '../../stores/QuestionStore';
import { peso } from '../../utils/money';
import type { FoundPayment } from './readPayment';

const AGAIN = 'Pay again';

/** What is asked of somebody who has an earlier payment, while this one costs `amount`. The advice never costs more. */
function questionAbout({ outcome, amount: before }: FoundPayment, amount: number) {
  if (outcome === 'expired') {
    return {
      title: 'Your earlier payment may still go through',
      message: 'Its page is over. If you have paid there, please wait a little: paying again could charge you twice.',
      answers: ['Wait', AGAIN],
    } as const;
  }
  const title = 'Your earlier payment is still open';
  // It keeps its amount, whatever a promo code has changed since.
  const other = peso(before) && peso(before) !== peso(amount) ? `It is for ${peso(before)}, not for ${peso(amount)}. ` : '';
  if (before !== undefined && before > amount) {
    return { title, message: `${other}Leave it and pay again here, unless you have paid it already.`, answers: [AGAIN, 'Go on with it'] } as const;
  }
  return { title, message: `${other}Please go on with it: paying again could charge you twice.`, answers: ['Go on with it', AGAIN] } as const;
}

export const askWhetherToPayAgain = async (earlier: FoundPayment, amount: number, signal: AbortSignal): Promise<boolean> =>
  (await QuestionStore.ask(questionAbout(earlier, amount), signal)) === AGAIN;
