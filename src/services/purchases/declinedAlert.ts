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

type Way = { text: string; go: () => void };

/** That a card's payment has come to nothing. `goOn`: once that is read. `way`: to where it can be made anew. */
export function declinedAlert({ id, kind, amount }: Started, goOn?: () => void, way?: Way) {
  const read = () => markDeclined(id).catch(console.warn);
  return {
    title: 'Your earlier payment didn’t go through',
    message: `It was ${peso(amount)} by card, for ${purchaseNames[kind]}. Nothing was charged, and nothing was bought with it.`,
    buttons: [
      { text: 'OK', onPress: () => void read().then(goOn) },
      ...(way ? [{ text: way.text, onPress: () => [void read(), way.go()] }] : []),
    ],
  };
}
