/*
 * Takes medicines from the cart through the checkout to a paid order, and disturbs what the
 * checkout depends on: stock, prescriptions, promo codes, the address and the answers of the
 * backend. `openCheckout` brings the app there in one go; tests that must step in earlier use
 * `openSignedIn`, `fillCart` and `checkOut` instead. `sandbox.change` alters what the backend
 * knows, `sandbox.rule` what it answers, and `page.route` what reaches the app. Rules and routes
 * therefore have to be set before the tap whose request they are meant for. Whether somebody paid
 * is read from `charges`, `payments` or `medicineOrders`, not from the screen alone.
 */
import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { charges, closeAlert, drawn, heading, hold, loseAnswers, openSignedIn, press, pressPad, typeCard } from '../steps';
import { amoxicillin, answer, attachFile, button, checkOut, fillCart, openCheckout, paracetamol, payBy, world } from './steps';

const loseTheStart = (steps: Journey) => loseAnswers(steps, 'initializePaymentMedicineDelivery');

journey('medicines of two pharmacies are paid once, with the prescription; one pharmacy has just run out', {}, async (steps) => {
  const { page, sandbox } = steps;
  await openCheckout(steps, [paracetamol, amoxicillin]);
  await payBy(steps, /^VISA/);
  // One of the medicines needs a prescription, so paying stays closed until a file is attached.
  assert(await button(steps, 'Pay & Confirm').isDisabled());
  await attachFile(steps);
  await page.getByText('You are required to upload a prescription').waitFor({ state: 'hidden' });
  // 2 × 25.25 + 39.75, and 49 for each rider
  await page.getByText('₱188.25').first().waitFor();
  // Keeps the pharmacies from answering, so that the stock can change after the payment has begun.
  await sandbox.change({ pharmaciesAnswerAfter: 600_000 });
  await button(steps, 'Pay & Confirm').dblclick();
  // Listens before the bank is answered, as the start of the order follows from that answer and
  // could otherwise be missed.
  const begun = page.waitForResponse((response) => Boolean(response.request().postData()?.includes('initializePaymentMedicineDelivery')));
  await answer(steps, 'Pay');
  await begun;
  // Both in one change: the medicine is gone at the moment the pharmacies answer. In two steps an
  // answer could still be given from the old stock.
  await sandbox.change({ offers: { [amoxicillin.offerId]: { isOutOfStock: true } }, pharmaciesAnswerAfter: 0 });
  await heading(steps, 'Something went wrong');
  await page.getByText('Total Amount').waitFor();
  // The money has been taken by now, so the failure must not be told as if nothing had been
  // deducted.
  assert.equal(await page.getByText('No payment was deducted').count(), 0);
  const [order] = Object.values((await world(steps)).medicineOrders);
  assert.deepEqual([await charges(steps), order.documents.map(({ fileName }) => fileName)], [[188.25], ['reseta.pdf']]);
  await press(steps, 'View Order');
  await page.getByText('Order Submitted').waitFor();
  // Half an hour later, without a touch.
  await sandbox.change({ medicineOrders: { [order.transactionId]: { paidAt: order.paidAt! - 1_900_000 } } });
  // Nothing is pressed or reloaded here: the open page has to find out by itself. The payment was
  // moved back by 1,900,000 ms, a little over 31 minutes.
  await page.getByText('Order Delivered').waitFor();
});

journey('nobody is charged for what runs out while the bank asks; a cart that can’t be read holds nobody up', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, sandbox } = steps;
  await openCheckout(steps);
  await payBy(steps, /^VISA/);
  await button(steps, 'Pay & Confirm').click();
  // Falls between the tap on “Pay” and the bank's answer, so the stock seen before the tap no
  // longer holds.
  await sandbox.change({ offers: { [paracetamol.offerId]: { isOutOfStock: true } } });
  await answer(steps, 'Pay');
  await page.getByRole('alertdialog').getByText(/^Paracetamol.* is out of stock\. Nothing has been paid/).waitFor();
  assert.deepEqual(await charges(steps), []);
  await closeAlert(steps);

  await sandbox.change({ offers: { [paracetamol.offerId]: { isOutOfStock: false } } });
  // Without `times` the rule stays, so the cart can't be read during the whole second payment.
  await sandbox.rule({ name: 'getCartV2', status: 503 });
  await button(steps, 'Pay & Confirm').click();
  await answer(steps, 'Pay');
  await heading(steps, 'Payment Successful');
  // 2 × 25.25 + 49 for the rider. The first try added nothing to the list.
  assert.deepEqual(await charges(steps), [99.5]);
});

/** As some backends write them. */
const amountsAsText = ({ page }: Journey) =>
  page.route('**/graphql', async (route) => {
    const response = await route.fetch();
    // Turns "amountToPay":99.5 into "amountToPay":"99.5". The rest of the answer, with its status
    // and headers, stays as it came.
    const body = (await response.text()).replace(/"(amountToPay|amountPaid)":([\d.]+)/g, '"$1":"$2"');
    await route.fulfill({ response, body });
  });

journey('an order that costs nothing needs no way to pay, also where amounts come as text', {}, async (steps) => {
  const { page } = steps;
  // Set before the checkout opens, so that its first prices come as text as well.
  await amountsAsText(steps);
  await openCheckout(steps);
  await button(steps, 'Apply promo code').click();
  await page.getByRole('textbox').last().fill('LibreGamot');
  await button(steps, /^Apply/).click();
  // The anchors keep “Pay & Confirm” from matching.
  await button(steps, /^Confirm$/).click();
  await heading(steps, 'Payment Successful');
  // Without `exact`, an amount such as 100.00 would match too, as it contains 0.00.
  await page.getByText('0.00', { exact: true }).waitFor();
  assert.deepEqual(await charges(steps), [0]);
});

journey('whose prescriptions go along can be chosen once the account could be read', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  // The account stays unreadable until the rules are cleared, so “Try again” succeeds only after
  // that.
  await sandbox.rule({ name: 'fetchUserDataV2', answer: null });
  await openSignedIn(steps);
  await phone('goTo', 'VLRProfile');
  await page.getByText('Your profile could not be read.').waitFor();
  await sandbox.clearRules();
  await press(steps, 'Try again');
  await button(steps, /Maria Santos/).waitFor();
});

journey('nobody pays for a place where nobody delivers', {}, async (steps) => {
  const { page } = steps;
  await openCheckout(steps);
  await payBy(steps, /^GCash/);
  await button(steps, /Kalayaan Avenue/).click();
  await page.getByText('Search for a new location').click();
  await page.getByRole('textbox').last().fill('Baguio');
  await page.getByText('Baguio City', { exact: true }).first().click();
  await press(steps, 'Confirm Location');
  await press(steps, 'I\'ll do it later');
  await button(steps, 'Pay & Confirm').click();
  await page.getByText('not serviceable right now').waitFor();
  // The refusal has to come before an order is made, not after.
  assert.deepEqual((await world(steps)).medicineOrders, {});
});

journey('an order whose start got no answer isn’t begun again unasked, not even after a restart', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, sandbox } = steps;
  // The clock has to be installed before the app sets its timers; otherwise the jump of a minute
  // further down wouldn't move them.
  await page.clock.install();
  await openCheckout(steps);
  await payBy(steps, /^VISA/);
  // The pharmacies are slow, and the cart still has the lines.
  const { carts } = await world(steps);
  await sandbox.change({ pharmaciesAnswerAfter: 600_000 });
  // The list of orders stays empty, so the app can't learn from it that the order exists after
  // all.
  await sandbox.rule({ name: 'pharmaOrderList', answer: { docs: [] } });
  await loseTheStart(steps);
  await button(steps, 'Pay & Confirm').click();
  await answer(steps, 'Pay');
  await heading(steps, 'Your payment is being confirmed');
  // Puts back the lines saved before paying, so that the same cart can be checked out again.
  await sandbox.change({ carts });
  await button(steps, 'Back to the checkout').click();
  await button(steps, 'Pay & Confirm').waitFor();
  // What the page held in memory is gone after this. The warning further down must come from
  // something that outlasts a restart.
  await page.reload();
  await pressPad(steps, '1234');
  await page.getByRole('navigation').waitFor();
  await checkOut(steps);
  await payBy(steps, /^VISA/);
  // A minute passes for the app at once; the open payment must not be forgotten by then.
  await page.clock.fastForward(60_000);
  await button(steps, 'Pay & Confirm').click();
  await page.getByText('Your earlier payment may still go through').waitFor();
  await button(steps, 'Not now').click();
  await button(steps, 'Pay & Confirm').waitFor();
  // The one charge is that of the first try, whose answer got lost. “Not now” must not add
  // another.
  assert.equal((await charges(steps)).length, 1);
});

journey('an order waits for no prescription that was taken back on its way', {}, async (steps) => {
  const { page } = steps;
  await openCheckout(steps);
  await payBy(steps, /^GCash/);
  // A handler that does nothing with its route leaves the request hanging, so an upload neither
  // arrives nor fails. Other requests go on to the backend.
  await page.route('**/graphql', (route) => (route.request().headers()['content-type']?.startsWith('multipart') ? undefined : route.fallback()));
  async function attachInVain() {
    await button(steps, 'Add prescription').click();
    // The wait for the chooser begins before the tap that opens it, or its event could be missed.
    const chooser = page.waitForEvent('filechooser');
    await button(steps, 'Browse from file').click();
    await (await chooser).setFiles({ name: 'reseta.pdf', mimeType: 'application/pdf', buffer: Buffer.alloc(2000) });
    await page.getByLabel('Uploading').waitFor();
    await page.keyboard.press('Escape');
    // The sheet is closed but the upload goes on, and the button for paying waits for it.
    await button(steps, 'Please wait...').waitFor();
  }
  await attachInVain();
  await button(steps, 'Stop the upload').click();
  await button(steps, 'Pay & Confirm').waitFor();
  // It ends with its checkout, too.
  await attachInVain();
  // Leaving the checkout must end the upload. Otherwise the button would still say “Please
  // wait...” on the way back in.
  await button(steps, 'Go back').click();
  await button(steps, 'Proceed to Checkout').waitFor();
  await checkOut(steps);
  await button(steps, 'Pay & Confirm').waitFor();
  await page.unroute('**/graphql');
  await attachFile(steps, 'new.pdf');
  // Neither of the two stopped files may turn up beside the new one.
  assert.equal(await page.getByText('reseta.pdf').count(), 0);
});

journey('a photographed prescription stays in sight until it has arrived', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, phone, sandbox } = steps;
  await openCheckout(steps, [amoxicillin]);
  await button(steps, 'Add prescription').click();
  await button(steps, 'Take a photo').click();
  await button(steps, 'Take photo').click();
  // One upload fails. “Retake” below shows that the photo is still there, so it can be sent again
  // without being taken anew.
  await sandbox.rule({ name: 'pharmaUpload', times: 1, status: 503 });
  await button(steps, 'Upload').click();
  await button(steps, 'OK').click();
  await button(steps, 'Retake').waitFor();
  // Whoever goes back meanwhile finds it on its way.
  const answerUpload = await hold(steps, 'PharmaUpload');
  await button(steps, 'Upload').click();
  await page.getByLabel('Uploading').waitFor();
  await phone('back');
  await button(steps, 'Stop the upload').waitFor();
  await button(steps, 'Please wait...').waitFor();
  await answerUpload();
  await page.getByText('You are required to upload a prescription').waitFor({ state: 'hidden' });
  // Taking the file away brings the demand for a prescription back.
  await button(steps, /^Remove/).click();
  await page.getByText('You are required to upload a prescription').waitFor();
});

journey('a promo code outlasts a line that fails while the price is asked', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, sandbox } = steps;
  await openCheckout(steps);
  await payBy(steps, /^VISA/);
  await button(steps, 'Apply promo code').click();
  await page.getByRole('textbox', { name: 'Promo code' }).fill('KALUSUGAN10');
  await sandbox.rule({ name: 'pharmacyCheckout', status: 503 });
  await button(steps, 'Apply').click();
  await page.getByText('We couldn’t read the current price.').waitFor();
  await sandbox.clearRules();
  // The code isn't typed again. The price shows that it was kept: 10% off 50.50 leaves 45.45, and
  // 49 for the rider makes 94.45.
  await button(steps, 'Try again').click();
  await page.getByText('₱94.45').waitFor();
});

journey('a promo code stays with the first choice of how to pay, and when a card is used up; another choice drops it', {}, async (steps) => {
  const { page } = steps;
  // 99.50 less 50. A locator is looked up anew at each use, so this one serves before and after
  // the code is dropped.
  const lessened = page.getByText('₱49.50');
  async function applyCode() {
    await button(steps, 'Apply promo code').click();
    await page.getByRole('textbox', { name: 'Promo code' }).fill('GAMOT50');
    await button(steps, 'Apply').click();
    await lessened.waitFor();
  }
  async function enterCard(number: string) {
    await button(steps, /Credit\/Debit card/).click();
    await typeCard(steps, number);
    await press(steps, 'Confirm');
    await press(steps, 'No');
    await heading(steps, 'Checkout');
  }

  await openCheckout(steps);
  await applyCode();
  await payBy(steps, /^GCash/);
  // Waits until the button is enabled before looking at the price, which could otherwise still be
  // the one from before the choice.
  await button(steps, 'Pay & Confirm').and(page.locator(':enabled')).waitFor();
  await lessened.waitFor();
  await button(steps, /^GCash/).click();
  // From GCash to a card is another choice, so the code goes and the price is back at 99.50.
  await enterCard('5200000000008000');
  await page.getByText('since you pay in another way now').waitFor();
  await page.getByText('₱99.50').waitFor();

  await applyCode();
  await button(steps, 'Pay & Confirm').click();
  await answer(steps, 'Pay');
  await press(steps, 'Try again');
  await button(steps, 'Please enter the card again').click();
  // A new card in place of the used one is still paying by card, so here the code stays.
  await enterCard('4000000000001000');
  await lessened.waitFor();
  await button(steps, 'Pay & Confirm').click();
  await answer(steps, 'Pay');
  await heading(steps, 'Payment Successful');
  // The paid order has left the cart, and still knows its code.
  await page.getByText('GAMOT50').waitFor();
  // The failed try with the first card isn't in the list, and the second paid the lessened price.
  assert.deepEqual(await charges(steps), [49.5]);
});

journey('whoever has chosen another address, and presses “Pay” before it is known whether medicines reach it, waits for that', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, sandbox, phone } = steps;
  const question = 'pharmacyIsLocationServiceable';
  await openCheckout(steps);
  await payBy(steps, /^GCash/);
  await sandbox.rule({ name: question, answer: false });
  let letGo = () => {};
  // The promise's function runs at once, so `letGo` is the real release before a request can be
  // held. The empty function merely gives the variable a value until then.
  const held = new Promise<void>((resolve) => (letGo = resolve));
  await page.route('**/graphql', async (route) => {
    if (!route.request().postData()?.includes(question)) return route.fallback();
    // Without an answer the address can be chosen all the same.
    if (((await phone('where')) as { name: string }).name !== 'PharmaCheckout') return route.fulfill({ status: 500 });
    // On the checkout the question hangs until `letGo` is called, and then gets the “no” of the
    // rule above.
    await held;
    return route.fallback();
  });
  await button(steps, /Kalayaan Avenue/).click();
  await button(steps, /Ayala Avenue/).click();
  await heading(steps, 'Checkout');
  await button(steps, /Ayala Avenue/).waitFor();
  // Pressed while the answer is still held, so the app can neither pay nor refuse yet.
  await press(steps, 'Pay & Confirm');
  await drawn(steps);
  letGo();
  await page.getByText('not serviceable right now').first().waitFor();
  // Not even a payment was begun, which is more than that nothing was charged.
  assert.deepEqual((await sandbox.world<{ payments: object }>()).payments, {});
});

journey('nobody pays before it is known that medicines reach them', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, sandbox } = steps;
  const question = 'pharmacyIsLocationServiceable';
  await sandbox.rule({ name: question, answer: false });
  // Home asks first, and an answer is kept: none but the "no" may ever come.
  await page.route('**/graphql', (route) => (route.request().postData()?.includes(question) ? route.fulfill({ status: 500 }) : route.fallback()));
  await openSignedIn(steps);
  await fillCart(steps, [paracetamol]);
  await checkOut(steps);
  await press(steps, 'Address is Updated');
  await payBy(steps, /^GCash/);
  // From here on the “no” can get through. The tap on “Pay” has to ask again, as the earlier
  // questions got no answer.
  await page.unroute('**/graphql');
  await press(steps, 'Pay & Confirm');
  await page.getByText('not serviceable right now').first().waitFor();
  assert.deepEqual((await sandbox.world<{ payments: object }>()).payments, {});
});

journey('an address that can’t be read for a moment doesn’t pass for none', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, sandbox } = steps;
  await openSignedIn(steps);
  await fillCart(steps, [paracetamol]);
  await checkOut(steps);
  // Set once the checkout is open, so that it is the reading of the address there that fails.
  await sandbox.rule({ name: 'getDefaultDeliveryAddress', status: 503 });
  await press(steps, 'Address is Updated');
  await payBy(steps, /^GCash/);
  await button(steps, 'Pay & Confirm').click();
  // The alert speaks of a missing answer. Taking the failure for an account without an address
  // would lead the person astray.
  await page.getByRole('alertdialog').getByText(/^We got no answer/).waitFor();
  await sandbox.clearRules();
  await closeAlert(steps);
  // The same tap works once the address can be read, with nothing entered anew.
  await button(steps, 'Pay & Confirm').click();
  await answer(steps, 'Pay');
  await heading(steps, 'Payment Successful');
});
