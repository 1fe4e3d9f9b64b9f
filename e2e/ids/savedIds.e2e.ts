/*
 * Adds, changes and deletes saved IDs through the app, then compares the screen with the cards in
 * the sandbox, which are kept by owner under keys such as user-maria. Small helpers tap, wait for
 * a text and read that store, and fillIn builds a whole form out of them. Several journeys cut or
 * delay the GraphQL traffic around a save, to see that a lost answer neither doubles a card nor
 * hides that it was kept. Others change the store while a form is open, as a second phone would.
 */
import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { hold, openSignedIn } from '../steps';

type Cards = Record<string, { name: string; description: string; number: string }[]>;

/**
 * Reads the store anew at each call, so what was taken before an action can be compared with what
 * is there after it.
 */
const cards = async ({ sandbox }: Journey) => (await sandbox.world<{ savedIds: Cards }>()).savedIds;
/**
 * Other pages may keep buttons of the same name out of sight, so only visible ones count, and the
 * last of those is taken.
 */
const choose = ({ page }: Journey, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last().click();
const says = ({ page }: Journey, text: string | RegExp) => page.getByText(text).filter({ visible: true }).last().waitFor();

async function chooseType(steps: Journey, type: string) {
  await choose(steps, /ID Type/);
  await steps.page.getByRole('radio', { name: type }).last().click();
}

async function photograph(steps: Journey) {
  await choose(steps, 'Upload front picture of ID');
  await choose(steps, 'Take a photo');
  await choose(steps, 'Take photo');
  // This button is there once the form has its picture; saving sooner could leave the picture out.
  await steps.page.getByRole('button', { name: 'Remove picture' }).waitFor();
}

async function fillIn(steps: Journey, type: string, title: string, number: string) {
  await chooseType(steps, type);
  await steps.page.getByLabel('ID Title').fill(title);
  await steps.page.getByLabel('ID Number').fill(number);
  await photograph(steps);
}

/** The backend keeps the card, and then the line is gone for the question whether it did. */
async function saveUnanswered(steps: Journey) {
  const { page } = steps;
  let isGone = false;
  // Requests pass until the first that carries UploadUserDocument. That one is fetched, so the
  // backend stores the card, but its response is thrown away. From then on isGone cuts every
  // GraphQL request, including the one that would ask about the card.
  await page.route('**/graphql', async (route) => {
    if (!isGone && !route.request().postData()?.includes('UploadUserDocument')) return route.fallback();
    if (!isGone) await route.fetch();
    isGone = true;
    return route.abort();
  });
  await choose(steps, 'Add ID');
  await says(steps, /we can’t tell yet whether this worked/);
  await choose(steps, 'OK');
  // The line comes back after the message is answered, so the next save reaches the backend.
  await page.unroute('**/graphql');
}

journey('a mother photographs her child’s card, and keeps her own', {}, async (steps) => {
  const { phone } = steps;
  await openSignedIn(steps);
  await phone('goTo', 'IdCards');
  await says(steps, 'My PWD ID');
  await choose(steps, 'Add ID');
  await fillIn(steps, 'PWD', 'Card of Lucas', '13-9');
  // The form begins with the mother, who has such a card.
  await choose(steps, 'Add ID');
  await says(steps, 'You have a saved ID of the type “PWD” already.');
  await choose(steps, 'Cancel');
  await choose(steps, /Maria Lopez Santos/);
  await choose(steps, /Lucas Lopez Santos/);
  await choose(steps, 'Add ID');
  // The list turns to the new card by itself.
  await says(steps, 'Card of Lucas');
  const saved = await cards(steps);
  assert.equal(saved['dependent-lucas'][0].number, '13-9');
  // A third card here would mean that the refused attempt had been stored under the mother after
  // all.
  assert.equal(saved['user-maria'].length, 2);
});

journey('a card that is added on a child’s page is the child’s', {}, async (steps) => {
  const { page, phone } = steps;
  await openSignedIn(steps);
  await phone('goTo', 'DependentEncounters', { userId: 'dependent-lucas' });
  await page.getByRole('tab', { name: 'Saved IDs' }).click();
  await says(steps, 'No saved IDs yet');
  await choose(steps, 'Add ID');
  // The form names the child without anybody choosing an owner, because it was opened from the
  // child's page.
  await says(steps, 'Lucas Lopez Santos');
  await fillIn(steps, 'Health ID', 'Card of Lucas', '13-9');
  await choose(steps, 'Add ID');
  await says(steps, 'Card of Lucas');
  assert.equal((await cards(steps))['dependent-lucas'][0].number, '13-9');
});

journey('a card whose answer got lost, and whose owner and type were wrong, is there once', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { phone } = steps;
  await openSignedIn(steps);
  await phone('goTo', 'IdCards');
  await says(steps, 'My PWD ID');
  await choose(steps, 'Add ID');
  await fillIn(steps, 'Health ID', 'Card of Lucas', '13-9');
  // Counted before the save whose answer gets lost. That save leaves a health card with Maria, so
  // her count is one higher for a while. It has to be back at this number once the card is with
  // Lucas, where company_id must be the only one.
  const before = (await cards(steps))['user-maria'].length;
  await saveUnanswered(steps);
  await choose(steps, /Maria Lopez Santos/);
  await choose(steps, /Lucas Lopez Santos/);
  await chooseType(steps, 'Corporate ID');
  await choose(steps, 'Add ID');
  await says(steps, 'Card of Lucas');
  const saved = await cards(steps);
  assert.deepEqual([saved['user-maria'].length, saved['dependent-lucas'].map(({ name }) => name)], [before, ['company_id']]);
});

journey('a corrected card is saved, whatever becomes of the first one', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, phone } = steps;
  await openSignedIn(steps);
  await phone('goTo', 'IdCards');
  await choose(steps, 'Add ID');
  await fillIn(steps, 'Health ID', 'Card of Maria', '13-9');
  await saveUnanswered(steps);
  await chooseType(steps, 'Senior Citizen');
  // Only the deletion is cut off. The corrected card can be saved, but the first one can't be
  // taken away.
  await page.route('**/graphql', (route) => (route.request().postData()?.includes('DeleteUserDocument') ? route.abort() : route.fallback()));
  await choose(steps, 'Add ID');
  await says(steps, /^The ID is saved/);
  await choose(steps, 'OK');
  // Both stand in the list, where the wrong one can be deleted.
  await says(steps, /^Health ID/);
  // The last two entries are the card of the lost answer, health_id, and the corrected one, sc_id,
  // in the order in which they were saved.
  assert.deepEqual((await cards(steps))['user-maria'].map(({ name }) => name).slice(-2), ['health_id', 'sc_id']);
});

journey('a card that was saved says so when the list can’t be read, and shows by itself afterwards', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, phone } = steps;
  await openSignedIn(steps);
  await phone('goTo', 'IdCards');
  await says(steps, 'My PWD ID');
  await choose(steps, 'Add ID');
  await fillIn(steps, 'Health ID', 'Card of Maria', '7');
  let isSaved = false;
  // The flag is tested before it is set, so the multipart request that saves the card still
  // passes, and every GraphQL request after it is cut. That way the save succeeds while the list
  // can't be read.
  await page.route('**/graphql', (route) => {
    if (isSaved) return route.abort();
    isSaved = route.request().headers()['content-type']?.startsWith('multipart') ?? false;
    return route.fallback();
  });
  await choose(steps, 'Add ID');
  await says(steps, 'The ID is saved');
  await choose(steps, 'OK');
  await says(steps, 'Network Error try again later');
  // Nothing is tapped after this: the list has to recover on its own.
  await page.unroute('**/graphql');
  await says(steps, 'Card of Maria');
});

journey('an ID is changed with the picture that it has, and deleted', {}, async (steps) => {
  const { page, phone } = steps;
  await openSignedIn(steps);
  await phone('goTo', 'IdCards');
  await page.getByRole('tab', { name: 'Dependents' }).click();
  await choose(steps, /Mama’s senior ID/);
  await choose(steps, 'Edit');
  await choose(steps, 'Okay, got it');
  await page.getByLabel('ID Title').fill('Mama');
  // Going back with a changed title asks first. "No" stays on the form, and the title is still
  // there to be saved.
  await phone('back');
  await says(steps, 'Leave Page?');
  await choose(steps, 'No');
  await choose(steps, 'Saved Changes');
  await choose(steps, /^Mama/);
  await choose(steps, 'Delete ID');
  // Looked at before the deletion, as the card is gone afterwards. The title from the form is
  // stored as the description.
  assert.equal((await cards(steps))['dependent-remedios'][0].description, 'Mama');
  await choose(steps, 'Delete Card');
  await says(steps, 'ID Deleted');
  await says(steps, 'No Saved Ids yet');
  assert.deepEqual((await cards(steps))['dependent-remedios'], []);
});

journey('a corrected card shows as soon as its form closes, and keeps what another phone has changed', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  await openSignedIn(steps);
  await phone('goTo', 'IdCards');
  // Leads from the list to the open form. The second call shows what the card has become after the
  // save.
  const edit = async () => {
    for (const name of [/My PWD ID/, 'Edit', 'Okay, got it']) await choose(steps, name);
  };
  await edit();
  await page.getByLabel('ID Title').fill('My PWD ID, new');
  const [own, ...others] = (await cards(steps))['user-maria'];
  // Plays the other phone: the number becomes 13-8 while this form, opened earlier, still has the
  // old one. The remaining cards are handed over along with it, so that Maria's list stays
  // complete.
  await sandbox.change({ savedIds: { 'user-maria': [{ ...own, number: '13-8' }, ...others] } });
  // Holds back the new list, known by a piece of its request, to leave time for a look at the
  // screen between the save and the list.
  const answerList = await hold(steps, '"company_id","health_id"');
  // Set up before the tap and awaited after it, or a quick response could be missed.
  const saved = page.waitForResponse((response) => response.request().headers()['content-type']?.startsWith('multipart') ?? false);
  await choose(steps, 'Saved Changes');
  await saved;
  // Nobody gets back to a list that has the card as it was.
  await says(steps, 'Edit ID');
  await answerList();
  await edit();
  // The title comes from this phone and the number from the other. A save that sent every field of
  // the form would have put the old number back.
  assert.equal(await page.getByLabel('ID Title').inputValue(), 'My PWD ID, new');
  assert.equal(await page.getByLabel('ID Number').inputValue(), '13-8');
});

journey('a card that another phone has deleted is gone from the list, too', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  await openSignedIn(steps);
  await phone('goTo', 'IdCards');
  await choose(steps, /My PWD ID/);
  await choose(steps, 'Edit');
  await choose(steps, 'Okay, got it');
  // The card disappears while its form is open, so the save has nothing left to change.
  await sandbox.change({ savedIds: { 'user-maria': [] } });
  await page.getByLabel('ID Title').fill('Mine');
  await choose(steps, 'Saved Changes');
  await says(steps, 'This ID is not there any more.');
  // The title was never saved, so leaving has to be confirmed. The list behind the form must then
  // be without the card, though it showed it before.
  await phone('back');
  await choose(steps, 'Yes');
  await says(steps, 'No Saved Ids yet');
});

journey('a senior’s ID brings its discount to the checkout of a plan', {}, async (steps) => {
  const { page, phone } = steps;
  await openSignedIn(steps);
  // The second argument names the screen to open inside ConciergeNav.
  await phone('goTo', 'ConciergeNav', { screen: 'ConciergeCheckout' });
  await choose(steps, 'Add ID');
  await page.getByRole('tab', { name: 'Dependents' }).click();
  await choose(steps, /Mama’s senior ID/);
  // Hands the card back to the checkout, which then shows the name of its owner.
  await choose(steps, 'Select ID');
  await says(steps, 'Attach ID');
  await says(steps, 'Remedios Lopez');
});
