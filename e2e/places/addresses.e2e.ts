/*
 * Walks through the address book as a person would and compares the page with what the backend has
 * stored, above all when answers come late, get lost or fail. The journeys reach the list through
 * openAddresses or sign in by themselves, act on the page, and read the backend's side with book
 * and chosen. Whatever holds back, loses or waits for a request is set up before the press that
 * sends it, since it could miss the request otherwise. A correction from another phone is written
 * straight into the sandbox, past the page.
 */
import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { drawn, hold, JOSE, loseAnswers, MARIA, openSignedIn, tapThrough } from '../steps';
import { drag, pinAddress } from './steps';

/** Lives where nobody delivers. */
const CARMEN = '9175550106';

type Address = { name: string; type: string; fullAddress: string; defaultAddress: boolean; details?: string };

/**
 * Returns once the list's heading is on the page, so that callers can press things in it at once.
 */
async function openAddresses(steps: Journey, number = MARIA) {
  await openSignedIn(steps, number);
  await steps.phone('goTo', 'Address', { enabledBack: true });
  await steps.page.getByText('Saved Locations').waitFor();
}

/**
 * Reads the backend's own list, so that an address which the page merely shows doesn't count as
 * saved.
 */
const book = async ({ sandbox }: Journey, number = MARIA) => (await sandbox.world<{ addresses: Record<string, Address[]> }>()).addresses[number];
/** The next request with this word arrives; its answer gets lost, and with it the line. */
async function cutAfter({ page }: Journey, word: string) {
  // Stays true once the word has come by. From then on the answer to every GraphQL request is
  // lost, repeats and fresh reads included, until the routes are taken off.
  let isCut = false;
  await page.route('**/graphql', async (route) => {
    isCut ||= Boolean(route.request().postData()?.includes(word));
    // Until then requests pass to the handlers set up earlier, or to the network if there are
    // none.
    if (!isCut) return route.fallback();
    // The fetch lets the backend carry out the request before the page sees it fail. With the
    // abort alone, nothing would have been saved, which is a different case.
    await route.fetch();
    return route.abort();
  });
}

/**
 * A list of Maria's defaults rather than the first one, so that a second default left behind can
 * be noticed.
 */
const chosen = async (steps: Journey) => (await book(steps)).filter(({ defaultAddress }) => defaultAddress);

journey('what was corrected in an address holds, here or on another phone, whatever an old list says', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, phone, sandbox } = steps;
  // Writes Maria's whole list back with new details for the workplace; the other addresses stay as
  // they are.
  const correctElsewhere = async (details: string) => {
    const addresses = (await book(steps)).map((address) => (address.type === 'WORK' ? { ...address, details } : address));
    await sandbox.change({ addresses: { [MARIA]: addresses } });
  };
  await openAddresses(steps);
  await page.getByRole('button', { name: 'Edit Work' }).click();
  await page.getByLabel('Address details').fill('Unit 21');
  const answerSave = await hold(steps, 'EditDeliveryAddress');
  const sent = page.waitForRequest((request) => Boolean(request.postData()?.includes('EditDeliveryAddress')));
  await page.getByRole('button', { name: 'Save address' }).click();
  // The save has to be under way before reads of the list start to fail, and its answer comes
  // after that.
  await sent;
  // The list can't be read again.
  await loseAnswers(steps, 'GetDeliveryAddresses');
  await answerSave();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByRole('button', { name: 'Edit Work' }).click();
  // With the list unreadable, "Unit 21" can come only from the save itself, not from a fresh read.
  assert.equal(await page.getByLabel('Address details').inputValue(), 'Unit 21');

  await page.unrouteAll({ behavior: 'wait' });
  await correctElsewhere('Unit 22');
  // The form was opened with "Unit 21" and only the notes are touched. A save that sent the old
  // details along would undo "Unit 22".
  await page.getByLabel('Notes to driver').fill('Call first');
  await page.getByRole('button', { name: 'Save address' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  assert.equal((await chosen(steps))[0].details, 'Unit 22');

  // A mistake arrives unanswered. The next form begins with what was there before, which holds when it is saved.
  await page.getByRole('button', { name: 'Edit Work' }).click();
  await page.getByLabel('Address details').fill('Unit 7');
  await cutAfter(steps, 'EditDeliveryAddress');
  await page.getByRole('button', { name: 'Save address' }).click();
  await page.getByText('we can’t tell yet').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();
  await phone('back');
  await page.getByRole('button', { name: 'Edit Work' }).click();
  assert.equal(await page.getByLabel('Address details').inputValue(), 'Unit 22');
  await page.unrouteAll({ behavior: 'wait' });
  // Nothing is typed here, yet the save has to send the details: the backend has had "Unit 7"
  // since the lost answer, while the form shows "Unit 22". Sending only what was changed in the
  // form would leave the mistake in place.
  await page.getByRole('button', { name: 'Save address' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  assert.equal((await chosen(steps))[0].details, 'Unit 22');

  await correctElsewhere('Unit 23');
  // Choosing an address from the list makes it the default. The list on the page may still say
  // "Unit 22", and this must not be written over "Unit 23".
  await page.getByRole('button', { name: /^Work/ }).click();
  await page.getByText('Medicine Categories').waitFor();
  assert.equal((await chosen(steps))[0].details, 'Unit 23');
});

journey('a place found by its name becomes the default address', {}, async (steps) => {
  const { page } = steps;
  await openAddresses(steps);
  await page.getByRole('button', { name: 'Search for a new location' }).click();
  await page.getByLabel('Deliver To').fill('makati hall');
  await page.getByRole('button', { name: /^Makati City Hall/ }).click();
  await page.getByRole('button', { name: 'Confirm Location' }).click();
  await page.getByText('Saved Locations').waitFor({ state: 'hidden' });
  // Compares the whole list of defaults, so it also fails if the earlier default has kept its
  // mark.
  assert.deepEqual(
    (await chosen(steps)).map(({ type, name }) => [type, name]),
    [['HISTORY', 'Makati City Hall']],
  );
});

journey('an address has the text of the place under its pin, however the answers come', {}, async (steps) => {
  const { page } = steps;
  await openAddresses(steps);
  await page.getByRole('button', { name: 'Edit Work' }).click();
  await page.getByRole('button', { name: /88 Ayala/ }).last().click();
  // The first place's text comes last.
  const answerFirst = await hold(steps, 'geocode');
  const lookups: string[] = [];
  page.on('request', (request) => request.url().includes('geocode') && lookups.push(request.url()));
  await drag(steps, 0, -200);
  // The first lookup must have left before the pin moves again, or there would be no late answer
  // to mix up.
  while (lookups.length < 1) await page.waitForTimeout(100);
  // Up 200 and down 150 leaves the drag 50 short of where it began, so the two lookups ask about
  // different places.
  await drag(steps, 0, 150);
  await page.getByRole('button', { name: 'Confirm Location' }).click();
  await page.getByRole('button', { name: 'Save address' }).waitFor();
  // Let go when the form is already open: the text of the place that the pin has left must not
  // replace the newer one.
  await answerFirst();
  await page.getByRole('button', { name: 'Save address' }).click();
  await page.getByText('Address Saved!').waitFor();
  // The last lookup belongs to where the pin came to rest. Asking the same query again from within
  // the page gives the text to expect, without writing an address into the test.
  const { searchParams } = new URL(lookups[lookups.length - 1]);
  const answer = await page.evaluate(async (query) => (await fetch(`/google/maps/api/geocode/json?${query}`)).json(), String(searchParams));
  assert.equal((await chosen(steps))[0].fullAddress, answer.results[0].formatted_address);
});

journey('an address whose answer was lost is saved once', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page } = steps;
  await openAddresses(steps);
  const before = (await book(steps)).length;
  await page.getByRole('button', { name: 'Search for a new location' }).click();
  await page.getByLabel('Deliver To').fill('makati hall');
  await page.getByRole('button', { name: /^Makati City Hall/ }).click();
  await loseAnswers(steps, 'SaveDeliveryAddress');
  const lost = page.waitForEvent('requestfailed', (request) => Boolean(request.postData()?.includes('SaveDeliveryAddress')));
  await page.getByRole('button', { name: 'Confirm Location' }).click();
  // The button may be out of sight before the backend has heard of it.
  await lost;
  await page.getByText('Saved Locations').waitFor({ state: 'hidden' });
  await page.getByRole('button', { name: 'Confirm Location' }).waitFor({ state: 'hidden' });
  // One more than before: none would mean that the save was lost, two that a repeat was stored as
  // a second address.
  assert.equal((await book(steps)).length, before + 1);
});

journey('an address corrected after a lost answer is the one that the address book holds', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page } = steps;
  await openAddresses(steps, JOSE);
  const before = (await book(steps, JOSE)).length;
  const save = async (details: string) => {
    await page.getByLabel('Address details').fill(details);
    await page.getByRole('button', { name: 'Save address' }).click();
  };
  await page.getByRole('button', { name: /^Add work/i }).click();
  await pinAddress(steps);
  // The backend stores "Unit 1", but the page can't know whether it did.
  await cutAfter(steps, 'SaveDeliveryAddress');
  await save('Unit 1');
  await page.getByText('we can’t tell yet').waitFor();
  await page.unrouteAll({ behavior: 'wait' });
  await page.getByRole('button', { name: 'OK' }).click();
  await save('Unit 11');
  await page.getByText('Address Saved!').waitFor();
  const after = await book(steps, JOSE);
  // The second save has to change the address that the first one made. Had it added another, the
  // list would be longer by two, though its last line would still say "Unit 11".
  assert.deepEqual([after.length, after.at(-1)?.details], [before + 1, 'Unit 11']);
});

journey('a new address is nowhere until somebody has found its place', {}, async (steps) => {
  const { page, phone } = steps;
  await openAddresses(steps, JOSE);
  await page.getByRole('button', { name: /^Add work/i }).click();
  await page.getByText('Where is it?').waitFor();
  const confirm = page.getByRole('button', { name: 'Confirm Location' });
  // isDisabled looks once and doesn't wait, so the map's question has to be on the page first.
  assert(await confirm.isDisabled());
  // There is no form yet to go back to.
  await phone('back');
  await page.getByRole('button', { name: /^Add work/i }).click();
  await page.getByRole('button', { name: /^Where is it/ }).click();
  await page.getByLabel('Deliver To').fill('makati hall');
  await page.getByRole('button', { name: /^Makati City Hall/ }).click();
  await confirm.click();
  // What isn't confirmed is forgotten.
  const place = page.getByRole('button', { name: /^Makati City Hall/ });
  await place.click();
  // The pin is moved but not confirmed. Going back must show Makati City Hall again as the place
  // in the form.
  await drag(steps, 0, -300);
  await page.getByRole('button', { name: 'Go back' }).filter({ visible: true }).click();
  await place.waitFor();
  // Details of nothing but spaces count as empty: this press must not send a save, which the count
  // of requests at the end proves.
  await page.getByLabel('Address details').fill('  ');
  await page.getByRole('button', { name: 'Save address' }).click();
  await page.getByLabel('Address details').fill(' Unit 12 ');
  await page.getByRole('button', { name: 'Save address' }).click();
  await page.getByText('Address Saved!').waitFor();
  const { type, name, details } = (await book(steps, JOSE)).at(-1)!;
  // The spaces around "Unit 12" are gone, and of the two presses one reached the backend.
  assert.deepEqual([type, name, details, (await steps.sandbox.requestsOf('saveDeliveryAddress')).length], ['WORK', 'Work', 'Unit 12', 1]);
});

journey('nobody leaves an address that is being saved, or changes it', {}, async (steps) => {
  const { page, phone } = steps;
  await openAddresses(steps);
  await page.getByRole('button', { name: 'Edit Work' }).click();
  await page.getByLabel('Address details').fill('Unit 12');
  const answerSave = await hold(steps, 'EditDeliveryAddress');
  await page.getByRole('button', { name: 'Save address' }).click();
  await page.getByText('Saving...').waitFor();
  await page.keyboard.type('9');
  // Each of these would change, delete or leave the address if it still took a tap while the
  // answer is held back.
  for (const name of [/88 Ayala/, 'Delete Address', 'Go back']) await tapThrough(steps, page.getByRole('button', { name }).last());
  await phone('back');
  // Nor with keys.
  for (let stop = 0; stop < 8; stop += 1) {
    // Tab moves to whatever can still take focus and Enter presses it, so a button that is merely
    // covered would give itself away.
    await page.keyboard.press('Tab');
    await page.keyboard.press('Enter');
  }
  await page.getByText('Saving...').waitFor();
  await answerSave();
  await page.getByText('Address Saved!').waitFor();
  assert.equal((await chosen(steps))[0].details, 'Unit 12');
});

journey('a changed address that never arrived is not called saved', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, sandbox } = steps;
  await openAddresses(steps);
  await page.getByRole('button', { name: 'Edit Home' }).click();
  await page.getByLabel('Notes to driver').fill('Call first');
  // Fails one request; unlike a lost answer, the page does get a reply here, and it is an error.
  await sandbox.rule({ name: 'editDeliveryAddress', times: 1, status: 502 });
  await page.getByRole('button', { name: 'Save address' }).click();
  await page.getByText('Network Error').waitFor();
  // count doesn't wait, so it says something only after the error has appeared.
  assert.equal(await page.getByText('Address Saved!').count(), 0);
});

journey('an address that is edited keeps its pin and its form on the way through map and search', {}, async (steps) => {
  const { page, phone } = steps;
  await openAddresses(steps);
  await page.getByRole('button', { name: 'Edit Work' }).click();
  await page.getByLabel('Address details').fill('Unit 12');
  await page.getByRole('button', { name: /88 Ayala/ }).last().click();
  await drag(steps, 0, -300);
  // The address of the place that the pin has left goes at once.
  await page.getByText(/88 Ayala/).filter({ visible: true }).waitFor({ state: 'hidden' });
  // A locator searches anew at each use, so the later check reads the button as it is after the
  // search, not as it was before.
  const edit = page.getByRole('button', { name: /^Edit / }).filter({ visible: true });
  const pinned = await edit.getAttribute('aria-label');
  await edit.click();
  await page.getByRole('button', { name: 'Select from maps' }).click();
  assert.equal(await edit.getAttribute('aria-label'), pinned);
  await phone('back');
  assert.equal(await page.getByLabel('Address details').inputValue(), 'Unit 12');
});

journey('only the backend’s "no" says that nobody delivers to an address, never a missing answer', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, phone, sandbox } = steps;
  const notice = page.getByText('This location is not serviceable.');
  // A function, because each wait is good for one answer and has to begin before the step that
  // asks.
  const answered = () => page.waitForResponse((response) => Boolean(response.request().postData()?.includes('pharmacyIsLocationServiceable')));
  // Maria gets Carmen's addresses, so the usual sign-in leads to a place where nobody delivers.
  await sandbox.change({ addresses: { [MARIA]: await book(steps, CARMEN) } });
  // Home asks as well: the page would know an answer that came there.
  await sandbox.rule({ name: 'pharmacyIsLocationServiceable', status: 500 });
  await Promise.all([answered(), openSignedIn(steps)]);
  const failed = answered();
  await phone('goTo', 'Address');
  await failed;
  // The answer has come, but the page may not have shown its effect yet; a count of zero taken too
  // early would prove nothing.
  await drawn(steps);
  assert.equal(await notice.count(), 0);
  await page.getByRole('button', { name: /^Home/ }).click();
  await page.getByText('Medicine Categories').waitFor();
  await drawn(steps);
  assert.equal(await page.getByText('not serviceable right now').count(), 0);

  // The same address is now answered by the backend itself, so the notices missing above must
  // appear.
  await sandbox.clearRules();
  await phone('goTo', 'Address');
  await notice.waitFor();
  await page.getByRole('button', { name: 'Go back' }).filter({ visible: true }).last().click();
  await page.getByText('not serviceable right now').waitFor();
});
