import { showAlert } from '../../platform/alert';
import { type Question, QuestionStore } from '../../stores/QuestionStore';
import { peso } from '../../utils/money';
import { wait } from '../../utils/wait';
import { markDeclined } from '../purchases/markRead';
import { startedPurchases } from '../purchases/startedPurchases';
import { type Beside, findBesides } from '../purchases/tell';
import { purchaseNames } from '../purchases/tellDeclined';
import { beforePaying } from './beforePaying';
import type { PaymentOrder } from './paymentOrder';

const PAUSE = 3000;
const NOT_NOW = 'Not now';

function questionAbout(others: readonly Beside[]): Question {
  const what = others.map(({ started }) => `${peso(started.amount)} for ${purchaseNames[started.kind]}`).join(' and ');
  const isPaid = others.every(({ stands }) => stands === 'paid');
  const all = others.length > 1 ? 'all of it' : 'both';
  return {
    title: isPaid ? 'Your other payment has gone through' : 'You have another payment on its way',
    message: `You have ${isPaid ? 'paid' : 'begun to pay'} ${what}. If you pay now, you pay for ${all}.`,
    answers: [NOT_NOW, `Pay for ${all}`],
  };
}

/**
 * Nobody begins to pay beside other money of theirs that moves, or has moved, without having read of it. `known`: the
 * payments and entries of which they have; it takes up what they agree to here.
 */
export async function mayPayBeside({ service = 'consult' }: PaymentOrder, known: Set<string>, signal: AbortSignal): Promise<boolean> {
  function isNews({ started, paymentId, stands }: Beside): boolean {
    if (known.has(started.id) || known.has(paymentId ?? '')) return false;
    // Of a paid consultation only the next one has to know: it may have been paid since its form was sent.
    return stands === 'moving' || (stands === 'paid' && (started.kind !== 'consultation' || service === 'consult'));
  }
  let others = (await beforePaying(findBesides)).filter(isNews);
  if (others.length === 0) return true;

  const over = new AbortController();
  signal.addEventListener('abort', () => over.abort());
  async function follow() {
    while (!over.signal.aborted) {
      await wait(PAUSE);
      const now = await findBesides().catch(() => others);
      if (over.signal.aborted) return;
      const asked = others;
      others = others.flatMap(({ started }) => now.find((one) => one.started.id === started.id && one.stands !== 'failed') ?? []);
      if (others.length > 0) QuestionStore.reword(questionAbout(others));
      else {
        over.abort();
        showAlert({ title: 'Your other payment didn’t go through', message: 'You can pay now, for this alone.' });
        for (const { started } of asked) await markDeclined(started).catch(console.warn);
      }
    }
  }
  void follow();
  const answer = await QuestionStore.ask(questionAbout(others), over.signal);
  over.abort();
  if (answer === undefined || answer === NOT_NOW) return false;
  for (const { started, stands } of others) {
    known.add(started.id);
    if (stands === 'paid') await startedPurchases.note(started.id, { isHeard: true });
  }
  return true;
}
