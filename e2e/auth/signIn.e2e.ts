/*
 * Journeys from the mobile number over the code to the MPIN pad and into the app. Most of them
 * start with askForCode and read the code from the sandbox, as its owner would read it from the
 * message. The outbox tells how many messages were really sent, which the screen alone can't
 * prove. Where time matters, the page's clock and the backend's are moved separately and have to
 * agree.
 */
import assert from 'node:assert/strict';

import type { Route } from 'playwright-core';

import { journey } from '../journey';
import { JOSE, MARIA, openWithSession, pressPad, typeCode } from '../steps';
import { askForCode, assertNoTrace } from './person';

journey('from the first start to the dashboard', {}, async (steps) => {
  const { page, sandbox } = steps;
  const logs: string[] = [];
  page.on('console', (message) => logs.push(message.text()));
  await askForCode(steps, MARIA);
  const code = await sandbox.lastCode(MARIA);
  await typeCode(steps, code);
  // Checked once while the code is only typed and again after the sign-in, since storing or
  // logging it could happen at either point.
  await assertNoTrace(steps, logs, code);
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByText('Never share your MPIN with anyone').waitFor();
  await pressPad(steps, '1234');
  await page.getByRole('navigation').waitFor();
  await assertNoTrace(steps, logs, code, '1234');
});

journey('an account without an MPIN creates one, though the first answer gets lost, and signs in with it', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, sandbox } = steps;
  const number = '9175550103';
  const button = page.getByRole('button', { name: 'Continue' });
  await askForCode(steps, number);
  await typeCode(steps, await sandbox.lastCode(number));
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByText('Create your 4-digit Mobile PIN (MPIN)').waitFor();
  // Three digits are not enough to go on; the fourth, typed alone, completes 4802.
  await typeCode(steps, '480');
  assert(await button.isDisabled());
  await page.keyboard.type('2');
  await button.click();

  await page.getByText('Confirm your 4-digit MPIN').waitFor();
  // The first two mismatches each have a message of their own. The third, after the loop, shows
  // none and leads back to choosing.
  for (const message of ['MPIN does not match. Please try again', 'MPIN does not match. You have one last attempt.']) {
    await typeCode(steps, '1111');
    await button.click();
    await page.getByText(message, { exact: true }).waitFor();
    // The refused digits stay in the field, so all four are taken away before the next try.
    for (let digit = 0; digit < 4; digit++) await page.keyboard.press('Backspace');
  }
  await page.keyboard.type('1111');
  await button.click();
  await page.getByText('Create your 4-digit Mobile PIN (MPIN)').waitFor();
  await typeCode(steps, '');
  // The first choice is still there after the failed confirmations: without its last digit and
  // with a 2 again it is 4802, which the confirmation then accepts.
  await page.keyboard.press('Backspace');
  await page.keyboard.type('2');
  await button.click();
  await page.getByText('Confirm your 4-digit MPIN').waitFor();
  await typeCode(steps, '4802');
  const loseAnswer = async (route: Route) => {
    // The request does reach the backend, which stores the MPIN, and only the answer is thrown
    // away. The page sees a failed request for something that was done.
    await route.fetch();
    await route.abort();
  };
  await page.route('**/auth/mpin', loseAnswer, { times: 1 });
  // Pressed once: the loss of the first answer must not ask anything more of the user.
  await button.click();
  await page.getByText('MPIN Updated').waitFor();
  await page.getByRole('button', { name: 'Login using your new MPIN' }).click();
  await pressPad(steps, '4802');
  await page.getByRole('navigation').waitFor();
  await assertNoTrace(steps, [], '4802');
});

journey('a wrong code says so twice, the third ends the try', {}, async (steps) => {
  const { page, sandbox } = steps;
  await askForCode(steps, MARIA);
  // The wrong code must not be the real one by chance, so there are two to choose from. Each
  // repeats one digit, which lets its first digit stand in for the last one below.
  const wrong = (await sandbox.lastCode(MARIA)) === '000000' ? '111111' : '000000';
  await typeCode(steps, wrong);
  const next = page.getByRole('button', { name: 'Next' });
  for (let n = 1; n <= 2; n++) {
    await next.click();
    await page.getByRole('alert').getByText('Wrong code. Please try again.').waitFor();
    // Any change takes the message away. The same digit is typed again, so the same wrong code
    // goes out each time, and the next round can't mistake the old message for a new one.
    await page.keyboard.press('Backspace');
    await page.keyboard.type(wrong[0]);
    await page.getByText('Wrong code. Please try again.').waitFor({ state: 'detached' });
  }
  await next.click();
  await page.getByRole('button', { name: 'Enter your mobile number' }).waitFor();
});

journey('a new code can be asked for after 90 seconds, and again', {}, async (steps) => {
  const { page, sandbox } = steps;
  await page.clock.install();
  await askForCode(steps, MARIA);
  const resend = page.getByRole('button', { name: 'Resend New Code' });
  // The first message went out with askForCode, so the count after the two resends is 2 and then
  // 3.
  for (let sent = 2; sent <= 3; sent++) {
    // Leaves ten seconds for a slow page: anything from 01:30 down to 01:20 is a countdown that
    // has just begun.
    await page.getByText(/New request in 01:(30|2\d)/).waitFor();
    assert(await resend.isDisabled());
    await page.clock.runFor(91_000);
    // The backend gets a point in time, counted from the real clock, which hardly moves here. So
    // the distance has to grow, 91 seconds for the first round and 182 for the second.
    await sandbox.clock(Date.now() + (sent - 1) * 91_000);
    await resend.click();
    await page.getByText(/New request in 01:(30|2\d)/).waitFor();
    assert.equal((await sandbox.outbox()).length, sent);
  }
  await typeCode(steps, await sandbox.lastCode(MARIA));
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByText('Never share your MPIN with anyone').waitFor();
});

journey('who goes back to look at the number, or opens the app anew, goes on with the code that was sent', {}, async (steps) => {
  const { page, sandbox } = steps;
  await askForCode(steps, MARIA);
  await page.getByText(/New request in 01:2/).waitFor();
  await page.getByRole('button', { name: 'Go back' }).click();
  await page.getByRole('button', { name: 'Next' }).click();
  // The countdown goes on instead of beginning anew, so up to a minute may have passed since it
  // began: everything down to 00:30 is right.
  await page.getByText(/New request in (01:|00:[345])/).waitFor();
  // Still one message: pressing Next with the same number did not send another.
  assert.equal((await sandbox.outbox()).length, 1);
  // The phone may have ended the app while the message was read.
  await askForCode(steps, MARIA);
  await page.getByText(/New request in (01:|00:[345])/).waitFor();
  await typeCode(steps, await sandbox.lastCode(MARIA));
  await page.getByRole('button', { name: 'Next' }).last().click();
  await page.getByText('Never share your MPIN with anyone').waitFor();
});

journey('signing in over the session of somebody else leaves nothing of them', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  const pushes = async () => Object.values((await sandbox.world<{ pushTokens: object }>()).pushTokens);
  await openWithSession(steps);
  await pressPad(steps, '1234');
  await page.getByRole('button', { name: 'Enable later' }).click();
  // The first user's phone has to be known to the backend before the change of user, or the check
  // at the end would pass without anything having been removed.
  while ((await pushes()).length === 0) await page.waitForTimeout(100);

  // Goes straight to the sign-in without logging out, so the first session is still stored when
  // the second begins.
  await phone('goTo', 'LoginMain');
  await page.getByRole('button', { name: 'Enter your mobile number' }).click();
  await page.getByLabel('Mobile number').fill(JOSE);
  await page.getByRole('button', { name: 'Next' }).click();
  await typeCode(steps, await sandbox.lastCode(JOSE));
  await page.getByRole('button', { name: 'Next' }).last().click();
  await page.getByRole('button', { name: 'Forgot MPIN?' }).click();
  // The choices have to be on the screen first. The count that follows doesn't wait and would be
  // zero on an empty sheet too.
  await page.getByRole('button', { name: 'Proceed, send via SMS' }).waitFor();
  // Maria's address is verified, his isn't.
  assert.equal(await page.getByRole('button', { name: 'Send to my verified email address' }).count(), 0);
  await page.getByRole('button', { name: 'Close' }).click();
  await pressPad(steps, '1234');
  await page.getByRole('heading', { name: 'Easier and faster login with biometrics' }).waitFor();
  await page.waitForFunction(() => localStorage.getItem('fcmToken'));
  // Exactly one entry, and it belongs to the second user: the first one's is gone and not merely
  // joined by another.
  assert.deepEqual(await pushes(), ['user-jose']);
});

journey('a number is grouped while it is typed and checked before it is sent', {}, async ({ page, open, sandbox }) => {
  await open();
  await page.getByRole('button', { name: 'Get Started' }).click();
  await page.getByRole('button', { name: 'Enter your mobile number' }).click();
  const field = page.getByLabel('Mobile number');
  // What is typed and what the field then shows: a leading zero is dropped, an eleventh digit is
  // ignored and the country code is taken off.
  for (const [typed, shown] of [
    ['0', ''],
    ['999123', '999 123'],
    ['99912345678', '999 123 4567'],
    ['+639175550101', '917 555 0101'],
  ]) {
    await field.fill('');
    // Key by key, because the grouping changes the text while it is being typed. The pasted
    // numbers below arrive in one piece instead.
    await field.pressSequentially(typed);
    assert.equal(await field.inputValue(), shown);
  }
  for (const pasted of ['09175550101', '+63 917 555 0101']) {
    await field.fill(pasted);
    assert.equal(await field.inputValue(), '917 555 0101');
  }
  // Six digits are too few. The field is marked, and the empty outbox shows that no code was sent.
  await field.fill('999123');
  await page.getByRole('button', { name: 'Next' }).click();
  await page.locator('[aria-invalid=true]').waitFor();
  assert.deepEqual(await sandbox.outbox(), []);
});

journey('the migration asks before it is left, by the back key too', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  const number = '9175550105';
  await askForCode(steps, number);
  await typeCode(steps, await sandbox.lastCode(number));
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByText("Let's migrate your account").waitFor();
  await phone('back');
  const dialog = page.getByRole('dialog', { name: 'Stop account migration' });
  await dialog.getByRole('button', { name: 'Continue' }).click();
  // The same dialog is opened a second time by the button, so the first one has to be gone before
  // that.
  await dialog.waitFor({ state: 'hidden' });
  await page.getByRole('button', { name: "Don't migrate my account" }).click();
  await dialog.getByRole('button', { name: 'Go back to login page' }).click();
  await page.getByRole('button', { name: 'Enter your mobile number' }).waitFor();
});
