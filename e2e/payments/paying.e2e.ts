/*
 * Pays one order of 500 pesos by card or wallet and disturbs it on the way: lost answers, a
 * restart, pages left open, late money. `openKit` signs in, opens the order and chooses how to
 * pay; `press` then acts on the app, and `answer` on the bank's or wallet's page inside the
 * iframe. The order keeps its id when it is opened again, so a payment begun earlier can be found
 * again. `charges` lists the amounts taken, which tells one payment from two where the screen
 * would look the same. The other tests deal with saved cards and with the list of ways to pay.
 */
import assert from 'node:assert/strict';

import { journey } from '../journey';
import { charges, enterDeclinedCard, heading, hold, loseAnswers, openSignedIn, payInWallet, typeCard } from '../steps';
import { consultations, consultNow } from '../booking/steps';
import { answer, choose, openKit, openOrder, press, signInAgain } from './kit';

journey('a card whose bank asks pays once, also for two quick taps', {}, async (steps) => {
  await openKit(steps, /^VISA/);
  // Both taps land before the bank's page is answered. A second payment would show below as [500,
  // 500].
  await steps.page.getByRole('button', { name: /^Pay ₱/ }).dblclick();
  await answer(steps, 'Pay');
  await steps.page.getByText('₱500.00 paid').waitFor();
  assert.deepEqual(await charges(steps), [500]);
});

journey('a card payment whose answer gets lost is found out about, and never charged again', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page } = steps;
  await openKit(steps, /^VISA/);
  // Has to stand before “Pay” is pressed, since it is the answer to the payment's start that gets
  // lost. The app then gets from “being confirmed” to “paid” without another tap.
  await loseAnswers(steps, 'initializePaymentV2');
  await press(steps, /^Pay ₱/);
  await answer(steps, 'Pay');
  await page.getByText('Your payment is being confirmed').waitFor();
  await page.getByText('₱500.00 paid').waitFor();
  assert.deepEqual(await charges(steps), [500]);
});

journey('a wallet’s page that was left may still be paid: nothing else begins before that is known', {}, async (steps) => {
  const { page } = steps;
  await openKit(steps, /^GCash/);
  await press(steps, /^Pay ₱/);
  // The wallet's page must have opened before it is left, or there might be no earlier payment to
  // ask about.
  await page.frameLocator('iframe').getByText('Pay VeloraMD').waitFor();
  await steps.phone('back');
  await press(steps, /^Pay ₱/);
  await page.getByText('Your earlier payment is still open').waitFor();
  await press(steps, 'Go on with it');
  await page.frameLocator('iframe').getByText('Pay VeloraMD').waitFor();
  await payInWallet(steps);
  await page.getByText('₱500.00 paid').waitFor();
  assert.deepEqual(await charges(steps), [500]);
});

journey('a restart in the middle of a payment leads back to that payment', {}, async (steps) => {
  const { page } = steps;
  await openKit(steps, /^GCash/);
  await press(steps, /^Pay ₱/);
  await page.frameLocator('iframe').getByText('Pay VeloraMD').waitFor();
  await page.reload();
  await signInAgain(steps);
  // Another way is chosen on purpose: the open GCash payment still comes first, and “Pay” offers
  // to go on with it instead of charging the card.
  await choose(steps, /^VISA/);
  await press(steps, /^Pay ₱/);
  await press(steps, 'Go on with GCash');
  await answer(steps, 'Pay');
  await page.getByText('₱500.00 paid').waitFor();
  assert.deepEqual(await charges(steps), [500]);
});

journey('a declined card says so, and another way pays', {}, async (steps) => {
  const { page, sandbox } = steps;
  await openKit(steps, /^VISA/);
  await press(steps, /^VISA/);
  await enterDeclinedCard(steps);
  await press(steps, /^Pay ₱/);
  await answer(steps, 'Pay');
  await page.getByText('No payment was deducted on your account.').waitFor();
  assert.deepEqual(await charges(steps), []);

  // Given for one payment, it can't be charged again.
  await press(steps, 'Try Again');
  await page.getByText('Please enter the card again').waitFor();
  // `choose` also finds its button by the words “enter the card again”, which stand there now in
  // place of the card.
  await choose(steps, /^GCash/);
  await press(steps, /^Pay ₱/);
  await answer(steps, 'Fail');
  // The message of the first failure may still be in the page, and waiting for a locator with two
  // matches throws. Hence the last one.
  await page.getByText('No payment was deducted on your account.').last().waitFor();
  await press(steps, 'Try Again');
  await press(steps, /^Pay ₱/);
  await answer(steps, 'Pay');
  await page.getByText('₱500.00 paid').waitFor();
  assert.deepEqual(await charges(steps), [500]);
  // The declined card, the failed wallet and the paid wallet are three payments, of which one was
  // charged: a new try doesn't reuse a failed payment.
  assert.equal(Object.keys((await sandbox.world<{ payments: object }>()).payments).length, 3);
});

journey('with nothing due no page of a bank opens', {}, async (steps) => {
  const { page } = steps;
  await openKit(steps, /^GCash/);
  await page.getByLabel('Amount').fill('0');
  await press(steps, /^Pay ₱/);
  await page.getByText('₱0.00 paid').waitFor();
  // Nothing due still leaves a record of 0, so [0] is expected and not an empty list.
  assert.deepEqual(await charges(steps), [0]);
});

journey('a page that is not the gateway’s reports nothing', {}, async (steps) => {
  const { page } = steps;
  await openKit(steps, /^VISA/);
  await press(steps, /^Pay ₱/);
  await page.frameLocator('iframe').getByText('Confirm it is you').waitFor();
  const { authentications } = await steps.sandbox.world<{ authentications: Record<string, object> }>();
  const id = Object.keys(authentications)[0];
  // The message bears the id of the authentication that is really open, and the status that would
  // end it. What differs is the sender: the app's own window and not the frame.
  await page.evaluate((record) => window.postMessage(JSON.stringify(record), '*'), { id, status: 'VERIFIED' });
  // That nothing happens can't be waited for, so the message gets half a second to take effect
  // before the page is looked at.
  await page.waitForTimeout(500);
  assert(await page.frameLocator('iframe').getByText('Confirm it is you').isVisible());
  assert.deepEqual(await charges(steps), []);
});

journey('a saved card is added after its bank has asked, made primary, and deleted', {}, async (steps) => {
  const { page } = steps;
  await openSignedIn(steps);
  await steps.phone('goTo', 'PaymentLink');
  await press(steps, 'Add payment method');
  await press(steps, /Credit\/Debit card/);
  await typeCard(steps, '4000000000002008');
  await press(steps, 'Confirm');
  await answer(steps, 'Pay');
  await page.getByText('Card successfully added').waitFor();
  await press(steps, 'Okay');
  await press(steps, /\*2008/);
  await page.getByRole('switch').click();
  await press(steps, 'Set as primary');
  // On and enabled again: both are awaited before the page is left.
  await page.getByRole('switch', { checked: true, disabled: false }).waitFor();
  await steps.phone('back');
  await page.getByRole('button', { name: /VISA\s*Primary\s*\*2008/ }).waitFor();
  await press(steps, /\*2008/);
  await press(steps, 'Delete Card');
  // The first press brings up the question and this one confirms it. `press` takes the last button
  // of that name.
  await press(steps, 'Delete Card');
  await page.getByText('Payment option deleted').waitFor();
  await page.getByRole('button', { name: /\*2008/ }).waitFor({ state: 'detached' });
});

journey('a wallet’s page closes when the person is done; whoever paid nothing there gets back to the checkout', {}, async (steps) => {
  const { page } = steps;
  await openKit(steps, /^GCash/);
  await press(steps, /^Pay ₱/);
  // Leaving pays nothing, but the payment stays open. That is why the next “Pay” meets the
  // question about it.
  await answer(steps, 'Leave');
  await page.getByText('Processing your payment').waitFor();
  await press(steps, 'Back to the checkout');
  await press(steps, /^Pay ₱/);
  // The question closes with what it asked about.
  await page.getByText('Your earlier payment is still open').waitFor();
  // Pays while the question is still up. It then has to disappear without having been answered.
  await payInWallet(steps);
  await page.getByText('₱500.00 paid').waitFor();
  await page.getByText('Your earlier payment is still open').waitFor({ state: 'hidden' });
  assert.deepEqual(await charges(steps), [500]);
});

journey('a wallet that tells of the money after its page’s time was over has been paid', {}, async (steps) => {
  const { page, sandbox } = steps;
  await openKit(steps, /^GCash/);
  await press(steps, /^Pay ₱/);
  await page.frameLocator('iframe').getByText('Pay VeloraMD').waitFor();
  type Payment = { startedAt: number };
  const { payments } = await sandbox.world<{ payments: Record<string, Payment> }>();
  const [[id, { startedAt }]] = Object.entries(payments);
  // Moves the start back by 16 × 60,000 ms, which is 16 minutes, so that the page's time is over
  // without waiting for it.
  await sandbox.change({ payments: { [id]: { startedAt: startedAt - 16 * 60_000 } } });
  await page.getByRole('heading', { name: 'Payment failed' }).waitFor();
  // The time being over doesn't prove that no money moved, so the app may say “failed” but not
  // that nothing was deducted. The payment below bears that out.
  assert.equal(await page.getByText('No payment was deducted').count(), 0);
  await payInWallet(steps);
  await page.getByText('₱500.00 paid').waitFor();
  assert.deepEqual(await charges(steps), [500]);
});

journey('of two purchases above one another each has its own way to pay, and neither takes the other’s page away', {}, async (steps) => {
  const { page, sandbox } = steps;
  await openSignedIn(steps);
  await consultNow(steps);
  const [{ _id }] = await consultations(steps);
  // Puts the consultation into the state in which it can be paid for.
  await sandbox.change({ consultations: { [_id]: { status: 'doctor_accepted_ondemand' } } });
  await steps.phone('goTo', 'PaymentsKit', { order: 'abc123' });
  await choose(steps, /^GCash/);
  await press(steps, /^Pay ₱/);
  await page.frameLocator('iframe').getByText('Pay VeloraMD').waitFor();

  await steps.phone('openLink', `vlrplus://consult-ondemand/${_id}`);
  await press(steps, 'Got it');
  // VISA is offered here although GCash was chosen for the purchase underneath.
  await page.getByRole('button', { name: /^VISA/ }).last().waitFor();
  await press(steps, 'Pay & Confirm');
  const bank = page.locator('iframe').last().contentFrame();
  await bank.getByText('Confirm it is you').waitFor();
  await payInWallet(steps);
  // Gives the lower purchase time to learn of its money. If it closed a page that isn't its own,
  // the bank's button pressed next would be gone.
  await page.waitForTimeout(4000);
  await bank.getByRole('button', { name: 'Pay' }).click();
  await page.getByRole('heading', { name: 'Transaction Success' }).waitFor();
  assert.equal((await charges(steps)).length, 2);
});

journey('saved cards that come late push no other way to pay under the finger', {}, async (steps) => {
  await openSignedIn(steps);
  await openOrder(steps);
  const letCardsCome = await hold(steps, 'tokenizedPaymentCards');
  await press(steps, /Select payment option/);
  await heading(steps, 'Select payment method');
  const other = steps.page.getByRole('button', { name: /^Credit\/Debit card/ });
  // While the saved cards are on their way the entry for a new card is held back too, so that it
  // can't be moved from under a finger later.
  assert.equal(await other.count(), 0);
  await letCardsCome();
  await other.waitFor();
});

journey('a way to pay that the app has no name for is chosen by hand alone', {}, async (steps) => {
  const { page, sandbox } = steps;
  // PH_NEW is marked as the default, yet “Select payment option” still has to be pressed below: a
  // default without a name isn't taken by itself.
  const names = ['PH_NEW', 'GRATIS', 'CARD'].map((name) => ({ name, isAvailable: true, isDefault: name === 'PH_NEW' }));
  await sandbox.rule({ name: 'paymentMethods', answer: { gateway: 'XENDIT', paymentMethods: names } });
  await openSignedIn(steps);
  await consultNow(steps);
  await press(steps, 'Got it');
  await press(steps, /Select payment option/);
  const other = page.getByRole('button', { name: /^Other/ });
  await other.waitFor();
  // One “Other” for three names, so GRATIS and CARD aren't listed under it.
  assert.equal(await other.count(), 1);
  await other.click();
  await page.getByText('Select payment method').waitFor({ state: 'hidden' });
  await other.last().waitFor();
});
