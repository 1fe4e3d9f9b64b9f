import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { heading, MARIA, openSignedIn, press } from '../steps';

/** With a medicine in the cart, and the address settled, to the checkout. */
async function openCheckout(steps: Journey) {
  const { page, sandbox, phone } = steps;
  const now = new Date().toISOString();
  const line = { id: 'own', offerId: 'paracetamol-tablet-500mg-10.vlr', quantity: 2, centavos: 2525, consent: 'remove-item', createdAt: now, updatedAt: now };
  await openSignedIn(steps);
  await sandbox.change({ carts: { [MARIA]: [line] }, pharmaciesAnswerAfter: 500 });
  await phone('goTo', 'Cart');
  await page.getByRole('checkbox').first().click();
  await press(steps, 'Proceed to Checkout');
  await press(steps, 'Address is Updated');
  await heading(steps, 'Checkout');
  await page.getByRole('button', { name: /Select payment option/ }).click();
  await page.getByRole('button', { name: /^GCash/ }).click();
}

const charges = async ({ sandbox }: Journey) => (await sandbox.world<{ charges: { amount: number }[] }>()).charges.map(({ amount }) => amount);

journey('medicines are paid once and show among the active orders', {}, async (steps) => {
  const { page } = steps;
  await openCheckout(steps);
  await press(steps, 'Pay & Confirm');
  await page.frameLocator('iframe').getByRole('button', { name: 'Pay' }).click();
  await heading(steps, 'Payment Successful');
  await press(steps, 'View Order');
  await page.getByText('Order Submitted').waitFor();
  assert.deepEqual(await charges(steps), [99.5]);
});

journey('an order whose start got no answer isn’t begun again', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page } = steps;
  await openCheckout(steps);
  await page.route('**/graphql', async (route) => {
    if (!route.request().postData()?.includes('initializePaymentMedicineDelivery')) return route.continue();
    await route.fetch();
    return route.abort();
  });
  await press(steps, 'Pay & Confirm');
  await heading(steps, 'Your payment is being confirmed');
  assert.equal(await page.getByRole('button', { name: 'Pay & Confirm' }).count(), 0);
});
