/*
 * Describes four goals around paying as data: what to do before, the steps, and the text that
 * shows a step has arrived. Both checkouts share `goOn`, which starts from whatever the screen
 * shows and so can be repeated after a disturbance. The card roads give an `again` of their own,
 * because their first press can't simply be repeated from every state. `purchase` opens the same
 * order anew and lists what was charged for it, so that a double sale shows.
 */
import type { Phone } from '../phone';
import type { Road } from '../road';
import { drawn, openSignedIn, typeCard } from '../steps';
import { answer, choose, openKit, openOrder, press } from './kit';

/** Somebody who wants to pay presses whatever the screen offers for it. */
async function goOn(phone: Phone) {
  await phone.page.getByText(/being confirmed/).waitFor({ state: 'hidden', timeout: 45_000 });
  await drawn(phone);
  // The order matters: a message is closed first, then a failure left, then “Pay” pressed, then an
  // open payment resumed. `isVisible` doesn't wait, so names that aren't there are passed over,
  // and one round can lead through several screens.
  for (const name of ['OK', 'Try Again', 'Try again', /^Pay ₱/, /^Go on with/]) {
    const button = phone.page.getByRole('button', { name }).last();
    // One that stays busy waits for an answer to the question above it.
    if (await button.isVisible()) await button.click({ timeout: 3000 }).catch(() => undefined);
  }
  await answer(phone, 'Pay');
}

/** Over one order, which is sold once whatever happens to the app. */
const checkout = (name: string, method: RegExp): Road => ({
  name,
  before: (phone) => openKit(phone, method),
  steps: [{ go: goOn, arrives: '₱500.00 paid' }],
  purchase: {
    async open(phone) {
      await openOrder(phone);
      await choose(phone, method);
    },
    // An order sold once gives [500].
    holds: async ({ sandbox }) => (await sandbox.world<{ charges: { amount: number }[] }>()).charges.map(({ amount }) => amount),
  },
});

export const roads: Road[] = [
  checkout('card', /^VISA/),
  checkout('wallet', /^GCash/),
  {
    name: 'deleted card',
    async before(phone) {
      await openSignedIn(phone);
      await phone.phone('goTo', 'PaymentLink');
      await press(phone, /\*1000/);
      await press(phone, 'Delete Card');
    },
    steps: [
      {
        go: (phone) => press(phone, 'Delete Card'),
        async again(phone) {
          // A message may lie above the question and is closed first. After that either button
          // name leads on.
          const okay = phone.page.getByRole('button', { name: 'OK' });
          if (await okay.isVisible()) await okay.click();
          await press(phone, /^(Delete Card|Try again)/);
        },
        arrives: 'Credit/Debit card',
      },
    ],
  },
  {
    name: 'saved card',
    async before(phone) {
      await openSignedIn(phone);
      await phone.phone('goTo', 'CreditDebitAdd');
      await typeCard(phone, '4111111111111111');
    },
    steps: [
      {
        go: (phone) => press(phone, 'Confirm'),
        async again(phone) {
          // After a failure the form is left and the card typed anew; otherwise the form still
          // holds it, and confirming is enough.
          if (await phone.page.getByText('Card adding failed').isVisible()) {
            await press(phone, 'Okay');
            await phone.phone('goTo', 'CreditDebitAdd');
            await typeCard(phone, '4111111111111111');
          }
          await press(phone, 'Confirm');
        },
        arrives: 'Card successfully added',
      },
      { go: (phone) => press(phone, 'Okay'), again: (phone) => press(phone, 'Try again'), arrives: '*1111' },
    ],
  },
];
