/*
 * Changes a person's details, MPIN and consents on the screens under "Me", and compares the result
 * with the screens and often with the profile that the sandbox backend has stored. Trouble is made
 * on the backend's side: answers are lost, held or replaced by a rule, or its clock is moved
 * against the phone's. A held answer is released by calling the function that `hold` returned, so
 * the steps between the two see the app while it waits.
 */
import assert from 'node:assert/strict';
import { join } from 'node:path';

import { journey, type Journey } from '../journey';
import { hold, loseAnswers, MARIA, openSignedIn, openWithSession, placeOf, pressPad, typeCode } from '../steps';

type World = { accounts: Record<string, { profile: { firstName: string; emailAddress: string; consents: object; documents: object[] } }> };

async function openMe(steps: Journey) {
  await openSignedIn(steps);
  await steps.phone('goTo', 'Profile');
  await steps.page.getByText('Maria Santos').waitFor();
}

/**
 * Reads the world anew at each call, so an assertion sees what the backend has at that moment, not
 * what the app believes.
 */
const stored = async ({ sandbox }: Journey) => (await sandbox.world<World>()).accounts[MARIA].profile;
/**
 * A string fits any button whose name contains it, whatever the case, so several may match. The
 * last one in the page is taken, such as the button of a dialog over its screen.
 */
const choose = ({ page }: Journey, name: string) => page.getByRole('button', { name }).last().click();

journey('a new name shows everywhere, also when its answer was lost', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page } = steps;
  await openMe(steps);
  await choose(steps, 'My Profile');
  await choose(steps, 'Edit');
  // Typed in lower case on purpose: both the screen and the backend have "Rosa" in the end.
  await page.getByLabel('First Name').fill('rosa');
  // The phone's back key asks before it drops what was typed.
  await steps.phone('back');
  await page.getByText('Leave Page?').waitFor();
  await choose(steps, 'No');
  await loseAnswers(steps, 'UpdateUserProfile');
  // Without a word from the backend the app claims neither.
  await steps.sandbox.rule({ name: 'fetchUserDataV2', status: 500 });
  await choose(steps, 'Save');
  await page.getByText('we can’t tell yet whether this worked').waitFor();
  await steps.sandbox.clearRules();
  await choose(steps, 'OK');
  await choose(steps, 'Save');
  await page.getByText('Profile updated').waitFor();
  await page.getByText('Rosa Lopez Santos').waitFor();
  assert.equal((await stored(steps)).firstName, 'Rosa');
});

journey('a name that may have been saved shows as the backend has it, and the former one can be put back', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, sandbox } = steps;
  await openMe(steps);
  await choose(steps, 'My Profile');
  // Ends with the name stored in the backend, the form still open and the app unsure whether it
  // worked. The profile can't be read during the save, or the app could find out by itself.
  const saveUnheard = async (name: string) => {
    await choose(steps, 'Edit');
    await page.getByLabel('First Name').fill(name);
    await loseAnswers(steps, 'UpdateUserProfile', 1);
    await sandbox.rule({ name: 'fetchUserDataV2', status: 500 });
    await choose(steps, 'Save');
    await page.getByText('we can’t tell yet whether this worked').waitFor();
    await sandbox.clearRules();
    await choose(steps, 'OK');
  };
  await saveUnheard('Rosa');
  await steps.phone('back');
  await choose(steps, 'Yes');
  // The form was dropped, yet the new name shows: it comes from the backend, which had saved it.
  await page.getByText('Rosa Lopez Santos').waitFor();

  await saveUnheard('Rita');
  // The backend has "Rita" by now, while "Rosa" is the last name that the app has read. A form
  // that compared only with that would see no change and send nothing, and "Rita" would stay.
  await page.getByLabel('First Name').fill('Rosa');
  await choose(steps, 'Save');
  await page.getByText('Profile updated').waitFor();
  assert.equal((await stored(steps)).firstName, 'Rosa');
});

journey('a phone whose clock is behind goes on, though the backend refuses its token', {}, async (steps) => {
  const { page, sandbox } = steps;
  await openMe(steps);
  await choose(steps, 'My Profile');
  await choose(steps, 'Edit');
  await page.getByLabel('Nickname').fill('Ria');
  await choose(steps, 'Change photo');
  // Listens before the click, since the chooser would otherwise open with nobody waiting for it.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Upload from file' }).click();
  await (await chooser).setFiles(join(__dirname, '../../docs/screens.png'));
  // Longer than an access token lives; and once more for the file itself.
  await sandbox.clock(Date.now() + 20 * 60_000);
  await sandbox.rule({ name: 'uploadUserProfilePhoto', times: 1, errors: [{ message: 'Please sign in again.', extensions: { code: 'UNAUTHENTICATED' } }] });
  await choose(steps, 'Save');
  await page.getByText('Profile updated').waitFor();
  await page.getByText('Ria', { exact: true }).waitFor();
  // The upload is refused once and then repeated, which must leave one photo and not two.
  assert.equal((await stored(steps)).documents.length, 1);
});

journey('the e-mail address changes only with the MPIN', {}, async (steps) => {
  const { page, sandbox } = steps;
  await sandbox.change({ accounts: { [MARIA]: { profile: { sex: null } } } });
  await openMe(steps);
  await choose(steps, 'My Profile');
  await page.getByText('Maria Lopez Santos').waitFor();
  // What the account doesn't know is not guessed.
  assert.equal(await page.getByText(/^(Fem|M)ale$/).count(), 0);
  await choose(steps, 'Update Email Address');
  await pressPad(steps, '9999');
  await page.getByText('MPIN does not match. Please try again').waitFor();
  await pressPad(steps, '1234');
  await page.getByRole('textbox', { name: 'Email address' }).focus();
  // 6 + 40 + 7 = 53 characters, three more than allowed. `insertText` puts them in at once,
  // without a key press for each, and needs the field to have the focus.
  await page.keyboard.insertText(`maria@${'a'.repeat(40)}.com.ph`);
  await choose(steps, 'Continue');
  await page.getByText('Email must be at most 50 characters').waitFor();
  await page.getByRole('textbox', { name: 'Email address' }).fill('jose.reyes@example.com');
  await choose(steps, 'Continue');
  await page.getByText('Email already exists').waitFor();
  await page.getByRole('textbox', { name: 'Email address' }).fill('maria@example.org');
  await choose(steps, 'Continue');
  await page.getByText('Email address updated!').waitFor();
  await page.getByText('Unverified - check your email inbox to verify').waitFor();
  assert.equal((await stored(steps)).emailAddress, 'maria@example.org');
});

journey('three wrong MPINs close the pad for as long as the backend says, whatever the phone’s clock', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  // The backend's clock is an hour behind the phone's. A wait worked out from the backend's time
  // and the phone's clock would be off by that hour, not the 14 or 15 minutes expected below.
  await sandbox.clock(Date.now() - 3_600_000);
  await openSignedIn(steps);
  await phone('goTo', 'ProfileDetails');
  await choose(steps, 'Update Email Address');
  // One wrong MPIN for each text: two warnings, then the lock.
  for (const next of ['Please try again', 'You have one last try', 'Locked!']) {
    await pressPad(steps, '9999');
    await page.getByText(next).filter({ visible: true }).waitFor();
  }
  await page.getByText('Account Information').waitFor();
  await page.getByText(/You can retry again in: 1[45]:\d\d/).waitFor();
  // Also after a restart, which biometrics lead past.
  await openWithSession(steps);
  // Another screen with the same pad, and after a restart: the lock belongs neither to the screen
  // where it began nor to that run of the app.
  await phone('goTo', 'MpinContinue', { headerTitle: 'Delete dependent', successNavigate: 'Dependents' });
  await page.getByText(/You can retry again in: 1[45]:\d\d/).waitFor();
  assert(await page.getByRole('button', { name: '9', exact: true }).last().isDisabled());
});

journey('three wrong MPINs close the pad for a while, though the backend counts none', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  await openSignedIn(steps);
  // Three plain refusals that say nothing of a lock, so the phone has to count by itself. Its own
  // wait is about five minutes, against about fifteen from the backend in the journey above.
  await sandbox.rule({ name: '/auth/login', times: 3, answer: { success: false, loginErrorCode: 'INCORRECT' } });
  await phone('goTo', 'MpinContinue', { headerTitle: 'Delete dependent', successNavigate: 'Dependents' });
  // The third wrong MPIN leads off the pad, so its text is from the screen behind.
  for (const next of ['Please try again', 'You have one last try', 'Personal Information']) {
    await pressPad(steps, '9999');
    await page.getByText(next).waitFor();
  }
  await phone('back');
  await page.getByText(/You can retry again in: 0[45]:/).filter({ visible: true }).waitFor();
  assert(await page.getByRole('button', { name: '9', exact: true }).isDisabled());
});

journey('a new MPIN takes a code and two answers, and opens the app', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, sandbox } = steps;
  await openMe(steps);
  await choose(steps, 'My Profile');
  await choose(steps, 'Update MPIN');
  await page.getByText('ending in').waitFor();
  // Read only after the screen has told where the code went, so that it is the one sent for this
  // change.
  await typeCode(steps, await sandbox.lastCode(MARIA));
  const answerCode = await hold(steps, '/auth/otp/verify');
  await choose(steps, 'Next');
  await page.getByText('Verifiying OTP...').waitFor();
  await answerCode();
  await page.getByText('When is your birthday?').waitFor();
  // The answers to both questions are taken as right whatever they are, so the name typed below
  // isn't put to the test.
  await sandbox.rule({ name: '/auth/mpin/questions', answer: { success: true } });
  await choose(steps, 'Continue');
  await page.getByLabel(/last name/i).fill('Santos');
  await page.getByRole('button', { name: /Continue|Submit|Next/ }).last().click();
  await typeCode(steps, '2468');
  await choose(steps, 'Next');
  await page.getByText('Please re-enter').waitFor();
  await typeCode(steps, '2469');
  await page.getByText('MPIN does not match. Please try again').waitFor();
  // Corrects the last digit only: 2469 becomes 2468, which now fits the first entry.
  await page.keyboard.press('Backspace');
  await page.keyboard.type('8');
  // Without an answer nobody knows which one holds. It isn't tried to find out: that would lock the account.
  await sandbox.rule({ name: '/auth/mpin', times: 4, status: 503 });
  // Both presses end in the same message, and together they use up the four failures of the rule.
  // The third press of "Next" therefore gets a true answer.
  for (let press = 0; press < 2; press += 1) {
    await choose(steps, 'Next');
    await page.getByText('either your old or your new MPIN works now').waitFor();
    await choose(steps, 'OK');
  }
  await choose(steps, 'Next');
  await choose(steps, 'Login using your new MPIN');
  await page.getByText('Never share your MPIN with anyone').waitFor();
  await pressPad(steps, '2468');
  await page.getByRole('navigation').waitFor();
});

journey('nothing moves when the plan arrives', {}, async (steps) => {
  const { page } = steps;
  await openSignedIn(steps);
  await page.getByText('Essential 399', { exact: true }).waitFor();
  const answerPlan = await hold(steps, 'subscriptionPlansCurrent');
  await choose(steps, 'My profile');
  // The plan's answer is still held, so the name is measured beside the loading sign and again
  // once the plan has taken its place.
  await page.getByLabel('Loading').last().waitFor();
  const name = page.getByRole('heading', { name: 'Maria Santos' });
  const place = await placeOf(name);
  await answerPlan();
  await page.getByText(/^Renews/).waitFor();
  assert.deepEqual(await placeOf(name), place);
});

journey('what another phone has allowed meanwhile stays allowed', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  await openSignedIn(steps);
  await phone('goTo', 'Consent');
  await page.getByRole('checkbox').first().click();
  const { accounts } = await sandbox.world<World>();
  const { profile } = accounts[MARIA];
  // The other phone's change, made after this one has loaded the consents. Saving all boxes as
  // they show here would set `personalInfo` back to false; only the box that was touched may be
  // sent.
  await sandbox.change({ accounts: { [MARIA]: { ...accounts[MARIA], profile: { ...profile, consents: { ...profile.consents, personalInfo: true } } } } });
  await choose(steps, 'Save');
  await page.getByText('Consent updated!').waitFor();
  assert.deepEqual((await stored(steps)).consents, { offersAndDeals: true, termsAndPolicy: true, personalInfo: true });
});

journey('a choice that was touched outlives a late answer; signing out leaves the account', {}, async (steps) => {
  const { page } = steps;
  await openMe(steps);
  await choose(steps, 'Settings');
  await choose(steps, 'Consent');
  await page.getByRole('checkbox').first().click();
  await choose(steps, 'Save');
  await page.getByText('Consent updated!').waitFor();
  // Known by now, and asked for again: the new answer comes after the press.
  const answerConsents = await hold(steps, 'getUserConsents');
  await choose(steps, 'Consent');
  await page.getByRole('checkbox').first().click();
  // The late answer still says that offers are allowed, as saved above. The press has just taken
  // that back, and has to win: `offersAndDeals` ends as false.
  await answerConsents();
  await choose(steps, 'Save');
  await page.getByText('Settings', { exact: true }).last().waitFor();
  assert.deepEqual((await stored(steps)).consents, { offersAndDeals: false, termsAndPolicy: true, personalInfo: false });
  await steps.phone('back');
  await choose(steps, 'Log out');
  // The first press asks, the second confirms: both buttons have the same name, and the last one
  // belongs to the question.
  await choose(steps, 'Log out');
  await page.getByRole('button', { name: 'Enter your mobile number' }).waitFor();
});
