/*
 * Takes a new user from registration through a wrong and a right e-mail code to the four tabs of
 * the app. The steps build on each other: number, MPIN and profile must be done in this order
 * before the dashboard can offer the verification. Inside the callback `journey` is the running
 * journey and hides the imported function.
 */
import assert from 'node:assert/strict';

import { journey } from '../journey';
import { chooseMpin, fillProfile, heading, newUser, press, typeCode, verifyNumber } from '../registration/steps';

journey('a new user verifies the e-mail address from the dashboard and looks around', {}, async (journey) => {
  const { page, sandbox } = journey;
  await verifyNumber(journey);
  await chooseMpin(page);
  await fillProfile(page);
  await press(page, 'Next');
  await press(page, 'Submit');
  await press(page, 'Verify my email address now');

  await press(page, 'Enable later');
  await heading(page, 'Check your inbox');
  await page.getByText(/We sent a verification email to l\*+@example\.com/).waitFor();
  await press(page, 'Okay');

  await typeCode(page, '000000');
  await press(page, 'Next');
  await page.getByText('Wrong code. Please try again').waitFor();
  // Selects the wrong code so that typing the right one replaces it.
  await page.keyboard.press('Control+A');
  await typeCode(page, await sandbox.lastCode(newUser.email));
  await press(page, 'Next');
  await heading(page, 'Email Verified!');
  await press(page, 'Okay, got it!');

  for (const [tab, title] of [['Activities', 'Activities'], ['Records', 'Records'], ['Messages', 'Messages'], ['Home', 'Home']]) {
    await press(page, tab);
    await heading(page, title);
  }
  assert.equal((await sandbox.requestsOf('saveUserNotificationToken')).length, 1);
});
