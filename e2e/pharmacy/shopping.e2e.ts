/*
 * Plays shopping in the pharmacy up to the checkout: finding medicines, filling and changing the
 * cart, and coming back from each page. The journeys act on the page but compare with the cart
 * that the sandbox holds, so a screen that only looks right doesn't pass. Several of them set a
 * rule, hold an answer or cut the line first, and this has to happen before the press it is meant
 * for. Others write a cart or an address into the sandbox and then open the page that reads it.
 */
import assert from 'node:assert/strict';

import type { Route } from 'playwright-core';

import { journey, type Journey } from '../journey';
import { pinAddress } from '../places/steps';
import { drawn, hold, loseAnswers, openSignedIn, scroll } from '../steps';

const TESS = '9175550107';
const MARIA = '9175550101';

type Line = { id: string; offerId: string; quantity: number; consent: string | null; prescriptionId?: string };
type World = { carts: Record<string, Line[]> };

/**
 * Neither filtered by visibility nor narrowed to one: if two buttons match, a click fails. Callers
 * add first() or last() where pages below hold the same name. For a regular expression, exact has
 * no effect.
 */
const button = ({ page }: Journey, name: string | RegExp) => page.getByRole('button', { name, exact: true });
/**
 * A number that has no cart yet counts as an empty one.
 */
const cartOf = async ({ sandbox }: Journey, number: string) => (await sandbox.world<World>()).carts[number] ?? [];

async function openPharmacy(steps: Journey, number = MARIA) {
  await openSignedIn(steps, number);
  await steps.phone('goTo', 'Pharmacy');
  await steps.page.getByText('Medicine Categories').waitFor();
}

/** From a product's page into the cart. */
async function add(steps: Journey, instruction: string) {
  const { page } = steps;
  await button(steps, 'Add to Cart').click();
  await page.getByRole('radio', { name: instruction }).click();
  await button(steps, 'Confirm').click();
  await page.getByText('Item added to your cart').waitFor();
  // Waits until the notice is gone, so that the next call can't take the old notice for its own.
  await page.getByText('Item added to your cart').waitFor({ state: 'detached' });
}

journey('a new customer gives an address, finds three medicines, and hands over exactly what the backend holds', {}, async (steps) => {
  const { page, phone } = steps;
  await openPharmacy(steps, TESS);
  await page.getByText('Default location is not set').waitFor();
  await button(steps, 'Allergy').click();
  await button(steps, 'Go to delivery settings').click();
  await button(steps, 'Search for a new location').click();
  await page.getByLabel('Deliver To').fill('makati hall');
  await page.getByRole('button', { name: /^Makati City Hall/ }).click();
  await button(steps, 'Confirm Location').click();

  // By category, from a pharmacy that isn't the preset one
  await button(steps, 'Allergy').click();
  await page.getByLabel('What medicine are you looking for?').fill('cetirizine');
  await button(steps, /Cetikaya 10s/).click();
  await page.getByRole('radio', { name: /Sampaguita Drug/ }).click();
  // The second visible match: the price has to show in a further place besides the first before
  // the amount is raised.
  await page.getByText('₱77.75').filter({ visible: true }).nth(1).waitFor();
  await button(steps, 'One more').click();
  await add(steps, 'Remove item if not available');
  await page.getByText('2x This item is already in your cart').waitFor();

  // By "See All"
  await page.getByRole('link', { name: 'See All' }).click();
  await page.getByRole('heading', { name: 'Related Products' }).waitFor();
  await button(steps, /Cetikaya 30s/).click();
  await add(steps, 'Cancel the entire order');

  // By search
  await button(steps, 'Search').click();
  await page.keyboard.type('para');
  await button(steps, 'Paracetamol').click();
  await page.getByText('Showing result for paracetamol').waitFor();
  await button(steps, /Paracetamol 10s/).first().click();
  await add(steps, 'Replace product with recommended item');

  await button(steps, 'Cart, with items').click();
  await page.getByRole('heading', { name: 'My Cart' }).waitFor();
  // Nothing is ticked yet, so there is nothing to order.
  assert(await button(steps, 'Proceed to Checkout').isDisabled());
  for (const pharmacy of await page.getByRole('checkbox', { name: /Makati/ }).all()) await pharmacy.click();
  const more = button(steps, 'One more');
  // The first line gets two taps and the second three: 2 + 2 = 4 and 1 + 3 = 4. The third line
  // stays at 1.
  for (const [line, times] of [2, 3].entries()) for (let time = 0; time < times; time += 1) await more.nth(line).click();
  // 4 × 77.75 + 4 × 201.25 + 25.25
  await page.getByText('₱1141.25').waitFor();
  await button(steps, 'Proceed to Checkout').click();
  await page.getByText('Please Input Your Complete Address').waitFor();
  await button(steps, 'Address is Updated').click();
  await page.getByRole('heading', { name: 'Checkout' }).waitFor();

  const held = await cartOf(steps, TESS);
  assert.deepEqual(
    held.map(({ offerId, quantity, consent }) => [offerId, quantity, consent]),
    [
      ['cetikaya-tablet-10mg-10.sampaguita', 4, 'remove-item'],
      ['cetikaya-tablet-10mg-30.vlr', 4, 'cancel-order'],
      ['paracetamol-tablet-500mg-10.vlr', 1, 'replace-item-with-recommended'],
    ],
  );
  // Five taps on two lines arrive as two requests, one for each line, so quick taps are gathered
  // before they are sent.
  assert.equal((await steps.sandbox.requestsOf('updateItem')).length, 2);
  await phone('back');
  // A visit begins with nothing ticked.
  await page.getByText('₱0.00').waitFor();
});

journey('an address that was kept without its position gets one on the way to the cart', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  // The address is complete except for its coordinates, which are empty. That alone has to bring
  // up the question.
  const home = { _id: 'home', type: 'HOME', name: 'Home', details: 'Unit 4B', fullAddress: '18 Kalayaan Avenue', defaultAddress: true, geolocation: { coordinates: [] } };
  await sandbox.change({ addresses: { [MARIA]: [home] } });
  await openSignedIn(steps);
  await phone('goTo', 'Cart');
  await page.getByText('Your default address has no place on the map yet').waitFor();
  await button(steps, 'Go to delivery settings').click();
  await button(steps, /^Home 18 Kalayaan/).click();
  await pinAddress(steps);
  await button(steps, 'Save address').click();
  await page.getByText('Address Saved!').waitFor();
  await button(steps, 'OK').click();
  await phone('goTo', 'Cart');
  // The empty cart offers the shop, which shows that the question about the address no longer
  // stands in the way.
  await button(steps, 'Shop Now').waitFor();
});

journey('an answer to "Add to Cart" that got lost buys nothing twice', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, phone } = steps;
  await openPharmacy(steps);
  await phone('goTo', 'ProductDetails', { _id: 'cetirizine-tablet-10mg-10' });
  await button(steps, 'Add to Cart').waitFor();
  // Set only once the product's page is there, right before the press whose answer is to be lost.
  await loseAnswers(steps, 'AddToCart');
  await add(steps, 'Remove item if not available');
  await page.getByText('1x This item is already in your cart').waitFor();
  // One line with quantity 1: if the repeated request had been added on top, there would be a 2 or
  // a second line.
  assert.deepEqual((await cartOf(steps, MARIA)).map(({ quantity }) => quantity), [1]);
});

journey('the answer of an earlier search never shows; a search that failed says so', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, sandbox, phone } = steps;
  await openPharmacy(steps);
  await phone('goTo', 'PharmaSearch');
  const field = page.getByLabel('Search for medicine items etc...');
  // Holds the answer to the first search. The returned function lets it go, here only after the
  // second search has shown its result.
  const answerLosartan = await hold(steps, 'pharmacyProducts');
  await field.fill('losartan');
  await button(steps, 'Search for “losartan”').click();
  await field.fill('cetirizine');
  await field.press('Enter');
  await button(steps, /Cetirizine 10s/).waitFor();
  await answerLosartan();
  assert.equal(await page.getByRole('button', { name: /Losartan/ }).count(), 0);

  // Fails once only, so "Try again" gets a real answer.
  await sandbox.rule({ name: 'pharmacyProducts', times: 1, status: 503 });
  await field.fill('amoxicillin');
  await field.press('Enter');
  await button(steps, 'Try again').click();
  await button(steps, /Amoxicillin 10s/).first().waitFor();
  await field.fill('zzzz');
  await field.press('Enter');
  await page.getByText("Sorry we can't find what").waitFor();
});

journey('a line from an e-prescription takes its prescription along', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  const now = new Date().toISOString();
  await openPharmacy(steps);
  const line = { quantity: 1, centavos: 4175, branchId: 'vlr-quezon-city', userId: 'client-maria', createdAt: now, updatedAt: now };
  await sandbox.change({
    carts: {
      [MARIA]: [
        { ...line, id: 'prescribed', offerId: 'amoxicillin-capsule-500mg-10.vlr', consent: null, prescriptionId: 'record-maria-cough' },
        { ...line, id: 'own', offerId: 'paracetamol-tablet-500mg-10.vlr', centavos: 2525, consent: 'remove-item' },
      ],
    },
  });
  // It is older than what the first page of the prescriptions holds.
  await sandbox.rule({ name: 'getUserMedicalRecordDetailsByType', answer: { data: [] } });
  await phone('goTo', 'Cart');
  await page.getByRole('checkbox', { name: /VLR Pharmacy/ }).click();
  await button(steps, 'Proceed to Checkout').click();
  await page.getByRole('alertdialog', { name: 'Please set instructions in some items in your cart' }).getByRole('button').click();
  await button(steps, /Set Instructions/i).click();
  // For a prescription medicine the pharmacist may choose.
  await button(steps, 'Confirm').click();
  await button(steps, /Replace Product With/i).waitFor();
  await button(steps, 'Proceed to Checkout').click();
  await page.getByText('Please Input Your Complete Address').waitFor();
  const uploads = await sandbox.requestsOf('pharmaUpload');
  // The upload names the prescription by the record's id with "-prescription" added. As the list
  // of prescriptions answers empty, the app has to get it from the cart line's own record.
  assert.deepEqual(uploads.at(-1)?.variables, { type: 'PRESCRIPTION', ehrIds: ['record-maria-cough-prescription'] });
});

journey('whoever looks at a found medicine, the cart or the checkout comes back to where they were', {}, async (steps) => {
  const { page, phone } = steps;
  // Pages below keep their own "Go back" in the document, so this takes the last of those that
  // show.
  const back = () => page.getByRole('button', { name: 'Go back' }).filter({ visible: true }).last().click();
  await openPharmacy(steps);
  await phone('goTo', 'ProductDetails', { _id: 'cetirizine-tablet-10mg-10' });
  await button(steps, 'Search').click();
  await page.keyboard.type('paracetamol\n');
  await button(steps, /Paracetamol 10s/).first().click();
  await add(steps, 'Remove item if not available');
  await button(steps, 'Cart, with items').click();
  await button(steps, 'Paracetamol 10s').click();
  // Makes sure that the cart has made way for the product; otherwise back() could press the cart's
  // own button.
  await page.getByRole('heading', { name: 'My Cart' }).waitFor({ state: 'hidden' });
  await back();
  await page.getByRole('checkbox').first().click();
  await button(steps, 'Proceed to Checkout').click();
  await button(steps, 'Update Address').click();
  // Saving leads on to the checkout, and the step back after it must reach the cart and not the
  // address page.
  await button(steps, 'Save address').click();
  await page.getByRole('heading', { name: 'Checkout' }).waitFor();
  await phone('back');
  // The ticks don't outlast the visit to the checkout, so the line has to be ticked again.
  await page.getByRole('checkbox').first().click();
  await button(steps, 'Proceed to Checkout').click();
  await page.getByRole('heading', { name: 'Checkout' }).waitFor();
  await back();
  await page.getByRole('heading', { name: 'My Cart' }).waitFor();
  // From here the pages are left one by one: cart, product, results. Each text proves that the
  // page below was still what it had been.
  await back();
  await page.getByText('1x This item is already in your cart').waitFor();
  await back();
  await page.getByText('Showing result for').waitFor();
});

journey('a category that was opened without a line is there once it is back, and nothing asks any more', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, phone } = steps;
  await openPharmacy(steps);
  // Kept in a constant because unroute needs the very same function to take the rule away again.
  const cut = (route: Route) => (route.request().postData()?.includes('pharmacyProducts') ? route.abort() : route.fallback());
  await page.route('**/graphql', cut);
  await button(steps, 'Allergy').click();
  const question = page.getByText('Something went wrong');
  await question.waitFor();
  await page.unroute('**/graphql', cut);
  // Going off and on again tells the app that the line is back. Nobody presses anything, so the
  // page has to ask again by itself.
  await phone('online', false);
  await phone('online', true);
  await question.waitFor({ state: 'hidden' });
  await page.getByText(/^Ceti/).filter({ visible: true }).first().waitFor();
});

journey('a medicine leaves the cart once another is there in its place, and stays when it was replaced by itself', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  const now = new Date().toISOString();
  const line = { id: 'old', offerId: 'paracetamol-tablet-500mg-10.vlr', quantity: 1, consent: 'remove-item', centavos: 2525, branchId: 'vlr-quezon-city', userId: 'client-maria', createdAt: now, updatedAt: now };
  // Writes each line as its quantity and product without the pharmacy, such as "1
  // paracetamol-tablet-500mg-10".
  const held = async () => (await cartOf(steps, MARIA)).map(({ offerId, quantity }) => `${quantity} ${offerId.split('.')[0]}`);
  await openPharmacy(steps);
  await sandbox.change({ carts: { [MARIA]: [line] } });

  // Goes from a line in the cart to a search and takes the first product found in its place. The
  // first press picks the product, the second, spelt with a small i, confirms.
  async function replace(name: string) {
    await phone('goTo', 'Cart');
    await button(steps, name).click();
    await button(steps, 'Search').click();
    await page.keyboard.type('cetikaya\n');
    await button(steps, 'Replace Item').first().click();
    await button(steps, 'Replace item').click();
  }

  await sandbox.rule({ name: 'addToCart', times: 1, errors: [{ message: 'This item is out of stock.' }] });
  await replace('Paracetamol 10s');
  await page.getByText('This item is out of stock.').waitFor();
  // Adding failed, and the old medicine is still there: it may be removed only after the new one
  // is in the cart.
  assert.deepEqual(await held(), ['1 paracetamol-tablet-500mg-10']);
  await button(steps, 'Go back').last().click();

  // Listens before the replacement starts. The new line can show before the old one is removed, so
  // reading the cart without awaiting this could still find both.
  const removed = page.waitForResponse((response) => Boolean(response.request().postData()?.includes('RemoveItemsFromCart')));
  await replace('Paracetamol 10s');
  await button(steps, 'Cetikaya 100s').waitFor();
  await removed;
  assert.deepEqual(await held(), ['1 cetikaya-tablet-10mg-100']);
  await replace('Cetikaya 100s');
  await page.getByRole('heading', { name: 'My Cart' }).waitFor();
  // The same product was added to itself, 1 + 1 = 2. Removing the old line here would have emptied
  // the cart.
  assert.deepEqual(await held(), ['2 cetikaya-tablet-10mg-100']);
});

journey('digits reach the line that was tapped, or none: not the one that has taken its place on the screen', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  const now = new Date().toISOString();
  const line = { offerId: 'paracetamol-tablet-500mg-10.vlr', consent: 'remove-item', centavos: 2525, branchId: 'vlr-quezon-city', userId: 'client-maria', createdAt: now, updatedAt: now };
  await openSignedIn(steps);
  // Forty lines with the quantities 100 to 139, so each number tells which line it belongs to.
  await sandbox.change({ carts: { [MARIA]: Array.from({ length: 40 }, (_, index) => ({ ...line, id: `line-${index}`, quantity: 100 + index })) } });
  await phone('goTo', 'Cart');
  const fields = page.getByRole('textbox', { name: 'Quantity' });
  const shown = () => fields.evaluateAll((all: HTMLInputElement[]) => all.map(({ value }) => Number(value)));
  // Emptying the field leaves the cursor in it. An empty value reads as 0, which is below 110 and
  // so keeps the loop scrolling until this line is out of sight.
  await fields.first().fill('');
  while ((await shown()).some((count) => count < 110)) await scroll(steps, 400);
  await page.keyboard.type('7');
  await drawn(steps);
  // A 7 in a wrong field would stand out: alone it is below 110, and added to 115 it makes 1157,
  // above 139. An empty list means that no line on the screen took it.
  assert.deepEqual((await shown()).filter((count) => count < 110 || count >= 140), []);
  // What was left empty shows its last number.
  await scroll(steps, -2000, 5);
  await page.locator('input[value="100"]').waitFor();
});
