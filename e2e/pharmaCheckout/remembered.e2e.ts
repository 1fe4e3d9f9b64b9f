/*
 * Plays journeys in which the payment for a medicine order is left halfway: the app ends, the
 * person goes back, signs out, or orders from a second phone. The helpers bring a phone as far as
 * the page of the wallet or the bank; a journey then changes the order or the sandbox, pays, and
 * reads what the app tells. What was really taken is checked by charges(), which also counts what
 * the second phone paid. Order matters: a payment has to be open before it is left, and a held
 * card or a changed stock has to be in place before the money moves.
 */
import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { secondPhone } from '../phone';
import { charges, enterDeclinedCard, heading, holdCards, MARIA, openSignedIn, openToldHome, payInWallet, press, pressPad, read, tapThrough } from '../steps';
import { amoxicillin, answer, attachFile, button, checkOut, fillCart, loratadine, openCheckout, paracetamol, payBy, world } from './steps';

/**
 * Object.values() of a plain object type gives any, so the journey that uses this names the few
 * fields it reads by a cast of its own.
 */
type World = { medicineOrders: object };

/**
 * The rest parameter stands for one optional list of lines. Without it nothing is spread, and
 * openCheckout falls back to its own default, the paracetamol alone.
 */
async function openWallet(steps: Journey, ...lines: Parameters<typeof openCheckout>[1][]) {
  await openCheckout(steps, ...lines);
  await payBy(steps, /^GCash/);
}

/** From the checkout to the read receipt. */
async function order(steps: Pick<Journey, 'page'>, onTheWay?: () => Promise<unknown>) {
  // isVisible() answers at once and doesn't wait. Without this line a checkout that is still
  // loading would seem to have a payment option chosen, and payBy would be skipped.
  await button(steps, 'Pay & Confirm').waitFor();
  // What was chosen for the payment that was left still is.
  if (await button(steps, /Select payment option/).isVisible()) await payBy(steps, /^GCash/);
  await button(steps, 'Pay & Confirm').click();
  // A journey that expects a question between the press and the wallet's page answers it here. It
  // has to come before answer(), because the page with the Pay button opens only after that.
  await onTheWay?.();
  await answer(steps, 'Pay');
  await heading(steps, 'Payment Successful');
  await read(steps);
}

/**
 * The payment counts as begun only once the wallet's page has drawn inside its frame. Journeys
 * that leave right after this call rely on that wait; otherwise they might go before there is a
 * payment to remember.
 */
const showWallet = async (steps: Journey) => {
  await button(steps, 'Pay & Confirm').click();
  await steps.page.frameLocator('iframe').getByText('Pay VeloraMD').waitFor();
};

/** On a second phone of the same person. */
async function orderElsewhere(steps: Journey, line: typeof paracetamol) {
  const other = await secondPhone(steps);
  await openCheckout(other, [line]);
  await payBy(other, /^GCash/);
  await button(other, 'Pay & Confirm').click();
  await answer(other, 'Pay');
  await heading(other, 'Payment Successful');
  await other.context.close();
}

/**
 * Works from a checkout that shows the Kalayaan address. The last wait makes sure that the new
 * address has reached the checkout, so that the next press orders with it and not with the former
 * one.
 */
async function chooseOtherAddress(steps: Journey) {
  await button(steps, /Kalayaan Avenue/).click();
  await button(steps, /Ayala Avenue/).click();
  await heading(steps, 'Checkout');
  await button(steps, /Ayala Avenue/).waitFor();
}

/**
 * Waits for the text of the MPIN page to go, not for anything of Home to appear, so it works
 * whichever page comes next.
 */
async function comeBack(steps: Journey) {
  await pressPad(steps, '1234');
  // A receipt may cover Home as soon as it is there.
  await steps.page.getByText('Never share your MPIN with anyone').waitFor({ state: 'hidden' });
}

journey('an order that was paid while the phone had ended the app tells above Home what came of it, and what comes back', {}, async (steps) => {
  const { page, sandbox } = steps;
  await openWallet(steps, [paracetamol, amoxicillin]);
  await attachFile(steps);
  await showWallet(steps);
  // Leaving for an empty page ends the app's scripts as a killed app would, while the payment
  // stays open in the sandbox.
  await page.goto('about:blank');
  // Has to happen before the wallet is paid: the money is then taken for both medicines, but one
  // pharmacy can no longer deliver.
  await sandbox.change({ offers: { [amoxicillin.offerId]: { isOutOfStock: true } } });
  await payInWallet(steps);
  await steps.open();
  await comeBack(steps);
  await heading(steps, 'Something went wrong');
  // 39.75, and 49 for its rider
  await page.getByText('₱88.75').waitFor();
  // The wallet took the whole sum, 2 × 25.25 + 49 for the one pharmacy and 39.75 + 49 for the
  // other: 99.50 + 88.75 = 188.25. What comes back is told, and isn't subtracted here.
  assert.deepEqual(await charges(steps), [188.25]);
  await read(steps);
  await steps.phone('back');
  await page.getByRole('navigation').waitFor();
  await page.reload();
  await openToldHome(steps);
  // count() doesn't wait, so the check means something only after openToldHome. The outcome was
  // read before the reload and must not be told again.
  assert.equal(await page.getByText('Something went wrong').count(), 0);
});

journey('a wallet’s page that was left for Home, and is paid only then, still tells there what came of it', {}, async (steps) => {
  const { page, phone } = steps;
  await openSignedIn(steps);
  await fillCart(steps, [paracetamol]);
  // Step by step: Home stays below, and looked before there was anything to find.
  await button(steps, /Buy Medicines/).click();
  await button(steps, /^Cart/).click();
  await page.getByRole('checkbox', { name: /Quezon City/ }).click();
  await button(steps, 'Proceed to Checkout').click();
  await press(steps, 'Address is Updated');
  await payBy(steps, /^GCash/);
  await showWallet(steps);
  // The first step back leaves the wallet's page for the checkout, the second leaves the checkout
  // for the cart. Waiting for each heading keeps a press from falling into a page change.
  for (const below of ['Checkout', 'My Cart']) {
    await phone('back');
    await heading(steps, below);
  }
  await phone('back');
  // Pages below stay in the document, so the text has to be looked for among what is visible.
  await page.getByText('Medicine Categories').filter({ visible: true }).waitFor();
  await phone('back');
  await page.getByText('Search for anything').filter({ visible: true }).waitFor();
  // Home has been open since before the payment began, so it has to notice the money without being
  // opened anew.
  await payInWallet(steps);
  await heading(steps, 'Payment Successful');
  // Two times 25.25 for the paracetamol and 49 for the rider make 99.50, the sum that most
  // journeys here expect.
  assert.deepEqual(await charges(steps), [99.5]);
});

journey('a wallet’s page ran out while the phone had ended the app: whoever orders again is asked, and the late money is the only one', {}, async (steps) => {
  const { page, sandbox } = steps;
  await openWallet(steps);
  await showWallet(steps);
  await page.goto('about:blank');
  const { payments } = await sandbox.world<{ payments: Record<string, { startedAt: number }> }>();
  // Takes the only payment there is. With a second one begun earlier, this could pick the wrong
  // entry.
  const [[id, { startedAt }]] = Object.entries(payments);
  // Moves the start twenty minutes into the past, so that the wallet's page has run out without
  // the journey having to wait for it.
  await sandbox.change({ payments: { [id]: { startedAt: startedAt - 20 * 60_000 } } });
  await steps.open();
  await comeBack(steps);
  await checkOut(steps);
  // Another method than before, so that a second charge would be possible if the question about
  // the earlier payment didn't come.
  await payBy(steps, /^VISA/);
  await button(steps, 'Pay & Confirm').click();
  await page.getByText('Your earlier payment may still go through').waitFor();
  await press(steps, 'Wait');
  // The late money arrives on the page that had run out. As the person chose to wait, the card is
  // never asked, and one charge remains.
  await payInWallet(steps);
  await heading(steps, 'Payment Successful');
  assert.deepEqual(await charges(steps), [99.5]);
});

journey('whoever left a wallet’s page to correct the address is advised to pay for what shows now, and gets that', {}, async (steps) => {
  const { page, phone } = steps;
  await openWallet(steps);
  await showWallet(steps);
  // Going back leaves the payment open: it can still be paid, which is why the next press has to
  // ask.
  await phone('back');
  await chooseOtherAddress(steps);
  await button(steps, 'Pay & Confirm').click();
  await page.getByText('You have changed your order since').waitFor();
  // The texts come in the order of the page, so this also checks that the advised answer stands
  // first.
  assert.deepEqual(await page.getByRole('button', { name: /^(Pay again|Go on with it)$/ }).allTextContents(), ['Pay again', 'Go on with it']);
  await press(steps, 'Pay again');
  await answer(steps, 'Pay');
  await heading(steps, 'Payment Successful');
  // An order whose payment was left has no paidAt. Only what was paid counts, and that has to be
  // the one with the new address.
  const ordered = Object.values((await world(steps)).medicineOrders).filter(({ paidAt }) => paidAt);
  assert.deepEqual([await charges(steps), ordered.length], [[99.5], 1]);
  assert.match(ordered[0].destinationAddress.fullAddress, /Ayala Avenue/);
});

journey('an instruction counts as a change of the order; one that was changed before the first press doesn’t', {}, async (steps) => {
  const { page, phone } = steps;
  // Goes from the checkout to the first medicine's page, sets the instruction there and returns.
  // It waits until the button names the new choice, since going back earlier could leave before
  // the change is kept.
  async function instruct(how: string) {
    await page.getByRole('link').filter({ visible: true }).first().click();
    await button(steps, /^Instructions/).click();
    await page.getByRole('radio', { name: how }).click();
    await button(steps, 'Confirm').click();
    await button(steps, new RegExp(`^Instructions: ${how}`)).waitFor();
    await phone('back');
  }
  await openWallet(steps);
  // fillCart sets "remove-item", so this is a real change. But it comes before the first press and
  // belongs to the payment from its start.
  await instruct('Cancel the entire order');
  await showWallet(steps);
  await phone('back');
  await button(steps, 'Pay & Confirm').click();
  // Nothing was changed since the payment was opened, so the advice is the opposite of the one
  // further down: go on with the page that is there.
  await page.getByText('Please go on with it').waitFor();
  await press(steps, 'Go on with it');
  await page.frameLocator('iframe').getByText('Pay VeloraMD').waitFor();
  await phone('back');
  // Now the instruction differs from the one the open payment was made with, although it is the
  // same that the cart began with. What counts is the comparison with that payment.
  await instruct('Remove item if not available');
  await button(steps, 'Pay & Confirm').click();
  await page.getByText('You have changed your order since').waitFor();
  await press(steps, 'Pay again');
  await answer(steps, 'Pay');
  await heading(steps, 'Payment Successful');
  assert.equal(await page.getByText('isn’t in it').count(), 0);
  // The shared Order type knows only the sum of what was priced, hence the cast to reach the
  // instruction of the single line.
  const [order] = Object.values((await world(steps)).medicineOrders).filter(({ paidAt }) => paidAt) as unknown as { priced: { items: { items: { consent: string }[] }[] } }[];
  assert.equal(order.priced.items[0].items[0].consent, 'remove-item');
  assert.deepEqual(await charges(steps), [99.5]);
});

journey('whoever pays a page that was left, after adding a medicine, gets the receipt of what was paid, which says so', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  await openWallet(steps);
  await showWallet(steps);
  await phone('back');
  // Writes the whole cart anew: the paracetamol of the open payment and a medicine from a second
  // pharmacy beside it.
  await fillCart(steps, [paracetamol, loratadine]);
  await checkOut(steps);
  await heading(steps, 'Checkout');
  await page.getByText(/Sampaguita/).filter({ visible: true }).first().waitFor();
  // Pays the page that was left, which covers the paracetamol alone, while the checkout already
  // shows both medicines.
  await payInWallet(steps);
  if (await button(steps, /Select payment option/).isVisible()) await payBy(steps, /^GCash/);
  await button(steps, 'Pay & Confirm').click();
  await heading(steps, 'Payment Successful');
  await page.getByText('what you have changed since isn’t in it').waitFor();
  // The press ordered nothing more: had the second medicine been charged too, its 57.25 + 49 would
  // show here.
  assert.deepEqual(await charges(steps), [99.5]);
  // The paid line has left the cart and the one added later is still in it.
  assert.equal((await sandbox.world<{ carts: Record<string, object[]> }>()).carts[MARIA].length, 1);
});

/** Pays by a card that takes its time, chooses another address meanwhile, and presses again. */
async function correctWhileCharged(steps: Journey) {
  // Cards have to be held before the payment is made. The returned function lets the charge go
  // through, and the caller decides when, so the card is still on its way when this helper ends.
  const letCardPay = await holdCards(steps);
  await openCheckout(steps);
  await payBy(steps, /^VISA/);
  await button(steps, 'Pay & Confirm').click();
  await answer(steps, 'Pay');
  await press(steps, 'Back to the checkout');
  await chooseOtherAddress(steps);
  await button(steps, 'Pay & Confirm').click();
  return letCardPay;
}

journey('a card that is still on its way is waited for, also by whoever has chosen another address since', {}, async (steps) => {
  const letCardPay = await correctWhileCharged(steps);
  // Unlike a wallet's page that was left, a card that is being charged leaves nothing to choose,
  // so the second press only waits.
  await heading(steps, 'Your earlier payment is being confirmed');
  await letCardPay();
  await heading(steps, 'Payment Successful');
  assert.deepEqual(await charges(steps), [99.5]);
});

journey('whoever waits at Home for an order that they have changed since reads there that it is the earlier one', {}, async (steps) => {
  const letCardPay = await correctWhileCharged(steps);
  // The same start as in the journey above, but the wait goes on at Home, where the outcome has to
  // say that the later address isn't in it.
  await press(steps, 'Back to Home Page');
  await letCardPay();
  await heading(steps, 'Payment Successful');
  await steps.page.getByText('what you have changed since isn’t in it').waitFor();
  assert.deepEqual(await charges(steps), [99.5]);
});

journey('whoever leaves a card that is then declined hears of it once: on the checkout, or at Home, and not where its page has said it', {}, async (steps) => {
  const { page } = steps;
  const told = page.getByText('It was ₱99.50 by card for medicines');
  await openCheckout(steps);
  // Cards are held anew for each attempt, and the function returned lets the decline arrive. It
  // waits for the way back to be offered, so that the caller can leave, stay or reload while the
  // outcome is still open.
  async function pay() {
    const decline = await holdCards(steps);
    // The button has one name while nothing is chosen and another after a card was declined, and
    // pay() runs in both states.
    await button(steps, /Select payment option|enter the card again/).click();
    await enterDeclinedCard(steps);
    await button(steps, 'Pay & Confirm').click();
    await answer(steps, 'Pay');
    await button(steps, 'Back to the checkout').waitFor();
    return decline;
  }
  // First round: the person has left for the checkout when the decline comes, so the checkout
  // tells it.
  const first = await pay();
  await press(steps, 'Back to the checkout');
  await first();
  await told.waitFor();
  await press(steps, 'OK');

  // Second round: the person stays, and the payment's own page says it. After the reload Home must
  // not repeat that.
  const second = await pay();
  await second();
  await heading(steps, 'Something went wrong');
  await read(steps);
  await page.reload();
  await openToldHome(steps);
  assert.equal(await told.count(), 0);

  await checkOut(steps);
  // Third round: the app is reloaded while the card is held, so Home is the first place that can
  // tell. A further reload after that has to stay silent.
  const third = await pay();
  await page.reload();
  await openToldHome(steps);
  await third();
  await told.waitFor();
  await press(steps, 'See my cart');
  await page.getByRole('checkbox').first().waitFor();
  await steps.phone('back');
  await page.reload();
  await openToldHome(steps);
  assert.deepEqual([await told.count(), await charges(steps)], [0, []]);
});

journey('after a sign-out the next attempt asks about the earlier one, and says that the order was changed', {}, async (steps) => {
  const { page, phone } = steps;
  await openWallet(steps);
  await showWallet(steps);
  await phone('back');
  await phone('goTo', 'Profile');
  await button(steps, 'Log out').click();
  // The same name is pressed twice; button() takes the last one that shows, which by then is the
  // one that confirms.
  await button(steps, 'Log out').click();
  await page.getByText('Enter your mobile number').waitFor();
  await openSignedIn(steps);
  await checkOut(steps);
  await payBy(steps, /^GCash/);
  // The attached file is what makes this order differ from the one whose payment was left before
  // the sign-out.
  await attachFile(steps);
  await button(steps, 'Pay & Confirm').click();
  await page.getByText('You have changed your order since').waitFor();
  // Going on pays the earlier order as it was, without the file, and no second payment is made.
  await press(steps, 'Go on with it');
  await answer(steps, 'Pay');
  await heading(steps, 'Payment Successful');
  assert.deepEqual(await charges(steps), [99.5]);
});

journey('what a second phone has ordered is not ordered again', { expectErrors: /pharmacyCheckout|Some items|left your cart/i }, async (steps) => {
  const { page, phone } = steps;
  await openWallet(steps);
  await showWallet(steps);
  await phone('back');
  // The second phone pays for the same medicine while the first still has its own payment open.
  await orderElsewhere(steps, paracetamol);
  await button(steps, 'Pay & Confirm').click();
  // The first phone is shown the receipt of that purchase in place of a new payment, so one charge
  // is all there is.
  await heading(steps, 'Payment Successful');
  assert.deepEqual(await charges(steps), [99.5]);
  await page.getByText('Transaction No.').waitFor();
});

journey('of two medicines whose payment was left, one is ordered alone and then the other', {}, async (steps) => {
  const { page, phone } = steps;
  await openWallet(steps, [paracetamol, loratadine]);
  await showWallet(steps);
  await phone('back');
  // Ticks the lines of one pharmacy only, so the new order is a part of what the open payment was
  // for.
  await checkOut(steps, /VLR Pharmacy/);
  await order(steps, () => press(steps, 'Pay again'));
  await checkOut(steps, /Sampaguita/);
  await order(steps, async () => {
    await page.getByText('It is also for items that you don’t order now').waitFor();
    // The earlier payment would also take money for the paracetamol, which is ordered by now, so
    // paying anew is the only offer.
    assert.equal(await page.getByText('Go on with it').count(), 0);
    await press(steps, 'Pay again');
  });
  // Each order pays its own rider: 50.50 + 49 = 99.50, then 57.25 + 49 = 106.25.
  assert.deepEqual(await charges(steps), [99.5, 106.25]);
});

journey('a wallet’s page for two medicines closes once a second phone has ordered one; the cart has the other', {}, async (steps) => {
  const { page } = steps;
  await openWallet(steps, [paracetamol, loratadine]);
  await showWallet(steps);
  const other = await secondPhone(steps);
  // Signs in without filling the cart, as orderElsewhere would overwrite the two lines that this
  // journey is about.
  await openSignedIn(other);
  await checkOut(other, /VLR Pharmacy/);
  await press(other, 'Address is Updated');
  await order(other);
  await other.context.close();
  // Nobody touches the first phone here: its wallet page has to find out by itself and make way
  // for this message.
  await heading(steps, /^Paracetamol.* is ordered already/);
  await press(steps, 'See my cart');
  await page.getByText(/^Loratadine/).filter({ visible: true }).first().waitFor();
  await checkOut(steps, /Sampaguita/);
  await order(steps, () => press(steps, 'Pay again'));
  assert.deepEqual(await charges(steps), [99.5, 106.25]);
});

journey('a receipt waits until it is read, and tells the purchase once, though the first of two payments fails later', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  // The page's clock has to be replaced before the app sets the timers that are to be controlled
  // later.
  await page.clock.install();
  await openWallet(steps);
  await showWallet(steps);
  // Read while the wallet's payment is the only one, so that its id is still known after the card
  // has added a second.
  const { payments } = await sandbox.world<{ payments: object }>();
  await phone('back');
  await button(steps, /GCash/).click();
  await button(steps, /^VISA/).click();
  await button(steps, 'Pay & Confirm').click();
  await press(steps, 'Pay by VISA instead');
  await page.frameLocator('iframe').getByText('Confirm it is you').waitFor();
  // From here on only the journey moves the time: the receipt's first second isn't over, however long its own steps take.
  await page.clock.pauseAt(Date.now() + 5000);
  await answer(steps, 'Pay');
  while (!(await page.getByRole('heading', { name: 'Payment Successful' }).isVisible())) {
    // Moves the page's time by a tenth of a second, then waits as long in real time, because
    // answers from the sandbox don't come by the page's clock.
    await page.clock.runFor(100);
    await page.waitForTimeout(100);
  }
  // Whoever still taps, presses or loses the app has read nothing.
  await tapThrough(steps, button(steps, 'Back to home page'));
  await phone('back');
  await page.goto('about:blank');
  // The app that opens next needs a running clock, or its own timers would stand still.
  await page.clock.resume();
  await steps.open();
  await comeBack(steps);
  await heading(steps, 'Payment Successful');
  await press(steps, 'Back to home page');
  await page.getByRole('navigation').waitFor();
  // Lets the wallet's payment fail after the card has paid. The wait below gives the app time to
  // hear of it; the receipt, read already, mustn't return.
  await sandbox.change({ payments: { [Object.keys(payments)[0]]: { status: 'FAILED' } } });
  await page.waitForTimeout(7000);
  assert.equal(await page.getByText('Payment Successful').count(), 0);
  assert.deepEqual(await charges(steps), [99.5]);
});

journey('a wallet’s page that waits here closes once a second phone has ordered the same, which is told once', {}, async (steps) => {
  const { page, sandbox } = steps;
  await openWallet(steps);
  await showWallet(steps);
  // Kept before the second phone adds a payment of its own, so that the first key is the page that
  // stays unpaid.
  const { payments } = await sandbox.world<{ payments: object }>();
  await orderElsewhere(steps, paracetamol);
  await heading(steps, 'Payment Successful');
  assert.deepEqual(await charges(steps), [99.5]);
  // The page that nobody paid on runs out.
  await sandbox.change({ payments: { [Object.keys(payments)[0]]: { status: 'FAILED' } } });
  await page.reload();
  await openToldHome(steps);
  assert.equal(await page.getByText('Payment Successful').count(), 0);
});

journey('what a second phone has ordered while the bank asked is not waited for', {}, async (steps) => {
  const { page, sandbox } = steps;
  await openCheckout(steps);
  await payBy(steps, /^VISA/);
  await button(steps, 'Pay & Confirm').click();
  await page.frameLocator('iframe').getByText('Confirm it is you').waitFor();
  // Ordered lines leave the cart.
  await sandbox.change({ carts: { [MARIA]: [] } });
  await answer(steps, 'Pay');
  await heading(steps, /^Paracetamol.* is not in your cart any more/);
  assert.deepEqual(await charges(steps), []);
});

journey('an order that never left the phone isn’t taken for another one', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page } = steps;
  await openCheckout(steps);
  await payBy(steps, /^VISA/);
  // All requests share one address, so the body tells which to cut. Only this page is affected;
  // the second phone's order gets through.
  await page.route('**/graphql', (route) => (route.request().postData()?.includes('initializePaymentMedicineDelivery') ? route.abort() : route.fallback()));
  await button(steps, 'Pay & Confirm').click();
  await answer(steps, 'Pay');
  await heading(steps, 'Your payment is being confirmed');
  // Another medicine than the one that waits. If the app took just any new order for its own, it
  // would show a receipt here.
  await orderElsewhere(steps, { id: 'other', offerId: 'cetirizine-tablet-10mg-10.vlr', quantity: 1, centavos: 5150 });
  // Asked every three seconds.
  await page.waitForTimeout(4000);
  await heading(steps, 'Your payment is being confirmed');
});

journey('an address that is corrected on the way back to the checkout is the one that the order goes to', {}, async (steps) => {
  const { page, sandbox } = steps;
  await openWallet(steps);
  await button(steps, /Kalayaan Avenue/).click();
  await page.getByText('Search for a new location').waitFor();
  // As the address pages would, which keep its id.
  const { addresses } = await sandbox.world<{ addresses: Record<string, { details: string; driverNotes: string }[]> }>();
  // Takes the first number in the sandbox and its first address, and keeps the rest of the list as
  // it is.
  const [[number, [first, ...others]]] = Object.entries(addresses);
  await sandbox.change({ addresses: { [number]: [{ ...first, details: 'Unit 9', driverNotes: 'Ring twice' }, ...others] } });
  // Goes back without choosing an address, so the checkout has to fetch the changed details
  // although the address is the same one.
  await steps.phone('back');
  await page.getByText('Ring twice').waitFor();
  await button(steps, 'Pay & Confirm').click();
  await answer(steps, 'Pay');
  await heading(steps, 'Payment Successful');
  const [order] = Object.values((await sandbox.world<World>()).medicineOrders) as { destinationInfo: { instruction: string } }[];
  assert.equal(order.destinationInfo.instruction, 'Unit 9 - Ring twice');
});

journey('a price that has moved is told before anything is paid; a card that another phone has deleted is chosen no longer', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, sandbox } = steps;
  await openCheckout(steps);
  await payBy(steps, /^VISA/);
  // At 40.00 each the sum becomes 2 × 40 + 49 = 129, against 2 × 25.25 + 49 = 99.50 on the
  // checkout that was loaded before.
  await sandbox.change({ offers: { [paracetamol.offerId]: { centavos: 4000 } } });
  await button(steps, 'Pay & Confirm').click();
  await page.getByText('It is ₱129.00 now, not ₱99.50.').waitFor();
  await press(steps, 'OK');
  // Takes the card from the person's list and its token too, while the checkout still has it
  // chosen.
  await sandbox.change({ cards: { '9175550101': [] }, cardTokens: { 'tok-maria-1': null } });
  await button(steps, 'Pay & Confirm').click();
  await press(steps, 'OK');
  await button(steps, /Select payment option/).waitFor();
  assert.deepEqual(await charges(steps), []);
});
