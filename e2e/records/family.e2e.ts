/*
 * Plays a parent's dealings with the children in the app: adding, editing and deleting them, and
 * what a phone shows after another member signs in. The journeys act through the page and then
 * compare its words with the sandbox's own list of dependents, which shows what the backend really
 * did. Many of them cut or hold a GraphQL answer, so that the app cannot know whether a change
 * took place, and then check that a repeat does no harm. Routes, rules and held answers are set
 * before the press they are meant for, and lifted before the step that should succeed.
 */
import assert from 'node:assert/strict';
import { join } from 'node:path';

import { journey, type Journey } from '../journey';
import { hold, JOSE, loseAnswers, MARIA, openSignedIn, pressPad, tapThrough, typeCode } from '../steps';
import { choose, fillIn } from './steps';

type Dependent = { _id: string; firstName: string; lastName: string; nickname: string; birthdate: string; documents: { name: string }[] };

/**
 * Asks the sandbox afresh on every call, so a result taken before a change does not follow it.
 * Maria's list begins with Lucas and Remedios, which puts an added child at index 2.
 */
const family = async ({ sandbox }: Journey) => (await sandbox.world<{ dependents: Record<string, Dependent[]> }>()).dependents[MARIA];
/**
 * Waits for the text and fails by timing out. It returns no answer to test, so absence is checked
 * with count() or a detached state instead.
 */
const says = ({ page }: Journey, text: string | RegExp) => page.getByText(text).filter({ visible: true }).last().waitFor();

/** The backend adds the child, and then the line is gone for the list, too. */
async function saveUnanswered(steps: Journey) {
  // route.fetch() lets the registration reach the backend, and the abort then keeps its answer
  // from the page. Other GraphQL requests are aborted without being sent. The route stays after
  // this function returns, so the caller has to call unroute before a save can be answered.
  await steps.page.route('**/graphql', async (route) => {
    if (route.request().postData()?.includes('SubmitDependentRegistration')) await route.fetch();
    return route.abort();
  });
  await choose(steps, 'Save');
  await says(steps, /we can’t tell yet whether this worked/);
  await choose(steps, 'OK');
}

journey('a mother adds a child, corrects the name, and deletes the child again', {}, async (steps) => {
  const { page, phone } = steps;
  await openSignedIn(steps);
  await phone('goTo', 'Dependents');
  await choose(steps, 'Add new dependent');
  await choose(steps, 'Save');
  const gaps = page.getByText('This field is required.');
  // count() does not wait, so the first message must be there before the six are counted.
  await gaps.first().waitFor();
  assert.equal(await gaps.count(), 6);
  await choose(steps, 'Add photo');
  await choose(steps, 'Take a photo');
  await choose(steps, 'Take photo');
  await page.getByRole('button', { name: 'Change photo' }).waitFor();
  await fillIn(steps, 'beatriz');
  await choose(steps, 'Save');
  await choose(steps, /Beatriz Santos/);
  await says(steps, 'No consultation encounters yet');
  // The en-CA locale writes YYYY-MM-DD, the form in which the birthdate is stored. The time zone
  // matters: at 20:00 UTC it is already 04:00 of the next day in Manila.
  const today = new Date().toLocaleDateString('en-CA', { timeZone: 'Asia/Manila' });
  const added = (await family(steps))[2];
  assert.deepEqual([added.birthdate, added.documents.map(({ name }) => name)], [today, ['profile_photo']]);

  await choose(steps, 'More');
  await choose(steps, 'Edit dependent profile');
  await page.getByLabel('Nickname').fill('Betty');
  // Going back with a changed nickname raises the question, and "No" stays on the form. The save
  // that follows proves that the edit outlived it.
  await phone('back');
  await says(steps, 'Leave Page?');
  await choose(steps, 'No');
  await choose(steps, 'Save');
  await says(steps, 'Dependent profile updated');
  const changed = (await family(steps))[2];
  assert.deepEqual([changed.nickname, changed.birthdate], ['Betty', today]);

  await choose(steps, 'More');
  await choose(steps, 'Delete dependent profile');
  await choose(steps, 'Yes, delete my dependent');
  await says(steps, 'Enter MPIN');
  await pressPad(steps, '1234');
  await says(steps, 'Dependent deleted');
  await says(steps, 'My dependents');
  assert.equal((await family(steps)).length, 2);
  // Detached is stricter than hidden: the name must be gone from the document, also from pages
  // lying behind the visible one.
  await page.getByText('Beatriz Santos').waitFor({ state: 'detached' });
});

journey('a child whose answer got lost is added once, with the name as it was corrected', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, phone } = steps;
  await openSignedIn(steps);
  await phone('goTo', 'DependentsForm', { state: 'Add' });
  await fillIn(steps, 'beatris');
  await saveUnanswered(steps);
  assert.equal(await page.getByText('Add dependent failed').count(), 0);
  await page.unroute('**/graphql');
  // The second save carries another name than the one the backend already took. The list at the
  // end must hold a single new child, "Beatriz", and no "Beatris" beside it.
  await page.getByLabel('First Name').fill('beatriz');
  await choose(steps, 'Save');
  await says(steps, 'Dependent created');
  assert.deepEqual((await family(steps)).map(({ firstName }) => firstName), ['Lucas', 'Remedios', 'Beatriz']);
});

journey('a child whose answer got lost is added once, also by whoever leaves the form and begins anew', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, phone } = steps;
  await openSignedIn(steps);
  await phone('goTo', 'Dependents');
  await choose(steps, 'Add new dependent');
  await fillIn(steps, 'beatriz');
  await saveUnanswered(steps);
  await phone('back');
  await choose(steps, 'Add new dependent');
  await fillIn(steps, 'beatriz');
  // The line comes back only now, so the form was left, opened and filled anew without the app
  // being able to learn that the child exists.
  await page.unroute('**/graphql');
  await choose(steps, 'Save');
  await says(steps, 'Dependent created');
  // Two children from the start and one new one. A count of 4 would mean that the second form had
  // added her again.
  assert.equal((await family(steps)).length, 3);
});

journey('a child is added once, however long that takes and wherever the parent taps', {}, async (steps) => {
  const { page, phone } = steps;
  // The clock is replaced before the app opens, so that the timers the app sets are under the
  // test's control.
  await page.clock.install();
  await openSignedIn(steps);
  await phone('goTo', 'Dependents');
  await choose(steps, 'Add new dependent');
  await fillIn(steps, 'beatriz');
  const answerSave = await hold(steps, 'SubmitDependentRegistration');
  // Listening starts before the press, as a request sent in between would be missed. It is awaited
  // before the clock moves, so that the 21 seconds pass while the save is under way.
  const sent = page.waitForRequest((request) => request.postData()?.includes('SubmitDependentRegistration') ?? false);
  await choose(steps, 'Save');
  await sent;
  await page.clock.runFor(21_000);
  await says(steps, 'Taking longer than usual…');
  // The page looks as held as it is.
  const cover = page.getByRole('progressbar', { name: 'Saving' });
  // This is the computed value of a fully transparent background, so the cover must have some
  // colour of its own.
  assert.notEqual(await cover.evaluate((element) => getComputedStyle(element).backgroundColor), 'rgba(0, 0, 0, 0)');
  // Tries both ways out, the button beneath the cover and the phone's own back. The same words
  // must still show afterwards, before the answer is let through.
  await tapThrough(steps, page.getByRole('button', { name: 'Go back' }).last());
  await phone('back');
  await says(steps, 'Taking longer than usual…');
  await answerSave();
  await says(steps, 'Dependent created');
  await says(steps, 'Beatriz Santos');
  assert.deepEqual((await family(steps)).map(({ firstName }) => firstName), ['Lucas', 'Remedios', 'Beatriz']);
});

journey('of a photo that may have arrived nothing else is said, and another press adds no second child', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, phone } = steps;
  await openSignedIn(steps);
  await phone('goTo', 'Dependents');
  await choose(steps, 'Add new dependent');
  await choose(steps, 'Add photo');
  await choose(steps, 'Take a photo');
  await choose(steps, 'Take photo');
  await page.getByRole('button', { name: 'Change photo' }).waitFor();
  await fillIn(steps, 'beatriz');
  let isGone = false;
  await page.route('**/graphql', async (route) => {
    const isPhoto = route.request().headers()['content-type']?.startsWith('multipart') ?? false;
    // On the first save the child's data passes, as both flags are false. The photo is then
    // fetched, sets isGone and loses its answer, and from there on requests without a photo are
    // aborted unsent.
    if (!isGone && !isPhoto) return route.fallback();
    if (isPhoto) await route.fetch();
    isGone = true;
    return route.abort();
  });
  await choose(steps, 'Save');
  await says(steps, /we can’t tell yet whether this worked/);
  await choose(steps, 'OK');
  assert.equal(await page.getByText('Photo upload failed').count(), 0);
  await page.unroute('**/graphql');
  await choose(steps, 'Save');
  await says(steps, 'Dependent created');
  // slice(2) leaves out the two children from the start. One entry with one document shows that
  // two presses made neither a second child nor a second photo.
  assert.deepEqual((await family(steps)).slice(2).map(({ firstName, documents }) => [firstName, documents.length]), [['Beatriz', 1]]);
});

journey('a form whose photo may have arrived keeps it until the backend has it', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, phone } = steps;
  await openSignedIn(steps);
  await phone('goTo', 'DependentsForm', { state: 'Edit', _id: 'dependent-lucas' });
  await page.getByLabel('Nickname').fill('Lukas');
  // The pattern fits the photo button whether or not the child has a picture already.
  for (const name of [/(Add|Change) photo/, 'Take a photo', 'Take photo']) await choose(steps, name);
  await says(steps, 'Edit dependent profile');
  // The names arrive; from the photo on the line is gone, also for whatever the page asks.
  let isGone = false;
  await page.route('**/graphql', (route) => {
    // Once true, isGone stays true, and later requests are not looked at any more. Here the photo
    // itself is aborted without reaching the backend, so the second save has to send it again.
    isGone ||= route.request().headers()['content-type']?.startsWith('multipart') ?? false;
    return isGone ? route.abort() : route.fallback();
  });
  await choose(steps, 'Save');
  await says(steps, /we can’t tell yet whether this worked/);
  await choose(steps, 'OK');
  assert.equal(await page.getByLabel('Nickname').inputValue(), 'Lukas');
  await page.unroute('**/graphql');
  await choose(steps, 'Save');
  await says(steps, 'Dependent profile updated');
  const [lucas] = await family(steps);
  assert.deepEqual([lucas.nickname, lucas.documents.length], ['Lukas', 1]);
});

journey('what a child’s form says is what is kept, also after an earlier change whose answer got lost', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, phone, sandbox } = steps;
  const [lucas, ...others] = await family(steps);
  // The other children are passed along, so the list handed over is whole. The two-word last name
  // with a small first letter is there to be compared at the end: saving must not reshape it.
  await sandbox.change({ dependents: { [MARIA]: [{ ...lucas, lastName: 'dela Cruz' }, ...others] } });
  await openSignedIn(steps);
  await phone('goTo', 'DependentProfile', { _id: 'dependent-lucas' });
  await says(steps, 'Lucas Lopez dela Cruz');
  const edit = () => phone('goTo', 'DependentsForm', { state: 'Edit', _id: 'dependent-lucas' });
  const firstName = page.getByLabel('First Name');
  // Renames the child so that the backend has the new name while the app does not hear of it. The
  // lost answer hides the result, and the failing details query keeps the app from looking it up.
  // That rule remains in force after the return, until clearRules, and the caller decides when the
  // app may see the truth.
  const renameUnheard = async (name: string) => {
    await edit();
    await firstName.fill(name);
    await loseAnswers(steps, 'UpdateUserProfile', 1);
    await sandbox.rule({ name: 'fetchUserDependentDetails', status: 500 });
    await choose(steps, 'Save');
    await says(steps, /we can’t tell yet whether this worked/);
    await choose(steps, 'OK');
    await phone('back');
    await choose(steps, 'Yes');
    assert.equal((await family(steps))[0].firstName, name);
  };
  // As soon as the backend can be asked, the form begins with what it has.
  await renameUnheard('Luis');
  await sandbox.clearRules();
  await edit();
  assert.equal(await firstName.inputValue(), 'Luis');
  await firstName.fill('Lucas');
  await choose(steps, 'Save');
  await says(steps, 'Dependent profile updated');

  await renameUnheard('Mateo');
  await edit();
  // The details still cannot be read, so the form starts from "Lucas", the last name whose save
  // was answered, while the backend holds "Mateo".
  assert.equal(await firstName.inputValue(), 'Lucas');
  await sandbox.clearRules();
  await page.getByLabel('Nickname').fill('Lukas');
  // The words of the save before may still show.
  const answerSave = await hold(steps, 'UpdateUserProfile');
  await choose(steps, 'Save');
  // Releasing the held answer marks the end of this save, in place of a text that might be left
  // from the one before.
  await answerSave();
  const [kept] = await family(steps);
  // Only the nickname was touched, yet the first name must be "Lucas" as the form showed it, and
  // not "Mateo" from the unheard save.
  assert.deepEqual([kept.firstName, kept.nickname, kept.lastName], ['Lucas', 'Lukas', 'dela Cruz']);
});

journey('a child whose deletion got no answer can be deleted again, as the app says', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { phone, sandbox } = steps;
  await openSignedIn(steps);
  await phone('goTo', 'Dependents');
  const remove = async () => {
    for (const name of [/Lucas/, 'More', 'Delete dependent profile', 'Yes, delete my dependent']) await choose(steps, name);
    await says(steps, 'Enter MPIN');
  };
  await remove();
  await loseAnswers(steps, 'DeleteUserDependent', 1);
  // With the list failing as well, the app cannot find out that the child is gone, and his row
  // stays to be chosen a second time.
  await sandbox.rule({ name: 'getUserDependents', status: 500 });
  await pressPad(steps, '1234');
  await says(steps, /nothing will be done twice/);
  await choose(steps, 'OK');
  // The backend did delete him: of two children one is left, though the app got no answer.
  assert.equal((await family(steps)).length, 1);
  await remove();
  // Cleared only after the way to the MPIN pad is done. A list that loaded earlier would no longer
  // have the row that remove() presses.
  await sandbox.clearRules();
  await pressPad(steps, '1234');
  await says(steps, 'Dependent deleted');
});

journey('a child that is being deleted is nobody’s to look at any more, however long that takes', {}, async (steps) => {
  const { page, phone } = steps;
  await page.clock.install();
  await openSignedIn(steps);
  await phone('goTo', 'Dependents');
  for (const name of [/Lucas/, 'More', 'Delete dependent profile', 'Yes, delete my dependent']) await choose(steps, name);
  await says(steps, 'Enter MPIN');
  const answer = await hold(steps, 'DeleteUserDependent');
  const sent = page.waitForRequest((request) => request.postData()?.includes('DeleteUserDependent') ?? false);
  await pressPad(steps, '1234');
  await sent;
  await page.clock.runFor(21_000);
  await says(steps, 'Taking longer than usual…');
  // Leaves while the deletion is still held. Once it is answered, the list must be in sight and
  // the child's name gone from it.
  await phone('back');
  await answer();
  await says(steps, 'My dependents');
  await page.getByText('Lucas Lopez Santos').waitFor({ state: 'detached' });
});

journey('a photo that never arrives holds nobody for ever', {}, async (steps) => {
  const { page, phone } = steps;
  await page.clock.install();
  await openSignedIn(steps);
  await phone('goTo', 'Dependents');
  await choose(steps, 'Add new dependent');
  await choose(steps, 'Add photo');
  // The event fires during the press, so the wait for it has to begin earlier.
  const chooser = page.waitForEvent('filechooser');
  await choose(steps, 'Upload from file');
  await (await chooser).setFiles(join(__dirname, '../../docs/screens.png'));
  await page.getByRole('button', { name: 'Change photo' }).waitFor();
  await fillIn(steps, 'beatriz');
  const dead = page.waitForRequest((request) => request.headers()['content-type']?.startsWith('multipart') ?? false);
  // Returning undefined neither answers nor aborts the photo's request, which therefore hangs for
  // good. Everything else is handed on as usual.
  await page.route('**/graphql', (route) => (route.request().headers()['content-type']?.startsWith('multipart') ? undefined : route.fallback()));
  await choose(steps, 'Save');
  await dead;
  // Jumps two minutes ahead, firing timers that fall due at most once. The request was awaited
  // first, so a time limit set for it can run out here.
  await page.clock.fastForward(120_000);
  await says(steps, 'Photo upload failed');
  await choose(steps, 'OK');
  // The photo failed, but the child was saved without it and is shown.
  await says(steps, 'Beatriz Santos');
});

journey('who signs in next on the phone sees nothing of the family before', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, phone, sandbox } = steps;
  const places = [
    { route: 'Dependents', theirs: 'Lucas Lopez Santos', empty: 'No dependent yet' },
    { route: 'Encounters', theirs: 'Cough and fever for three days', empty: 'No consultation encounters yet' },
    { route: 'IdCards', theirs: 'My PWD ID', empty: 'No Saved Ids yet' },
  ];
  await openSignedIn(steps);
  // Each page is opened and seen to be filled under the first member, so that the phone has had
  // something to keep.
  for (const { route, theirs } of places) {
    await phone('goTo', route);
    await says(steps, theirs);
  }
  await phone('goTo', 'Profile');
  await choose(steps, 'Log out');
  await choose(steps, 'Log out');
  await choose(steps, 'Enter your mobile number');
  await page.getByLabel('Mobile number').fill(JOSE);
  await choose(steps, 'Next');
  await says(steps, 'ending in 0102');
  await typeCode(steps, await sandbox.lastCode(JOSE));
  await choose(steps, 'Next');
  await says(steps, 'Never share your MPIN with anyone');
  await pressPad(steps, '1234');
  await page.getByRole('navigation').waitFor();

  for (const { route, theirs, empty } of places) {
    // Without a line only what the phone still holds can show.
    await page.route('**/graphql', (request) => request.abort());
    await phone('goTo', route);
    await says(steps, /Network Error/);
    // Checked only once the error shows. On a page still loading, a count of 0 would prove
    // nothing.
    assert.equal(await page.getByText(theirs).count(), 0);
    await page.unroute('**/graphql');
    await choose(steps, 'Try again');
    await says(steps, empty);
  }
});
