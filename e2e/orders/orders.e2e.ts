/*
 * Takes a paid medicine order through withdrawing it and ordering it again, with answers that get
 * lost or come late. `order` buys medicines through the checkout and gives the id that the order's
 * page is opened with. The tests then steer the app by `phone` and by its buttons, while `sandbox`
 * and `page.route` decide what the backend holds and what the app gets to hear of it. The outcome
 * is awaited on the screen first and then, where the cart matters, read from `world`, because the
 * screen alone can't show that something was added twice.
 */
import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { answer, button, openCheckout, paracetamol, payBy, world } from '../pharmaCheckout/steps';
import { heading, hold, holdCards, loseAnswers, MARIA, openToldHome } from '../steps';

/** Pays for medicines and gives the order's id. */
async function order(steps: Journey, lines = [paracetamol]): Promise<string> {
  await openCheckout(steps, lines);
  await payBy(steps, /^GCash/);
  await button(steps, 'Pay & Confirm').click();
  await answer(steps, 'Pay');
  await heading(steps, 'Payment Successful');
  // Takes the first stored order, so it has to run while the world holds no other. An order's id
  // is its transaction's id followed by the branch, which is why the medicines must be of this
  // branch.
  const [{ transactionId }] = Object.values((await world(steps)).medicineOrders);
  return `${transactionId}-vlr-quezon-city`;
}

journey('an order is withdrawn, and ordered again', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, phone, sandbox } = steps;
  const orderId = await order(steps);

  await phone('goTo', 'OrderStatusContent', { orderId });
  await button(steps, 'Cancel Order').click();
  // Set up before the tap, so that the withdrawal itself goes unanswered and the app has to say
  // that it can't tell yet.
  await loseAnswers(steps, 'orderId');
  await button(steps, 'Yes, withdraw').click();
  await page.getByText('we can’t tell yet').waitFor();
  // Waits for handlers still at work, so that none of them touches a request made after this
  // point.
  await page.unrouteAll({ behavior: 'wait' });
  await button(steps, 'OK').click();
  await page.getByText('Payment will be refunded to you').waitFor();

  await phone('goTo', 'OrderStatusContent', { orderId, isTransactionHistory: true });
  // The cart tells what became of an addition whose answer got lost.
  await page.route('**/graphql', async (route) => {
    if (!route.request().postData()?.includes('AddToCart')) return route.continue();
    // The backend carries out the addition, and only then is the answer withheld. Aborting without
    // this fetch would leave the cart empty, which is a different case.
    await route.fetch();
    return route.abort();
  }, { times: 10 });
  await button(steps, 'Order Again').click();
  await heading(steps, 'My Cart');
  assert.deepEqual((await world(steps)).carts[MARIA].map(({ quantity }) => quantity), [1]);
  // A quantity of 1 from a single request shows that the app looked into the cart instead of
  // adding again. A blind second try would make two requests.
  assert.equal((await sandbox.requestsOf('addToCart')).length, 1);
});

journey('an order that is withdrawn above its checkout, before that has told of it, is told as bought neither there nor at Home', {}, async (steps) => {
  const { page, phone } = steps;
  const letCardPay = await holdCards(steps);
  await openCheckout(steps);
  await payBy(steps, /^VISA/);
  await button(steps, 'Pay & Confirm').click();
  await answer(steps, 'Pay');
  await button(steps, 'Back to the checkout').waitFor();
  const [transactionId] = Object.keys((await world(steps)).medicineOrders);
  // Opens the order above the checkout, which is still there and hasn't heard of the payment yet.
  await phone('openLink', `vlrplus://order/${transactionId}-vlr-quezon-city`);
  await page.getByText('No order').waitFor();
  await letCardPay();
  await button(steps, 'Cancel Order').click();
  await button(steps, 'Yes, withdraw').click();
  await page.getByText('Payment will be refunded to you').waitFor();
  await phone('back');
  await page.getByText('No active order').waitFor();
  // `count` doesn't wait, so it says something only after the text awaited above has come.
  assert.equal(await page.getByText('Your order is being processed').count(), 0);
  await page.reload();
  await openToldHome(steps);
  assert.equal(await page.getByText('Payment Successful').count(), 0);
});

journey('an order that is ordered again while its medicine’s quantity still travels isn’t taken for added', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, phone, sandbox } = steps;
  const orderId = await order(steps);
  const now = new Date().toISOString();
  const line = { ...paracetamol, id: 'held', quantity: 1, consent: 'remove-item', branchId: 'vlr-quezon-city', userId: 'client-maria', createdAt: now, updatedAt: now };
  await sandbox.change({ carts: { [MARIA]: [line] } });
  await phone('goTo', 'Cart');
  // The tap on “One more” raises 1 to 2, but that change stays on its way until `arrive` is
  // called.
  const arrive = await hold(steps, 'updateItem');
  await button(steps, 'One more').click();
  await phone('goTo', 'OrderStatusContent', { orderId, isTransactionHistory: true });
  await page.route('**/graphql', (route) => (route.request().postData()?.includes('AddToCart') ? route.abort() : route.fallback()));
  // Listening begins before the tap, or a quick answer could be missed. Once it has come, the held
  // change is let through, so the quantity rises while the order is being repeated.
  const asked = page.waitForResponse((response) => Boolean(response.request().postData()?.includes('PharmacyValidateSKUs')));
  await button(steps, 'Order Again').click();
  await asked;
  await arrive();
  await button(steps, 'Try again').waitFor();
  await page.unrouteAll();
  await button(steps, 'Try again').click();
  await heading(steps, 'My Cart');
  // 1 in the cart, 1 by “One more” and 1 by the second try make 3. Had the rise from 1 to 2 passed
  // for the lost addition, it would have stayed at 2.
  assert.deepEqual((await world(steps)).carts[MARIA].map(({ quantity }) => quantity), [3]);
});

journey('an old order with a medicine gone names it, and puts the other into the cart', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  const orderId = await order(steps, [paracetamol, { ...paracetamol, id: 'other', offerId: 'cetirizine-tablet-10mg-10.vlr', centavos: 5150 }]);
  await sandbox.change({ offers: { [paracetamol.offerId]: { isOutOfStock: true } } });
  const openOrder = () => phone('goTo', 'OrderStatusContent', { orderId, isTransactionHistory: true });
  await openOrder();
  await button(steps, 'Order Again').click();
  await page.getByRole('alertdialog').getByText(/^Paracetamol.*: This item is out of stock\.$/).waitFor();
  await button(steps, 'OK').click();
  await heading(steps, 'My Cart');
  assert.deepEqual((await world(steps)).carts[MARIA].map(({ offerId, quantity }) => [offerId, quantity]), [['cetirizine-tablet-10mg-10.vlr', 1]]);
  // Nothing of it is left to order: the page stays.
  await sandbox.change({ offers: { 'cetirizine-tablet-10mg-10.vlr': { isOutOfStock: true } } });
  await phone('back');
  await button(steps, 'Order Again').click();
  await button(steps, 'OK').click();
  await heading(steps, 'Order details');
  // An empty answer, for one request, leaves the medicine out altogether. That gets another
  // message than one known to be out of stock.
  await sandbox.rule({ name: 'pharmacyValidateSKUs', times: 1, answer: [] });
  await button(steps, 'Order Again').click();
  await page.getByRole('alertdialog').getByText(/Cetirizine.*: This product can’t be ordered right now\./).waitFor();
  await button(steps, 'OK').click();

  await sandbox.change({ addresses: { [MARIA]: [] } });
  await openOrder();
  await button(steps, 'Order Again').click();
  await button(steps, 'Go to delivery settings').click();
  await heading(steps, 'Delivery to');
});
