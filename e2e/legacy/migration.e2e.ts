/*
 * Walks through the move of an earlier account in the browser, then reads the sandbox's state to
 * see what the backend kept. Each journey starts with beginMigration, answers the questions and
 * goes on by visible buttons, waiting for texts in between so that the next press meets the right
 * screen. Where a failure is wanted, it is set up before the press that meets it: a rule makes a
 * call fail, while a lost answer leaves the work done and the phone unaware.
 */
import assert from 'node:assert/strict';

import { answerLastName, answerQuestions } from '../auth/person';
import { journey, type Journey } from '../journey';
import { JOSE, loseAnswers, openSignedIn, pressPad } from '../steps';
import { beginMigration, confirmEmail, createAnotherMpin, createMpin, pressLast, reachSummary } from './steps';

/**
 * LITO's earlier account has a dependent and a plan, TESS has an account here as well, and OSCAR's
 * earlier record has no nickname.
 */
const [LITO, TESS, OSCAR] = ['9175550105', '9175550107', '9175550108'];

type World = {
  accounts: Record<string, { status: string; profile: { nickname: string; birthdate: string; emailAddress: string } }>;
  earlierAccounts: Record<string, { migration: string }>;
};

const world = ({ sandbox }: Journey) => sandbox.world<World>();
/**
 * A click toggles the box, so a second call in the same journey would take the agreement back.
 */
const agree = ({ page }: Journey) => page.getByRole('checkbox', { name: /I agree to the/ }).click();

journey('an earlier account moves with its family, on a phone that somebody else used', {}, async (steps) => {
  const { page } = steps;
  // An init script runs before the page's own scripts at each load, so the app starts with JOSE's
  // number already stored. The number is passed as an argument because the function runs in the
  // browser, where this module's constants don't exist.
  await page.addInitScript((number) => localStorage.setItem('secure.mobile_number', JSON.stringify({ countryCode: '63', number })), JOSE);
  await beginMigration(steps, LITO);
  await reachSummary(steps, '1975-05-12', 'Bautista');
  await page.getByText('Nena Bautista').waitFor();
  await page.getByText('VeloraPlus').waitFor();
  await agree(steps);
  await pressLast(steps, 'Confirm');
  await pressLast(steps, 'Create new MPIN');
  await createMpin(steps, '2468');
  await page.getByRole('navigation').waitFor();
  await page.getByText('VeloraPlus').first().waitFor();
  await steps.phone('goTo', 'Dependents');
  await page.getByRole('button', { name: /Nena Bautista/ }).waitFor();
  const { accounts, earlierAccounts } = await world(steps);
  assert.equal(earlierAccounts[LITO].migration, 'completed');
  assert.deepEqual([accounts[LITO].status, accounts[LITO].profile.birthdate], ['COMPLETED', '1975-05-12']);
});

journey('what the earlier record lacks is asked for; a bad line gives nothing up and makes nothing twice', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, sandbox } = steps;
  await beginMigration(steps, OSCAR);
  // Fails once, on the answers and not on the questions: both can be filled in before the error
  // shows. The next Continue sends them again without retyping.
  await sandbox.rule({ name: '/legacy/questions', times: 1, status: 500 });
  await pressLast(steps, 'Continue');
  await answerQuestions(steps, '1969-02-01', 'Mendoza');
  await page.getByText('Network Error try again later').waitFor();
  await pressLast(steps, 'Continue');
  await confirmEmail(steps);
  await agree(steps);
  await pressLast(steps, 'Confirm');
  await page.getByText('Nickname is required').waitFor();
  await page.getByLabel('Nickname').fill('Oca');
  await page.getByRole('button', { name: /^Sex/ }).click();
  // Without `exact` a name matches in part and in either case, so "Male" would find "Female" too.
  await page.getByRole('radio', { name: 'Male', exact: true }).click();
  await pressLast(steps, 'Next');
  await page.getByText('Oca', { exact: true }).waitFor();
  await loseAnswers(steps, 'SubmitUserRegistration');
  await loseAnswers(steps, 'FetchRegistration', 1);
  await pressLast(steps, 'Confirm');
  // What is corrected now holds, though the account is there.
  await pressLast(steps, 'Try again');
  await pressLast(steps, 'Edit profile information');
  await page.getByLabel('Nickname').fill('Oskie');
  await pressLast(steps, 'Next');
  await page.getByText('Oskie', { exact: true }).waitFor();
  // Without `times` the rule holds until clearRules. Its message has to turn up inside the app's
  // own sentence.
  await sandbox.rule({ name: 'updateUserProfile', errors: [{ message: 'Not now.' }] });
  await pressLast(steps, 'Confirm');
  await page.getByText('your personal information. Not now.').waitFor();
  await sandbox.clearRules();
  await pressLast(steps, 'Try again');
  await pressLast(steps, 'Confirm');
  await page.getByText('Your account is now ready!').waitFor();
  const { nickname, birthdate } = (await world(steps)).accounts[OSCAR].profile;
  // Oskie and not Oca shows that the correction was stored. The birthdate was typed into no form:
  // it is the answer to the first question.
  assert.deepEqual([nickname, birthdate], ['Oskie', '1969-02-01']);

  // The first MPIN arrives, and nobody hears of it: the one that is chosen then replaces it.
  await pressLast(steps, 'Create new MPIN');
  // fetch() carries the request to the backend before abort() drops the answer, so 2468 is stored
  // while the app sees a broken line. The handler serves two requests at most; later ones pass
  // untouched.
  await page.route('**/auth/mpin', (route) => route.fetch().then(() => route.abort()), { times: 2 });
  await createMpin(steps, '2468');
  await page.getByText('Network Error try again later').waitFor();
  await createAnotherMpin(steps, '1357');
  await page.getByRole('navigation').waitFor();
  await openSignedIn(steps, OSCAR, '1357');
});

journey('an account here takes in the earlier one and keeps its address', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, sandbox } = steps;
  await beginMigration(steps, TESS);
  await pressLast(steps, 'Continue');
  // Stays in force until it is cleared, so a silent second attempt by the app can't hide the
  // error.
  await sandbox.rule({ name: 'fetchUserDataV2', status: 500 });
  await answerQuestions(steps, '1988-08-30', 'Aquino');
  await page.getByText('Network Error try again later').waitFor();
  await sandbox.clearRules();
  await pressLast(steps, 'Continue');
  await confirmEmail(steps);
  await page.getByText('tess.aquino@example.com').waitFor();
  await agree(steps);
  // No button is pressed for this loss: Confirm is followed straight by the MPIN, so the app has
  // to get over it alone.
  await loseAnswers(steps, 'MigrationUpdateUserProfile', 1);
  await pressLast(steps, 'Confirm');
  await pressLast(steps, 'Create new MPIN');
  await createMpin(steps, '1357');
  await page.getByRole('navigation').waitFor();
  assert.equal((await world(steps)).accounts[TESS].profile.emailAddress, 'tess.aquino@example.com');
});

journey('answers that fit nobody lead on without the earlier account, and its subscription ends only by the operator’s word', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, sandbox } = steps;
  await sandbox.change({ operatorSubscriptions: [TESS] });
  await beginMigration(steps, TESS);
  await pressLast(steps, 'Continue');
  // The birthday is right and the name has one letter too many: a near miss counts as nobody.
  await answerQuestions(steps, '1988-08-30', 'Aquinoo');
  await page.getByText('We cannot find your account').waitFor();
  await pressLast(steps, 'Continue without migration');
  await pressLast(steps, 'Cancel this subscription');
  // The first opt-out fails, so the screen may only say that the subscription might still run.
  // Choose again returns to the choice, and the same two presses then get through.
  await sandbox.rule({ name: '/operator/opt-out', times: 1, status: 500 });
  await pressLast(steps, 'Yes, Cancel subscription');
  await page.getByText('Your subscription may still be running').waitFor();
  await pressLast(steps, 'Choose again');
  await pressLast(steps, 'Cancel this subscription');
  await pressLast(steps, 'Yes, Cancel subscription');
  await page.getByText('Never share your MPIN with anyone').waitFor();
  await pressPad(steps, '1234');
  await page.getByRole('navigation').waitFor();
  assert.equal((await world(steps)).earlierAccounts[TESS].migration, 'aborted');
});

journey('who gave the earlier account up and wants it after all is never shut in', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, phone } = steps;
  await beginMigration(steps, LITO);
  await pressLast(steps, 'Continue');
  await answerQuestions(steps, '1975-05-12', 'Nobody');
  await pressLast(steps, 'Create a new account');
  await page.getByText('Create your 4-digit MPIN').waitFor();
  await phone('back');
  await pressLast(steps, 'Back to security question');
  // Only the last name is asked again; the birthday given before still stands.
  await answerLastName(steps, 'Bautista');
  await confirmEmail(steps);
  await agree(steps);
  await pressLast(steps, 'Confirm');
  // No rule causes this: the earlier account was given up on the way to the new one, so the move
  // is refused. From here each turn must still offer a button onward, down to the login page.
  await page.getByText('Account Migration Failed').waitFor();
  await pressLast(steps, 'Create a new account');
  await page.getByText('Create your 4-digit MPIN').waitFor();
  await phone('back');
  await pressLast(steps, 'Try again');
  await phone('back');
  await pressLast(steps, 'Go back to login page');
  await page.getByRole('button', { name: 'Enter your mobile number' }).waitFor();
});
