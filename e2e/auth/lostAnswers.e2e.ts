/*
 * What happens when the backend acts but the app doesn't hear of it, or hears late, or hears only
 * of trouble. Most journeys let a request reach the sandbox and drop its answer, then go on as a
 * person would: press again, correct something, or start the app anew. The sandbox's outbox,
 * requests and world then show what was really done, and the screen shows what the person is told.
 * A loss is set up just before the step it is meant for, and is used up by the first request that
 * matches.
 */
import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { heading, hold, JOSE, MARIA, openSignedIn, openWithSession, press, pressPad, tapThrough, typeCode } from '../steps';
import { answerQuestions, askForCode } from './person';
import { chooseMpin, LIZA, reachReview } from './steps';

const expectErrors = /Failed to load resource/;

type World = { accounts: Record<string, { profile: { lastName: string; emailAddress: string; consents: { offersAndDeals: boolean } } }> };

/** The backend does what it is asked, and its answer never arrives. */
async function loseAnswer({ page }: Journey, to: string, times = 1) {
  // Counted for this call alone, so several losses can wait side by side.
  let left = times;
  await page.route(/\/(auth|graphql|push-tokens)/, async (route) => {
    const request = route.request();
    // Address and body are searched together, as GraphQL operations share one address and differ
    // only in the body. `/auth/otp` is found in `/auth/otp/verify` too, but by then its one loss
    // is spent. `fallback` passes the request on to routes set up earlier.
    if (left === 0 || !(request.url() + request.postData()).includes(to)) return route.fallback();
    // Taken off before anything is awaited, or two requests at once could both be lost to one
    // count.
    left -= 1;
    // The order matters: `fetch` lets the backend do its work, and `abort` then looks like a
    // broken line to the page. With `abort` alone nothing would have been done.
    await route.fetch();
    await route.abort();
  });
}

/** Only the person's own MPIN leads into the app. */
async function openWithMpin(steps: Journey, number: string, mpin: string) {
  await openWithSession(steps, number);
  await pressPad(steps, mpin);
  await steps.page.getByRole('navigation').waitFor();
}

/**
 * Earlier screens can stay in the page with a `Next` of their own, hence `last`.
 */
const enterCode = async (steps: Journey, code: string) => {
  await typeCode(steps, code);
  await steps.page.getByRole('button', { name: 'Next' }).last().click();
};

journey('a code whose sending got no answer can be typed, and one whose check got none can be asked for anew', { expectErrors }, async (steps) => {
  const { page, sandbox } = steps;
  await loseAnswer(steps, '/auth/otp');
  await askForCode(steps, MARIA);
  await page.getByText(/New request in 01:/).waitFor();

  await loseAnswer(steps, '/auth/otp/verify');
  await enterCode(steps, await sandbox.lastCode(MARIA));
  await page.getByRole('alert').getByText('Network Error try again later').waitFor();
  // Taken the first time: now it is refused.
  for (let n = 0; n < 2; n++) {
    await press(steps, 'Next');
    await page.getByRole('alert').getByText('Please request a new code.').waitFor();
  }
  // Counted before the press, so that exactly one more code shows below, neither none nor two.
  const sent = (await sandbox.outbox()).length;
  await press(steps, 'Resend New Code');
  await page.getByText(/New request in 01:/).waitFor();
  assert.equal((await sandbox.outbox()).length, sent + 1);
  await enterCode(steps, await sandbox.lastCode(MARIA));
  await page.getByText('Never share your MPIN with anyone').waitFor();
});

journey('who gets no further code reads why', {}, async (steps) => {
  const { page, sandbox } = steps;
  // Put in place before the countdown starts, so that `runFor` can take it through 100 seconds
  // without the wait.
  await page.clock.install();
  await askForCode(steps, MARIA);
  await page.getByText(/New request in 01:/).waitFor();
  await page.clock.runFor(100_000);
  // Set only now: the first code had to be sent as usual.
  await sandbox.rule({ name: '/auth/otp', answer: { success: false, code: 429, message: 'No more codes today.' } });
  await press(steps, 'Resend New Code');
  await page.getByText('Error: No more codes today.').waitFor();
  // The refusal doesn't lock the button; the person may try again.
  assert(await page.getByRole('button', { name: 'Resend New Code' }).isEnabled());
});

journey('a registration is sent once, and what was corrected after a lost answer holds', { expectErrors }, async (steps) => {
  const { page, sandbox } = steps;
  await loseAnswer(steps, '/auth/registration/otp');
  await reachReview(steps);
  // The look for the account gets no answer either: a later press finds it.
  await loseAnswer(steps, 'SubmitUserRegistrationV2');
  // The submission and the look for its result are lost one after the other, which leaves the app
  // not knowing whether the account exists.
  await loseAnswer(steps, 'FetchRegistration');
  await press(steps, 'Submit');
  await page.getByText('Error: Network Error try again later').waitFor();

  await press(steps, 'Go back and edit');
  await page.getByLabel('Last Name').fill('Navarro Cruz');
  await page.getByLabel('Email', { exact: true }).fill('liza@example.org');
  await page.getByLabel('Confirm email address').fill('liza@example.org');
  await page.getByRole('checkbox', { name: /special offers/ }).click();
  // This `page` is the loop's counter and hides the browser's page inside the loop.
  for (let page = 0; page < 2; page += 1) await press(steps, 'Go back');
  await heading(steps, 'Create your 4-digit MPIN');
  await chooseMpin(steps, '9999');
  await press(steps, 'Next');

  // The account exists by now, so the new MPIN has to be set by a request of its own. When that
  // fails, the message must name what may still be old.
  await sandbox.rule({ name: '/auth/mpin', status: 503 });
  await press(steps, 'Submit');
  await page.getByText('may still be as you first entered it: your MPIN').waitFor();
  await sandbox.clearRules();
  await press(steps, 'OK');
  await press(steps, 'Submit');
  await heading(steps, /You are now registered to/);
  // `Submit` was pressed three times; the later presses only bring the account up to date.
  assert.equal((await sandbox.requestsOf('submitUserRegistrationV2')).length, 1);
  const { profile } = (await sandbox.world<World>()).accounts[LIZA.number];
  assert.deepEqual([profile.lastName, profile.emailAddress, profile.consents.offersAndDeals], ['Navarro Cruz', 'liza@example.org', true]);
  // The world doesn't show here whether the MPIN was changed, so signing in with it does.
  await openWithMpin(steps, LIZA.number, '9999');
});

journey('an answer to the registration that comes late still signs in', {}, async (steps) => {
  const { page, phone } = steps;
  await reachReview(steps);
  await page.clock.install();
  // The request is held until the returned function is called, which puts the answer after all
  // that follows.
  const answerSubmission = await hold(steps, 'SubmitUserRegistrationV2');
  await press(steps, 'Submit');
  // 25 seconds pass at once, enough for the notice of a slow answer.
  await page.clock.runFor(25_000);
  await page.getByText('Taking longer than usual').waitFor();
  // Both ways back are tried while the answer is still out, the button on the screen and the
  // phone's own.
  await tapThrough(steps, page.getByRole('button', { name: 'Go back', exact: true }));
  await phone('back');
  await answerSubmission();
  await heading(steps, /You are now registered to/);
});

journey('an e-mail address is verified, though nobody hears of the code and of its check', { expectErrors }, async (steps) => {
  const { sandbox } = steps;
  // Not known to be verified is the same as not verified.
  await sandbox.change({ accounts: { [JOSE]: { profile: { verifiedEmail: null } } } });
  await openSignedIn(steps, JOSE);
  await loseAnswer(steps, 'ResendVerificationEmailV2');
  await press(steps, 'Verify your email address now');
  // The backend's word on the second try, and the way to the code all the same.
  await steps.page.getByText(/^Please wait \d+ seconds/).waitFor();
  await press(steps, 'Okay');
  await steps.page.getByText('We have sent the OTP to your email').waitFor();
  await press(steps, 'Go back');
  await press(steps, 'Verify your email address now');
  await press(steps, 'Okay');
  await steps.page.getByText('We have sent the OTP to your email').waitFor();
  // The phone may have ended the app while the mail was read.
  await openSignedIn(steps, JOSE);
  await press(steps, 'Verify your email address now');
  await press(steps, 'Okay');
  await steps.page.getByText('We have sent the OTP to your email').waitFor();
  // The backend has verified the address by the time the answer is lost, so the app must reach the
  // success page without it.
  await loseAnswer(steps, '/auth/email/verify');
  await enterCode(steps, await sandbox.lastCode('jose.reyes@example.com'));
  await heading(steps, 'Email Verified!');
});

journey('answers to the questions are not called wrong without a word from the backend', { expectErrors }, async (steps) => {
  const { page, sandbox } = steps;
  await openWithSession(steps);
  await press(steps, 'Forgot MPIN?');
  await loseAnswer(steps, '/auth/otp');
  await press(steps, 'Proceed, send via SMS');
  await page.getByText('ending in 0101').waitFor();
  await enterCode(steps, await sandbox.lastCode(MARIA));
  await loseAnswer(steps, '/auth/mpin/questions');
  await answerQuestions(steps, '1990-03-07', 'Santos');
  await page.getByText('Error: Network Error try again later').waitFor();
  // The form keeps what was typed, so the next press sends the same answers. The loss is spent,
  // and this time they are accepted.
  assert.equal(await page.getByRole('textbox', { name: 'Last name' }).inputValue(), 'Santos');
  await page.getByRole('button', { name: 'Continue' }).last().click();
  await page.getByText('Create your 4-digit MPIN').waitFor();
});

/**
 * The values name whose pushes they are, one for each token.
 */
const pushes = async ({ sandbox }: Journey) => Object.values((await sandbox.world<{ pushTokens: object }>()).pushTokens);

journey('a server in trouble ends no session', { expectErrors }, async (steps) => {
  const { page, open, sandbox } = steps;
  await openWithSession(steps);
  // The session's token can't be renewed while this holds, yet the MPIN must still open the app.
  await sandbox.rule({ name: '/auth/refresh', status: 503 });
  await open();
  await pressPad(steps, '1234');
  await page.getByRole('navigation').waitFor();
  await sandbox.clearRules();
  await press(steps, 'Enable later');
  // What needed a new token meanwhile is done at the next start.
  await open();
  await pressPad(steps, '1234');
  // Waits for the token to be stored before the sandbox is asked, or the list could be read too
  // early.
  await page.waitForFunction(() => localStorage.getItem('fcmToken'));
  assert.deepEqual(await pushes(steps), ['user-maria']);
});

// Two rounds with the same loss and different cures: first the line goes and returns, then the app
// starts anew.
journey('the pushes of who left end once the line is back, or at the next start', { expectErrors }, async (steps) => {
  const { page, open, phone } = steps;
  const lineReturns = async () => {
    await phone('online', false);
    await phone('online', true);
  };
  for (const comesBack of [lineReturns, open]) {
    await openSignedIn(steps);
    await page.waitForFunction(() => localStorage.getItem('fcmToken'));
    await open();
    // Only the first request to end the pushes is dropped; the next one gets through.
    await page.route('**/push-tokens?*', (route) => route.abort(), { times: 1 });
    await press(steps, 'Switch User');
    await press(steps, 'Yes');
    await press(steps, 'Enter your mobile number');
    // The person has left, but the backend still holds the token: the state that has to be cured.
    assert.deepEqual(await pushes(steps), ['user-maria']);
    await comesBack();
    // Asked every 50 ms until no token is left. The second round needs this empty start, since it
    // again expects exactly one.
    while ((await pushes(steps)).length > 0) await page.waitForTimeout(50);
  }
});
