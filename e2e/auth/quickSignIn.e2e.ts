/*
 * Journeys of somebody whose phone already holds a session and who meets the MPIN pad. Each one
 * opens the app with that session, directly or through openWithBiometrics, then presses the pad
 * and waits for a text, for the navigation as the sign of being in, or for the way back to the
 * sign-in. The sandbox decides what the backend answers, so a rule or a held answer has to be in
 * place before the press that sends the request.
 */
import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { hold, MARIA, openWithSession, press, pressPad, typeCode } from '../steps';
import { assertNoTrace } from './person';

const home = ({ page }: Journey) => page.getByRole('navigation');

journey('wrong MPINs warn, lock the pad for the time that the backend names, and unlock it', {}, async (steps) => {
  const { page, sandbox } = steps;
  // Installed before the app opens, so that its countdowns run on the clock that is moved by hand
  // further down.
  await page.clock.install();
  await openWithSession(steps);
  // One digit and two deletes, so the second one meets an empty pad. Then two digits are cleared,
  // and the first entry to reach four digits is the one that follows.
  await pressPad(steps, '9');
  await page.getByRole('button', { name: 'Delete' }).click();
  await page.getByRole('button', { name: 'Delete' }).click();
  await pressPad(steps, '99');
  await page.getByRole('button', { name: 'Clear' }).click();
  await pressPad(steps, '9999');
  await page.getByText('MPIN does not match. Please try again.').waitFor();
  await pressPad(steps, '9999');
  await page.getByText('MPIN does not match. You have one last attempt.').waitFor();
  await pressPad(steps, '9999');
  await page.getByText('Locked', { exact: true }).waitFor();
  // Some seconds may have passed since the lock, so 15:00 and 14:58 are both right.
  await page.getByText(/You can retry again in: 1[45]:\d\d/).waitFor();
  assert(await page.getByRole('button', { name: '1', exact: true }).isDisabled());
  // Three full entries made three requests: the digits that were deleted or cleared never went
  // out.
  assert.equal((await sandbox.requestsOf('/auth/login')).length, 3);

  // The entry of a code has a countdown of its own; the pad's goes on after it.
  await sandbox.change({ codes: { [`sign-in ${MARIA}`]: null } });
  await page.getByRole('button', { name: 'Forgot MPIN?' }).click();
  await page.getByRole('button', { name: 'Proceed, send via SMS' }).click();
  await page.getByText(/New request in 01:/).waitFor();
  // Longer than the code's countdown, so that one has ended. The pad's has lost the same 95
  // seconds, from 15:00 to about 13:25, which is why 13 or 12 minutes are expected after going
  // back.
  await page.clock.runFor(95_000);
  await page.getByRole('button', { name: 'Go back' }).click();
  await page.getByText(/You can retry again in: 1[23]:\d\d/).waitFor();

  // The page and the backend have clocks of their own, and the lock must be over on both before
  // the right MPIN can count.
  await page.clock.runFor(15 * 60_000 + 1000);
  await sandbox.clock(Date.now() + 15 * 60_000 + 1000);
  await page.getByText('Locked', { exact: true }).waitFor({ state: 'detached' });
  await pressPad(steps, '1234');
  await home(steps).waitFor();
});

journey('a lock-out without a readable end leaves the pad open', {}, async (steps) => {
  const { page, sandbox } = steps;
  await openWithSession(steps);
  // The end of the lock is a word and no date, so no countdown can be made of it. The backend's
  // message is shown instead.
  const answer = { success: false, loginErrorCode: 'TEMPORARY_LOCKED', data: { unBlockAt: 'soon' }, message: 'Please try again later.' };
  // Good for one request only: the same MPIN gets the backend's own answer the second time.
  await sandbox.rule({ name: '/auth/login', times: 1, answer });
  await pressPad(steps, '1234');
  await page.getByText('Please try again later.').waitFor();
  await pressPad(steps, '1234');
  await home(steps).waitFor();
});

journey('an accepted MPIN without a session leads to the sign-in', {}, async (steps) => {
  const { page } = steps;
  await openWithSession(steps);
  // Removed while the pad is already showing, so the MPIN is still asked for and sent. What is
  // missing is the token to renew the session with.
  await page.evaluate(() => localStorage.removeItem('secure.refresh_token'));
  await pressPad(steps, '1234');
  await page.getByRole('button', { name: 'Enter your mobile number' }).waitFor();
});

journey('who signs out while the session is still being renewed signs in anew, and is told nothing of the old one', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  // Held before the app opens, because the renewal may start with it. The function that comes back
  // lets the answer through.
  const answerRenewal = await hold(steps, '/auth/refresh');
  await openWithSession(steps, MARIA, { biometrics: 'DISABLED' });
  // The pad waits for nothing, nor does Home.
  await pressPad(steps, '1234');
  await home(steps).waitFor();
  await phone('goTo', 'Profile');
  await press(steps, 'Log out');
  // The button that opened the question has the same name; the last one is the answer to it.
  await page.getByRole('button', { name: 'Log out', exact: true }).last().click();

  await press(steps, 'Enter your mobile number');
  await page.getByLabel('Mobile number').fill(MARIA);
  await press(steps, 'Next');
  await page.getByText('ending in 0101').waitFor();
  // The old session's answer arrives in the middle of the new sign-in, after its code was sent and
  // before it is typed. Nothing of it may show up from here on.
  await answerRenewal();
  await typeCode(steps, await sandbox.lastCode(MARIA));
  await page.getByRole('button', { name: 'Next' }).last().click();
  await page.getByText('Never share your MPIN with anyone').waitFor();
  // A dialog over the fresh pad would take the presses.
  await pressPad(steps, '1234');
  await home(steps).waitFor();
});

journey('a lost answer says so and the MPIN can be sent again', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page } = steps;
  await openWithSession(steps);
  const refusal = page.getByText('MPIN does not match.');
  // A wrong MPIN comes first so that its message is on the screen. Without it, the later count of
  // zero would prove nothing about the message being replaced.
  await pressPad(steps, '9999');
  await refusal.waitFor();
  // Two requests are lost: the one for 1234 and the one that the repeated last digit sends. The
  // entry after those gets through.
  await page.route('**/auth/login', (route) => route.abort(), { times: 2 });
  await pressPad(steps, '1234');
  await page.getByText('Network Error try again later').waitFor();
  assert.equal(await refusal.count(), 0);
  // The last digit again is enough, and whoever begins anew gets in too.
  await page.getByRole('button', { name: 'Delete' }).click();
  await pressPad(steps, '4');
  // The second request has to be over before the pad is pressed anew, since presses under the
  // loading dialog would not arrive.
  await page.getByRole('dialog', { name: 'Loading' }).waitFor({ state: 'hidden' });
  await pressPad(steps, '1234');
  await home(steps).waitFor();
});

/** The pad asks for the biometrics as soon as it shows, so the phone around the page must know its answer before. */
async function openWithBiometrics(steps: Journey, state: object) {
  // The text becomes the body of a setter. When the page hands over its control, the setter calls
  // it with the state at once and then puts the control itself in its own place, where later calls
  // find it.
  const answer = `control(${JSON.stringify(state)}); Object.defineProperty(this, 'biometrics', { value: control })`;
  // An init script runs before the page's own scripts and at each load, so the second opening
  // below starts with the same state as the first.
  await steps.page.addInitScript({ content: `window.phone = { opened: [], events: [], set biometrics(control) { ${answer} } }` });
  // The app is opened twice: the first time puts the session in place, then the setting is stored
  // beside it, and only the second start finds both.
  await openWithSession(steps);
  await steps.page.evaluate(() => localStorage.setItem('biometrics', 'ENABLED'));
  await steps.open();
}

// Each row holds the journey's title, the state of the phone and whether that state alone leads
// into the app.
for (const [what, state, enters] of [
  ['accepted biometrics open the app', { enrolled: true, answer: 'success' }, true],
  ['cancelled biometrics leave the pad', { enrolled: true, answer: 'user_cancel' }, false],
  ['biometrics that nobody enrolled ask for nothing', { enrolled: false }, false],
] as const) {
  journey(what, {}, async (steps) => {
    await openWithBiometrics(steps, state);
    // Accepted biometrics have to do it without a single press. In the other cases the button is
    // tried as well, and the MPIN must still work after it.
    if (enters) return home(steps).waitFor();
    await steps.page.getByRole('button', { name: 'Login with Biometrics' }).click();
    await pressPad(steps, '1234');
    await home(steps).waitFor();
  });
}

journey('the biometric prompt waits while another screen lies over the pad', {}, async (steps) => {
  const { page, sandbox } = steps;
  // Nobody is enrolled yet, so the pad starts without a prompt and the MPIN can be pressed.
  await openWithBiometrics(steps, { enrolled: false });
  await sandbox.rule({ name: '/auth/login', times: 1, answer: { success: false, errorMessage: 'User has not completed setup.' } });
  await pressPad(steps, '1234');
  await page.getByText('No MPIN Created Yet').waitFor();
  // Enrolled only now, with the other screen on top: from here on a prompt would be possible.
  await steps.phone('biometrics', { enrolled: true });
  await page.getByRole('button', { name: 'Proceed to Create MPIN' }).click();
  await page.getByText('Create your 4-digit Mobile PIN (MPIN)').waitFor();
  // That something does not happen can't be waited for, so a prompt gets a second to come too
  // early. If accepted, it would have led away from this screen.
  await page.waitForTimeout(1000);
  assert(await page.getByText('Create your 4-digit Mobile PIN (MPIN)').isVisible());
  // No MPIN is pressed after this. Reaching Home shows that the prompt came as soon as the pad was
  // free.
  await page.getByRole('button', { name: 'Go back' }).click();
  await home(steps).waitFor();
});

journey('switching the user leaves nothing of the former one', {}, async (steps) => {
  const { page, open } = steps;
  // Whoever registered on this phone has these, too.
  await openWithSession(steps, MARIA, { 'secure.tempToken': '{"refreshToken":"still good"}' });
  await pressPad(steps, '1234');
  await home(steps).waitFor();
  await open();
  await page.getByRole('button', { name: 'Switch User' }).click();
  await page.getByRole('button', { name: 'No' }).click();

  // A phone that can't delete the session must not look like one that has.
  await page.evaluate(() => {
    // Only keys that end in _token fail, and only once: the original is put back before the error
    // is thrown, so the next try succeeds. Others, such as secure.tempToken, are deleted as usual.
    const { removeItem } = Storage.prototype;
    Storage.prototype.removeItem = function (key) {
      if (!key.endsWith('_token')) return removeItem.call(this, key);
      Storage.prototype.removeItem = removeItem;
      throw new Error('The keychain is away');
    };
  });
  await page.getByRole('button', { name: 'Switch User' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await page.getByText('You could not be logged out').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();

  await page.getByRole('button', { name: 'Switch User' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await page.getByRole('button', { name: 'Enter your mobile number' }).waitFor();
  const stored = await page.evaluate(() => Object.keys(localStorage));
  // These three keys may outlast the user. Anything else fails the check by its name, the
  // temporary token from the beginning included.
  assert.deepEqual(stored.filter((key) => !['secure.mobile_number', 'minimizedCount', 'phone.pushToken'].includes(key)), []);
  await assertNoTrace(steps, [], '1234', 'Santos');
  await open();
  await page.getByRole('button', { name: 'Get Started' }).waitFor();
});
