import { showAlert } from '../../platform/alert';
import { type Question, QuestionStore } from '../../stores/QuestionStore';
import { peso } from '../../utils/money';
import { wait } from '../../utils/wait';
import { type Purchase, startedPurchases } from '../purchases/startedPurchases';
import { type Beside, findBesides } from '../purchases/tell';
import { beforePaying } from './beforePaying';
import type { PaymentOrder } from './paymentOrder';

const PAUSE = 3000;

const names: Record<Purchase['kind'], string> = {
  medicines: 'medicines',
  consultation: 'a consultation',
  package: 'a package',
  subscribe: 'a plan',
  change: 'another plan',
  leave: 'leaving a plan',
};

export function questionAboutBesides(others: readonly Beside[]): Question & { both: string } {
  const what = others.map(({ started }) => `${peso(started.amount)} for ${names[started.kind]}`).join(' and ');
  const isPaid = others.every(({ stands }) => stands === 'paid');
  const all = others.length > 1 ? 'all of it' : 'both';
  const both = `Pay for ${all}`;
  return {
    title: isPaid ? 'Your other payment has gone through' : 'You have another payment on its way',
    message: `You have ${isPaid ? 'paid' : 'begun to pay'} ${what}. If you pay now, you pay for ${all}.`,
    answers: ['Not now', both],
    both,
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
  const others = (await beforePaying(findBesides)).filter(isNews);
  if (others.length === 0) return true;

  const over = new AbortController();
  signal.addEventListener('abort', () => over.abort());
  async function closeOnceFailed() {
    while (!over.signal.aborted) {
      await wait(PAUSE);
      const left = await findBesides().catch(() => others);
      const hasFailed = !others.some(({ started }) => left.some((one) => one.started.id === started.id && one.stands !== 'failed'));
      if (over.signal.aborted || !hasFailed) continue;
      over.abort();
      showAlert({ title: 'Your other payment didn’t go through', message: 'You can pay now, for this alone.' });
    }
  }
  void closeOnceFailed();
  const { both, ...question } = questionAboutBesides(others);
  const answer = await QuestionStore.ask(question, over.signal);
  over.abort();
  if (answer !== both) return false;
  for (const { started, stands } of others) {
    known.add(started.id);
    if (stands === 'paid') await startedPurchases.note(started.id, { isHeard: true });
  }
  return true;
}
