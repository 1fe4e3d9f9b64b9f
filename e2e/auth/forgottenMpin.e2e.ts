/*
 * Journeys through a forgotten MPIN and one that is too old, from a session that already exists.
 * The usual way is a code, two questions, a new MPIN typed twice, and then the pad, where the new
 * MPIN must open the app. The sandbox hands over the code that was sent, and changes the account
 * between steps to reach the rarer ways. The codes of the session's own sign-in are cleared before
 * a new one is asked for.
 */
import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { MARIA, openWithSession, pressPad, typeCode } from '../steps';
import { answerQuestions, assertNoTrace } from './person';

/** The journey's session took a code as well: without this the backend would ask for patience. */
const forgetCodes = ({ sandbox }: Journey) => sandbox.change({ codes: { [`sign-in ${MARIA}`]: null } });

// One journey for each way to send the code; the channel also decides which text to wait for and
// whose code to read.
for (const [channel, button] of [
  ['SMS', 'Proceed, send via SMS'],
  ['e-mail', 'Send to my verified email address'],
] as const) {
  journey(`a new MPIN after a code by ${channel} and two questions; the old one is refused`, {}, async (steps) => {
    const { page, sandbox } = steps;
    // The listener keeps filling this one array, so the second look for traces below covers the
    // first part of the journey too.
    const logs: string[] = [];
    page.on('console', (message) => logs.push(message.text()));
    await openWithSession(steps);
    await forgetCodes(steps);
    await page.getByRole('button', { name: 'Forgot MPIN?' }).click();
    await page.getByRole('button', { name: button }).click();
    await page.getByText(channel === 'SMS' ? 'ending in 0101' : 'your email m***********@example.com').waitFor();
    const code = await sandbox.lastCode(channel === 'SMS' ? MARIA : 'maria.santos@example.com');
    await typeCode(steps, code);
    await page.getByRole('button', { name: 'Next' }).click();

    await answerQuestions(steps, '1990-03-07', 'Santos');
    await page.getByText('Create your 4-digit MPIN').waitFor();
    await typeCode(steps, '5830');
    await page.getByRole('button', { name: 'Next' }).click();
    await page.getByText('Confirm your 4-digit MPIN').waitFor();
    await typeCode(steps, '5830');
    // Looked for while code and MPIN are both still in use, and once more after the sign-in.
    await assertNoTrace(steps, logs, code, '5830');
    // The screen of the first entry has a `Next` of its own; `last` takes the later one in the
    // page.
    await page.getByRole('button', { name: 'Next' }).last().click();
    await page.getByRole('button', { name: 'Login using your new MPIN' }).click();

    // The old MPIN goes first: were only the new one tried, nothing would show that the old one
    // has ended.
    await pressPad(steps, '1234');
    await page.getByText('MPIN does not match. Please try again.').waitFor();
    await pressPad(steps, '5830');
    await page.getByRole('navigation').waitFor();
    await assertNoTrace(steps, logs, code, '5830');
  });
}

journey('wrong answers lead back to the questions or out of them', {}, async (steps) => {
  const { page, sandbox } = steps;
  await openWithSession(steps);
  await forgetCodes(steps);
  await page.getByRole('button', { name: 'Forgot MPIN?' }).click();
  await page.getByRole('button', { name: 'Proceed, send via SMS' }).click();
  await typeCode(steps, await sandbox.lastCode(MARIA));
  await page.getByRole('button', { name: 'Next' }).click();
  // The name is right and the day is one off. Further down it is the other way round, so each
  // answer is shown to count by itself.
  await answerQuestions(steps, '1990-03-08', 'Santos');
  await page.getByText('User Validation Failed').waitFor();
  await page.getByRole('button', { name: 'Back to security question' }).click();
  // `and` asks both of one element: the slider called Day must itself stand at 7.
  await page.getByRole('slider', { name: 'Day' }).and(page.locator('[aria-valuenow="7"]')).waitFor();

  await answerQuestions(steps, '1990-03-07', 'Reyes');
  await page.getByText('User Validation Failed').waitFor();
  await page.getByRole('button', { name: 'Go to MPIN Login' }).click();
  await page.getByText('Never share your MPIN with anyone').waitFor();
});

journey('the code can be sent the other way, and a session without an MPIN creates one', {}, async (steps) => {
  const { page, sandbox } = steps;
  await openWithSession(steps);
  await forgetCodes(steps);
  await page.getByRole('button', { name: 'Forgot MPIN?' }).click();
  await page.getByRole('button', { name: 'Proceed, send via SMS' }).click();
  await page.getByText('Send to your verified email').click();
  await page.getByText('We have sent the OTP to your email').waitFor();
  // Changed after the code was sent and before it is typed. So the check finds an account without
  // an MPIN, and the app goes on to create one instead of asking the questions.
  await sandbox.change({ accounts: { [MARIA]: { status: 'MPIN_NOT_SET', mpin: null } } });
  // The browser's storage stands in for the phone's here, and without this entry no old token is
  // left to use.
  await page.evaluate(() => localStorage.removeItem('secure.access_token'));
  await typeCode(steps, await sandbox.lastCode('maria.santos@example.com'));
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByText('Create your 4-digit Mobile PIN (MPIN)').waitFor();
  await typeCode(steps, '5830');
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByText('Confirm your 4-digit MPIN').waitFor();
  await typeCode(steps, '5830');
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByText('Never share your MPIN with anyone').waitFor();
  await pressPad(steps, '5830');
  await page.getByRole('navigation').waitFor();
});

journey('an MPIN of 90 days ago wants a code first, here by e-mail', {}, async (steps) => {
  const { page, sandbox } = steps;
  await openWithSession(steps);
  await forgetCodes(steps);
  // Zero is the start of 1970, far beyond 90 days; the exact limit is not tried here.
  await sandbox.change({ accounts: { [MARIA]: { verifiedAt: 0 } } });
  await pressPad(steps, '1234');
  await page.getByText('Session Expired').waitFor();
  await page.getByRole('button', { name: 'Send to my verified email address' }).click();
  await page.getByText('your email m***********@example.com').waitFor();
  await typeCode(steps, await sandbox.lastCode('maria.santos@example.com'));
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByText('Never share your MPIN with anyone').waitFor();
  // The same MPIN as before: the code renews it, and no new one has to be chosen.
  await pressPad(steps, '1234');
  await page.getByRole('navigation').waitFor();
});

journey('a profile that cannot be read says so, and is read again the next time', {}, async (steps) => {
  const { page, sandbox } = steps;
  // No `times` is given, so each reading fails until the rules are cleared.
  await sandbox.rule({ name: 'fetchUserDataV2', errors: [{ message: 'The profile is away for a moment.' }] });
  await openWithSession(steps, '9175550102');
  await page.getByRole('button', { name: 'Forgot MPIN?' }).click();
  await page.getByText('The profile is away for a moment.').waitFor();
  // The message is on the screen by now, so zero means that the button is withheld, not that it is
  // late.
  assert.equal(await page.getByRole('button', { name: 'Proceed, send via SMS' }).count(), 0);
  await sandbox.clearRules();
  await page.getByRole('button', { name: 'Close' }).click();
  // Opened anew, since the profile is read on the way in; with the rule gone, the offer to send a
  // code appears.
  await page.getByRole('button', { name: 'Forgot MPIN?' }).click();
  await page.getByRole('button', { name: 'Proceed, send via SMS' }).waitFor();
  // Nobody has verified this person's address.
  assert.equal(await page.getByRole('button', { name: 'Send to my verified email address' }).count(), 0);
});
