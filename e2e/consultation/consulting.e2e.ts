/*
 * Follows a consultation from Home to its end: seeing a doctor and rating the visit, being locked
 * out before the receipt is read, and meeting a price that can't be loaded. The journeys order
 * through askForDoctor, and hold back or break single backend calls to reach the moments in
 * between.
 */
import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { heading, hold, openSignedIn, press, pressPad } from '../steps';
import { askForDoctor, consult } from './steps';

type Event = { _id: string; service: string; status: string };

const consultations = async ({ sandbox }: Journey) => Object.values((await sandbox.world<{ consultations: Record<string, Event> }>()).consultations);

journey('a plan’s holder sees a doctor, from Home to the thanks for a rating', {}, async (steps) => {
  const { page, phone } = steps;
  await openSignedIn(steps);
  await page.getByRole('button', { name: /^Talk to a doctor now/ }).click();
  await press(steps, 'Got it');
  await heading(steps, 'On demand consultation');
  await askForDoctor(steps, 'Video call a doctor');
  await page.getByText('No payment needed').waitFor();
  await consult(steps);
  await press(steps, 'Write Feedback');
  await page.getByRole('radio', { name: 'Good' }).click();
  // Holding the answer keeps the progress bar on the screen long enough to press back during the
  // saving. The thanks must still come once answerRating lets it go.
  const answerRating = await hold(steps, 'AddDoctorRating');
  await press(steps, 'Submit');
  await page.getByRole('progressbar', { name: 'Saving' }).waitFor();
  await phone('back');
  await answerRating();
  await heading(steps, 'Thank you for your feedback');
  // The whole list is compared, so a second consultation made on the way would fail here as well.
  assert.deepEqual((await consultations(steps)).map(({ status }) => status), ['completed']);
});

journey('whom the app locks out before the receipt is read is told on Home that a consultation waits', {}, async (steps) => {
  const { page } = steps;
  await openSignedIn(steps);
  await askForDoctor(steps, 'Video call a doctor');
  await page.getByText('No payment needed').waitFor();
  // The observer runs inside the page and acts on the very change that shows the receipt, sooner
  // than a check from outside could. It is set before Confirm is pressed, and disconnects first so
  // that the link opens once.
  await page.evaluate(() => {
    const lock = new MutationObserver(() => {
      if (!document.body.innerText.includes('Transaction Success')) return;
      lock.disconnect();
      (window.phone.openLink as (link: string) => void)('vlrplus://splash');
    });
    lock.observe(document.body, { childList: true, subtree: true });
  });
  await press(steps, 'Confirm');
  await page.getByText('Never share your MPIN with anyone').waitFor();
  await pressPad(steps, '1234');
  await page.getByText('Your consultation is waiting for you').waitFor();
});

journey('a price that could not be read is never paid', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, sandbox } = steps;
  await openSignedIn(steps, '9175550107');
  await askForDoctor(steps, 'Video call a doctor');
  await press(steps, 'Apply promo code');
  await sandbox.rule({ name: 'consultationOrderSummary', status: 503 });
  await page.getByPlaceholder('Enter promo code here').fill('LIBRE');
  await press(steps, 'Apply');
  await page.getByText('We couldn’t read the current price.').waitFor();
  assert.equal(await page.getByRole('button', { name: 'Confirm' }).isDisabled(), true);
  // The rule has no times, so Try again could only fail until it is cleared.
  await sandbox.clearRules();
  await page.getByText('Try again').click();
  await page.getByText('No payment needed').waitFor();
});
