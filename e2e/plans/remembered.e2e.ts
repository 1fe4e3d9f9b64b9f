/*
 * Ends the app while it doesn't know how a payment went, and checks what the next start tells.
 * Each entry of `payments` gets to that point in its own way; the loop then reloads the page,
 * unlocks the app and looks for the receipt with its amount. A reload ends the running app but
 * keeps what the browser has stored for it. The last journey is the opposite case, in which the
 * payment never reached the backend and no receipt may appear.
 */
import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { holdPlans, leave, openPlan, payFee, VELORA_PLUS } from '../myPlan/steps';
import { charges, heading, loseAnswers, openToldHome, payInWallet, press, pressPad } from '../steps';
import { choose, openPlanCheckout, openWithoutPlan, payThere } from './steps';

/** Each ends with a payment that the backend has, and of which the app knows nothing. */
const payments: { what: string; amount: string; begin: (steps: Journey) => Promise<void>; reads: string }[] = [
  {
    what: 'a package, by wallet',
    amount: '₱200.00',
    async begin(steps) {
      await openWithoutPlan(steps);
      await steps.phone('goTo', 'ConciergeNav', { screen: 'ConciergeCheckout' });
      await choose(steps, /Select payment option/);
      await choose(steps, /^GCash/);
      // The list of methods has to be gone first, because `choose` takes the last button that fits
      // its name.
      await steps.page.getByText('Select payment method').waitFor({ state: 'hidden' });
      await choose(steps, 'Pay & confirm');
      await steps.page.frameLocator('iframe').getByText('Pay VeloraMD').waitFor();
      await payInWallet(steps);
    },
    reads: 'Thank you for choosing VeloraMD',
  },
  {
    what: 'a plan',
    amount: '₱299',
    async begin(steps) {
      await openPlanCheckout(steps);
      await steps.page.getByText(/^Visa/).last().waitFor();
      await loseAnswers(steps, 'subscriptionPlanToSubscribe(');
      await choose(steps, 'Pay & confirm');
      await payThere(steps);
      await steps.page.getByText(/being confirmed/).waitFor();
    },
    reads: 'Thank you for choosing VeloraMD',
  },
  {
    what: 'the fee for leaving a plan',
    amount: '₱500',
    // There has to be a plan before it can be left. The answer is lost only from the fee on, so
    // the steps up to it run undisturbed.
    async begin(steps) {
      await holdPlans(steps, VELORA_PLUS);
      await openPlan(steps);
      await leave(steps);
      await loseAnswers(steps, 'subscriptionPlanToCancel(');
      await payFee(steps);
      await steps.page.getByText(/being confirmed/).waitFor();
    },
    reads: 'Unsubscribed successfully',
  },
];

for (const { what, amount, begin, reads } of payments) {
  journey(`whoever paid for ${what} before the phone ended the app reads its receipt above Home`, { expectErrors: /Failed to load resource/ }, async (steps) => {
    const { page } = steps;
    await begin(steps);
    await page.reload();
    await pressPad(steps, '1234');
    await page.getByText(reads).waitFor();
    await page.getByText(amount, { exact: true }).filter({ visible: true }).waitFor();
    // One charge means that the new start asked about the payment and didn't make it again.
    assert.equal((await charges(steps)).length, 1);
  });
}

journey('a plan that came by voucher, after its payment never left the phone, is told as no purchase', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page } = steps;
  await openWithoutPlan(steps);
  await steps.phone('goTo', 'Subscriptions');
  // The very plan that the voucher brings later. The app then finds the plan it tried to buy among
  // those held, and must not take that for a sign that its own payment went through.
  await choose(steps, /Essential 399.*View more/s);
  await choose(steps, 'Subscribe now!');
  await page.getByText(/^Visa/).last().waitFor();
  await page.route('**/graphql', (route) => (route.request().postData()?.includes('subscriptionPlanToSubscribe(') ? route.abort() : route.fallback()));
  await choose(steps, 'Pay & confirm');
  await payThere(steps);
  await page.getByText(/being confirmed/).waitFor();
  await page.reload();
  await pressPad(steps, '1234');
  await page.getByLabel('Voucher code').fill('KALINGA30');
  await press(steps, 'Claim');
  await heading(steps, 'Your health plan is ready!');
  await page.reload();
  await openToldHome(steps);
  assert.equal(await page.getByText('Thank you for choosing VeloraMD').count(), 0);
  assert.deepEqual(await charges(steps), []);
});
