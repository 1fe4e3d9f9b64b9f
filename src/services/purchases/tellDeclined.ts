import { QuestionStore } from '../../stores/QuestionStore';
import { formatDate } from '../../utils/dates';
import { peso } from '../../utils/money';
import { markDeclined } from './markRead';
import type { Purchase, Started } from './startedPurchases';

/** What a payment is for, in words. */
export const purchaseNames: Record<Purchase['kind'], string> = {
  medicines: 'medicines',
  consultation: 'a consultation',
  package: 'a package',
  subscribe: 'a plan',
  change: 'another plan',
  leave: 'leaving a plan',
};

/** Says that a card's payment has come to nothing, until that is read or the signal comes. `way`: to where it can be made anew. */
export async function tellDeclined(started: Started, signal: AbortSignal, way?: { name: string; go: () => void }): Promise<void> {
  const { kind, amount, at } = started;
  const question = {
    title: 'Your earlier payment didn’t go through',
    message: `It was ${peso(amount)} by card for ${purchaseNames[kind]}, on ${formatDate(at, 'MMM D, YYYY h:mm A')}. Nothing was charged, and nothing was bought with it.`,
    answers: way ? [way.name, 'OK'] : ['OK'],
  };
  const answer = await QuestionStore.ask(question, signal);
  if (answer && answer === way?.name) way.go();
  if (answer) await markDeclined(started).catch(console.warn);
}
