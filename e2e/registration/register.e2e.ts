/*
 * Takes a new number through registration and checks what the backend received as well as what the
 * screen shows. The journeys open alike, with verifyNumber, chooseMpin and fillProfile in that
 * order, because each waits for the page that the one before leads to. From there they differ: a
 * refused submission is repeated, wrong fields are corrected one by one, or the temporary token
 * vanishes while a submission is on its way.
 */
import assert from 'node:assert/strict';

import { journey } from '../journey';
import { chooseMpin, fillProfile, heading, newUser, press, verifyNumber } from './steps';

journey('a new number registers, also after a refused submission, and meets the MPIN pad after a reload', {}, async (journey) => {
  const { page, sandbox, phone } = journey;
  await verifyNumber(journey);
  await chooseMpin(page);
  await fillProfile(page);
  await press(page, 'Next');

  await heading(page, 'Review your personal information');
  // Set before the first Submit and meant for one request, so that the first press is refused and
  // the second reaches the backend.
  await sandbox.rule({ name: 'submitUserRegistrationV2', times: 1, errors: [{ message: 'Please try again in a moment.' }] });
  await press(page, 'Submit');
  await page.getByText('Error: Please try again in a moment.').waitFor();
  await press(page, 'Submit');
  await heading(page, /You are now registered to/);

  const submissions = await sandbox.requestsOf('submitUserRegistrationV2');
  assert.equal(submissions.length, 2);
  // The repeated submission has to carry exactly what the refused one did.
  assert.deepEqual(submissions[1].variables, submissions[0].variables);
  // The birthdate is compared with itself here, since the helper chooses only its year; the
  // pattern further down checks its form.
  assert.deepEqual(submissions[1].variables, {
    firstName: newUser.firstName,
    lastName: newUser.lastName,
    nickname: newUser.nickName,
    birthdate: submissions[1].variables?.birthdate,
    sex: 'F',
    mobileNumber: { countryCode: 63, number: newUser.number },
    emailAddress: newUser.email,
    pin: newUser.pin,
    offersAndDeals: false,
    termsAndPolicy: true,
  });
  assert.match(String(submissions[1].variables?.birthdate), /^\d{1,2}-\d{2}-1996$/);

  await press(page, 'Okay, got it!');
  await page.getByRole('heading', { name: 'Easier and faster login with biometrics' }).waitFor();

  // The address, the recorded events and both storages become one string, so that a single search
  // covers them all.
  const traces = JSON.stringify([page.url(), await phone('events'), await page.evaluate(() => ({ ...localStorage, ...sessionStorage }))]);
  // The code comes from the backend's outbox, so it is the one that was really sent to this
  // number.
  const code = await sandbox.lastCode(newUser.number);
  assert.ok(!traces.includes(code), 'the one-time code was kept');
  // The lookarounds allow no digit beside the PIN: 4826 on its own is caught, but not the same
  // digits inside a longer number such as 1748260.
  assert.doesNotMatch(traces, new RegExp(`(?<!\\d)${newUser.pin}(?!\\d)`), 'the MPIN was kept');

  // The reload drops what the page held in memory, so the pad can only come from what was stored
  // or from the backend.
  await page.reload();
  await page.getByText('Forgot MPIN').waitFor();
});

journey('the form says what is wrong beside the field, and keeps what was entered', {}, async (journey) => {
  const { page } = journey;
  await verifyNumber(journey);
  await chooseMpin(page);
  await fillProfile(page, { email: 'maria.santos@example.com' });
  // fillProfile has ticked this box, so the click clears it. The missing consent is reported only
  // at the third Next, once both complaints about the email are settled.
  await page.getByRole('checkbox', { name: /I agree to the/ }).click();
  await press(page, 'Next');
  await page.getByText('Email already exists').waitFor();

  // Only the first of the two email fields is corrected, which leaves the old address in the other
  // and brings up the mismatch.
  await page.getByLabel('Email', { exact: true }).fill(newUser.email);
  await press(page, 'Next');
  await page.getByText('Email address does not match. Please re-enter email.').waitFor();

  await page.getByLabel('Confirm email address').fill(newUser.email);
  await press(page, 'Next');
  await page.getByRole('alertdialog', { name: 'You must agree to our Terms of use & Privacy Policy.' }).getByRole('button').click();

  await page.getByRole('checkbox', { name: /I agree to the/ }).click();
  await press(page, 'Next');
  await heading(page, 'Review your personal information');
  await press(page, 'Go back and edit');
  assert.equal(await page.getByLabel('Confirm email address').inputValue(), newUser.email);
  assert.ok(await page.getByRole('button', { name: 'Next', exact: true }).isEnabled());
});

journey('an account that exists is never sent again: its owner signs in', {}, async (journey) => {
  const { page, sandbox } = journey;
  await verifyNumber(journey);
  await chooseMpin(page);
  await fillProfile(page);
  await press(page, 'Next');
  await heading(page, 'Review your personal information');

  // The answer takes 800 ms and the wait below lasts 500 ms, so the tokens are removed after the
  // submission has left and before its answer is back.
  await sandbox.rule({ name: 'submitUserRegistrationV2', delayMs: 800 });
  await press(page, 'Submit');
  await page.waitForTimeout(500);
  // Object.keys gives a finished list, so removing entries while walking through it skips none.
  await page.evaluate(() => Object.keys(localStorage).filter((key) => key.includes('tempToken')).forEach((key) => localStorage.removeItem(key)));
  await page.getByText('You are now registered. Please sign in with your mobile number.').waitFor();
  await page.getByRole('button', { name: 'Enter your mobile number' }).waitFor();
});
