import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { loseAnswers, openSignedIn, typeCard } from '../steps';
import { answer, choose, openKit, press, signInAgain } from './kit';

type Charge = { orderId: string; amount: number };

const charges = async ({ sandbox }: Journey) => (await sandbox.world<{ charges: Charge[] }>()).charges.map(({ amount }) => amount);

journey('a card whose bank asks pays once, also for two quick taps', {}, async (steps) => {
  await openKit(steps, /^VISA/);
  await steps.page.getByRole('button', { name: /^Pay ₱/ }).dblclick();
  await answer(steps, 'Pay');
  await steps.page.getByText('₱500.00 paid').waitFor();
  assert.deepEqual(await charges(steps), [500]);
});

journey('a card payment whose answer gets lost is found out about, and never charged again', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page } = steps;
  await openKit(steps, /^VISA/);
  await loseAnswers(steps, 'initializePaymentV2');
  await press(steps, /^Pay ₱/);
  await answer(steps, 'Pay');
  await page.getByText('Your payment is being confirmed').waitFor();
  await page.getByText('₱500.00 paid').waitFor();
  assert.deepEqual(await charges(steps), [500]);
});

journey('a wallet’s page that was left may still be paid: nothing else begins before that is known', {}, async (steps) => {
  const { page, sandbox } = steps;
  await openKit(steps, /^GCash/);
  await press(steps, /^Pay ₱/);
  await page.frameLocator('iframe').getByText('Pay VeloraMD').waitFor();
  await steps.phone('back');
  await press(steps, /^Pay ₱/);
  await page.getByText('Your earlier payment is still open').waitFor();
  await press(steps, 'Go on with it');
  await page.frameLocator('iframe').getByText('Pay VeloraMD').waitFor();
  // Paid in the wallet's own app meanwhile.
  const { payments } = await sandbox.world<{ payments: Record<string, { id: string }> }>();
  const { checkoutUrl } = await page.evaluate((id) => ({ checkoutUrl: `${location.protocol}//${location.hostname}:${Number(location.port) + 1}/payment/callback/${id}/pay` }), Object.keys(payments)[0]);
  await fetch(checkoutUrl);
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
  await choose(steps, /^VISA/);
  await press(steps, /^Pay ₱/);
  await press(steps, 'Go on with it');
  await answer(steps, 'Pay');
  await page.getByText('₱500.00 paid').waitFor();
  assert.deepEqual(await charges(steps), [500]);
});

journey('a declined card says so, and another way pays', {}, async (steps) => {
  const { page, sandbox } = steps;
  await openKit(steps, /^VISA/);
  await press(steps, /^VISA/);
  await press(steps, /Credit\/Debit card/);
  await typeCard(steps, '5200000000008000');
  await press(steps, 'Confirm');
  await press(steps, 'No');
  await press(steps, /^Pay ₱/);
  await answer(steps, 'Pay');
  await page.getByText('No payment was deducted on your account.').waitFor();
  assert.deepEqual(await charges(steps), []);

  await press(steps, 'Try Again');
  await choose(steps, /^GCash/);
  await press(steps, /^Pay ₱/);
  await answer(steps, 'Fail');
  await page.getByText('No payment was deducted on your account.').last().waitFor();
  await press(steps, 'Try Again');
  await press(steps, /^Pay ₱/);
  await answer(steps, 'Pay');
  await page.getByText('₱500.00 paid').waitFor();
  assert.deepEqual(await charges(steps), [500]);
  assert.equal(Object.keys((await sandbox.world<{ payments: object }>()).payments).length, 3);
});

journey('with nothing due no page of a bank opens', {}, async (steps) => {
  const { page } = steps;
  await openKit(steps, /^GCash/);
  await page.getByLabel('Amount').fill('0');
  await press(steps, /^Pay ₱/);
  await page.getByText('₱0.00 paid').waitFor();
  assert.deepEqual(await charges(steps), [0]);
});

journey('a page that is not the gateway’s reports nothing', {}, async (steps) => {
  const { page } = steps;
  await openKit(steps, /^VISA/);
  await press(steps, /^Pay ₱/);
  await page.frameLocator('iframe').getByText('Confirm it is you').waitFor();
  const { authentications } = await steps.sandbox.world<{ authentications: Record<string, object> }>();
  const id = Object.keys(authentications)[0];
  await page.evaluate((record) => window.postMessage(JSON.stringify(record), '*'), { id, status: 'VERIFIED' });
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
  await page.getByRole('switch', { checked: true, disabled: false }).waitFor();
  await steps.phone('back');
  await page.getByRole('button', { name: /VISA\s*Primary\s*\*2008/ }).waitFor();
  await press(steps, /\*2008/);
  await press(steps, 'Delete Card');
  await press(steps, 'Delete Card');
  await page.getByText('Payment option deleted').waitFor();
  await page.getByRole('button', { name: /\*2008/ }).waitFor({ state: 'detached' });
});
