/*
 * Journeys of somebody who registers with a new number, from the code over the MPIN and the form
 * to the review and the submission. The shared steps type the data of LIZA, and the checks compare
 * the requests and fields with the same data. Each journey stops at the screen it is about: it has
 * a submission refused or held there, or goes back and looks at what the form has kept.
 */
import assert from 'node:assert/strict';

import type { Locator } from 'playwright-core';

import { assertNoTrace } from './person';
import { journey } from '../journey';
import { heading, hold, press, typeCode } from '../steps';
import { chooseMpin, fillProfile, LIZA, reachReview, verifyNumber } from './steps';

journey('a new number registers, also after a refused submission, and meets the MPIN pad after a reload', {}, async (steps) => {
  const { page, sandbox } = steps;
  // Collected from before the first screen, so that the search for the code and the MPIN at the
  // end covers the whole registration.
  const logs: string[] = [];
  page.on('console', (message) => logs.push(message.text()));
  await reachReview(steps);

  // Refuses one submission only; the next one gets the backend's own answer.
  await sandbox.rule({ name: 'submitUserRegistrationV2', times: 1, errors: [{ message: 'Please try again in a moment.' }] });
  await press(steps, 'Submit');
  await page.getByText('Error: Please try again in a moment.').waitFor();
  // Both clicks happen in one go inside the page, with no time to disable the button between them.
  // Two clicks by Playwright would each wait for an enabled button and miss this case.
  await page.getByRole('button', { name: 'Submit' }).evaluate((button: HTMLElement) => {
    button.click();
    button.click();
  });
  await heading(steps, /You are now registered to/);

  // The first request is the refused one, the second the accepted one. A third would mean that the
  // double click registered twice.
  const [refused, accepted, ...more] = await sandbox.requestsOf('submitUserRegistrationV2');
  assert.equal(more.length, 0);
  assert.deepEqual(accepted.variables, refused.variables);
  // The birthdate is taken out and checked by its form alone: 3-07-1990 passes, 3-7-1990 doesn't.
  // Everything else has to match exactly, so an additional field fails too.
  const { birthdate, ...rest } = accepted.variables as Record<string, unknown>;
  assert.match(String(birthdate), /^\d{1,2}-\d{2}-\d{4}$/);
  assert.deepEqual(rest, {
    firstName: LIZA.firstName,
    lastName: LIZA.lastName,
    nickname: LIZA.nickName,
    sex: 'F',
    mobileNumber: { countryCode: 63, number: LIZA.number },
    emailAddress: LIZA.email,
    pin: LIZA.mpin,
    offersAndDeals: false,
    termsAndPolicy: true,
  });

  await press(steps, 'Okay, got it!');
  await heading(steps, 'Easier and faster login with biometrics');
  await assertNoTrace(steps, logs, await sandbox.lastCode(LIZA.number), LIZA.mpin);
  await page.reload();
  await page.getByText('Never share your MPIN with anyone').waitFor();
});

journey('the form says what is wrong beside the field, and keeps what was entered', {}, async (steps) => {
  const { page } = steps;
  const terms = page.getByRole('checkbox', { name: /I agree to the/ });
  await verifyNumber(steps);
  await chooseMpin(steps);
  await page.getByRole('button', { name: /^Birthday/ }).click();
  // Confirmed without turning the wheel: the date that it offers at first is too young.
  await press(steps, 'Okay');
  await page.getByText('Registration is restricted to users aged 18 or older.').waitFor();
  await fillProfile(steps, 'maria.santos@example.com');
  // The filled form has the terms ticked already, so this click takes the tick away. The complaint
  // about it comes only when the fields are right, near the end.
  await terms.click();
  await press(steps, 'Next');
  await page.getByText('Email already exists').waitFor();

  // A pasted address is never cut to what may be somebody else's.
  const long = `liza.navarro@${'a'.repeat(34)}.com.ph`;
  // Inserted in one piece as by pasting, without single keys. The address has 54 characters; cut
  // to 50 it would end in .co and still look like a proper one.
  await page.getByLabel('Email', { exact: true }).selectText();
  await page.keyboard.insertText(long);
  assert.equal(await page.getByLabel('Email', { exact: true }).inputValue(), long);
  await press(steps, 'Next');
  await page.getByText('Email must be at most 50 characters').waitFor();

  // A press right after typing counts, though leaving the field has it checked as well.
  await page.getByLabel('Email', { exact: true }).fill(LIZA.email);
  // The confirmation still holds the former address, so the two differ now.
  await press(steps, 'Next');
  const mismatch = page.getByText('Email address does not match. Please re-enter email.');
  await mismatch.waitFor();
  // Either address can be the one that was mistyped.
  await page.getByLabel('Email', { exact: true }).fill('maria.santos@example.com');
  // Moving on to another field is enough to have the pair checked again: no press of Next is
  // needed for the message to go.
  await page.getByLabel('Nickname').focus();
  await mismatch.waitFor({ state: 'detached' });

  await page.getByLabel('Email', { exact: true }).fill(LIZA.email);
  await page.getByLabel('Confirm email address').fill(LIZA.email);
  await press(steps, 'Next');
  await page.getByRole('alertdialog', { name: 'You must agree to our Terms of use & Privacy Policy.' }).getByRole('button').click();

  await terms.click();
  await press(steps, 'Next');
  await heading(steps, 'Review your personal information');
  await press(steps, 'Go back and edit');
  assert.equal(await page.getByLabel('Confirm email address').inputValue(), LIZA.email);
  assert(await page.getByRole('button', { name: 'Next', exact: true }).isEnabled());

  // The keyboard takes half of the page.
  const topOf = async (locator: Locator) => (await locator.boundingBox())!.y;
  await page.getByLabel('Suffix').focus();
  await page.setViewportSize({ width: 390, height: 480 });
  // Waits until the field, taken as 48 pixels high, ends above the button: with the button at 420
  // its top must be at 372 or higher. Nothing else ends the loop, so a field that stays covered
  // keeps it running.
  while ((await topOf(page.getByLabel('Suffix'))) + 48 > (await topOf(page.getByRole('button', { name: 'Next', exact: true })))) await page.waitForTimeout(50);
  await page.setViewportSize({ width: 390, height: 844 });

  // What was typed stays by the way back, too.
  assert(!(await page.getByLabel('Confirm email address').isEditable()));
  await page.getByLabel('Middle name').fill('Reyes');
  // Now the address differs from its confirmation, which opens the locked field again. That has to
  // survive the way back as well as the middle name does.
  await page.getByLabel('Email', { exact: true }).fill('liza@example.com');
  await press(steps, 'Go back');
  // The way back from the form ends at an MPIN entry, and typing the MPIN there leads to the form
  // again.
  await typeCode(steps, LIZA.mpin);
  await press(steps, 'Next');
  assert.equal(await page.getByLabel('Middle name').inputValue(), 'Reyes');
  assert(await page.getByLabel('Confirm email address').isEditable());
});

journey('another number starts with an empty form', {}, async (steps) => {
  const { page, sandbox } = steps;
  const other = '9187654321';
  await reachReview(steps);
  // Back from the review over the form and the MPIN, until the registration can be closed and
  // another number entered.
  for (let step = 0; step < 3; step++) await press(steps, 'Go back');
  await press(steps, 'Close');
  await press(steps, 'Enter your mobile number');
  await page.getByLabel('Mobile number').fill(other);
  await press(steps, 'Next');
  await typeCode(steps, await sandbox.lastCode(other));
  await press(steps, 'Next');
  await chooseMpin(steps);
  // The first number's name had been typed into this field in the same run of the app.
  assert.equal(await page.getByLabel('First Name').inputValue(), '');
});

journey('an account that exists is not sent again when its tokens get lost: its owner signs in', {}, async (steps) => {
  const { page } = steps;
  await reachReview(steps);
  const answerSubmission = await hold(steps, 'SubmitUserRegistrationV2');
  // Listening starts before the press and is awaited after it, or the request could be gone
  // already. Requests without a body are passed over.
  const sent = page.waitForRequest((request) => request.postData()?.includes('SubmitUserRegistrationV2') ?? false);
  await press(steps, 'Submit');
  await sent;
  // The token vanishes in the gap between the request and its answer: the account gets made, but
  // the page can't go on as its owner.
  await page.evaluate(() => localStorage.removeItem('secure.tempToken'));
  await answerSubmission();
  await page.getByText('You are now registered. Please sign in with your mobile number.').waitFor();
  await page.getByRole('button', { name: 'Enter your mobile number' }).waitFor();
});
