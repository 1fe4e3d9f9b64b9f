/*
 * Walks through what the dashboard asks of people: a new user confirms an e-mail address, and a
 * returning one is offered biometrics. Both first go wrong on purpose, with a wrong code or a
 * cancelled prompt, and then succeed on the same screen. The sandbox supplies the code that was
 * sent and counts the requests.
 */
import assert from 'node:assert/strict';

import { journey } from '../journey';
import { LIZA, reachReview } from '../auth/steps';
import { heading, openWithSession, press, pressPad, typeCode } from '../steps';

journey('a new user verifies the e-mail address from the dashboard, with an access token that ran out', {}, async (steps) => {
  const { page, sandbox } = steps;
  await reachReview(steps);
  await press(steps, 'Submit');
  await press(steps, 'Verify my email address now');
  await press(steps, 'Enable later');
  await heading(steps, 'Check your inbox');
  await page.getByText(/We sent a verification email to l\*+@example\.com/).waitFor();
  await press(steps, 'Okay');

  await typeCode(steps, '000000');
  await press(steps, 'Next');
  await page.getByText('Wrong code. Please try again').waitFor();
  // The wrong code stays in place, so its six digits are removed one by one before the right ones
  // are typed.
  for (let digit = 0; digit < 6; digit++) await page.keyboard.press('Backspace');
  await typeCode(steps, await sandbox.lastCode(LIZA.email));
  // An `exp` of 1 is one second after the start of 1970, so the token has long run out. It is
  // swapped in right before "Next", so confirming the code is what meets it.
  await page.evaluate(() => localStorage.setItem('secure.access_token', `e30.${btoa('{"exp":1}')}.x`));
  await press(steps, 'Next');
  await heading(steps, 'Email Verified!');
  await press(steps, 'Okay, got it!');
  await heading(steps, 'Home');
});

journey('the dashboard offers biometrics until the person has chosen, and registers for pushes once', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  const offer = page.getByRole('heading', { name: 'Easier and faster login with biometrics' });
  await openWithSession(steps);
  await pressPad(steps, '1234');
  // On a phone without biometrics the button does nothing.
  await press(steps, 'Enable Biometrics Login');
  // The offer must still be there after the press, which is what the button doing nothing looks
  // like.
  await offer.waitFor();
  await phone('biometrics', { enrolled: true, answer: 'user_cancel' });
  await press(steps, 'Enable Biometrics Login');
  await page.getByText('User cancelled').waitFor();
  await phone('biometrics', { enrolled: true });
  await press(steps, 'Enable Biometrics Login');
  await heading(steps, 'Biometrics enabled');
  await press(steps, 'Continue');

  for (const [tab, title] of [['Activities', 'Activities'], ['Records', 'Records'], ['Messages', 'Messages'], ['Home', 'Home']]) {
    await press(steps, tab);
    await heading(steps, title);
  }

  await page.reload();
  await pressPad(steps, '1234');
  await heading(steps, 'Home');
  // `count` doesn't wait, so "Home" is awaited first; otherwise 0 could merely mean that the page
  // isn't drawn yet.
  assert.equal(await offer.count(), 0);
  // The app has started twice by now, before and after the reload, yet the token was saved once.
  assert.equal((await sandbox.requestsOf('saveUserNotificationToken')).length, 1);
});
