/*
 * Drives the app in a browser page through what can happen to a session: idle time, other apps in
 * front, links and pushes that arrive while the app is locked, maintenance, a refused renewal and
 * expiry. A journey opens the app at the MPIN pad or at the dashboard, then changes something
 * outside it through the phone, the sandbox backend or the page's clock. Results are read from the
 * page, its address, localStorage and what phone and backend recorded. Many checks are plain
 * waits: one that never comes true fails the journey by its time-out.
 */
import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { openSignedIn, openWithSession, pressPad, push } from '../steps';

const MINUTE = 60_000;
/**
 * Stands for being inside the app: waited for once the MPIN has let somebody in, and waited away
 * or counted as zero where the app has to be closed.
 */
const tabs = ({ page }: Journey) => page.getByRole('navigation');

/** Areas that aren't built yet say so; the address tells which one shows. */
const showsPath = ({ page }: Journey, path: string) => page.waitForURL((url) => url.pathname === path);

journey('nobody there: a question, a countdown, and the MPIN pad with the session untouched', {}, async (steps) => {
  const { page } = steps;
  // The clock has to be in place before the app loads, so that the app's timers are the ones that
  // pauseAt and runFor move.
  await page.clock.install();
  await openSignedIn(steps);
  // From here on only the journey moves the time, however long its own steps take.
  await page.clock.pauseAt(Date.now() + 5000);
  // The clock stands still now, so this press fixes the moment from which the idle time below
  // counts.
  await page.mouse.click(195, 300);
  const question = page.getByText('Are you still there?');

  // The two steps close in on the limit: after 584 s nothing is asked yet, after 584 + 1.1 = 585.1
  // s the question stands.
  await page.clock.runFor(584_000);
  assert.equal(await question.count(), 0);
  await page.clock.runFor(1100);
  await question.waitFor();
  // The text matches in part, so 00:10 to 00:19 will do and the exact second doesn't matter.
  await page.getByText('Session will close in: 00:1').waitFor();
  // What has just opened takes no press.
  await page.clock.runFor(500);
  await page.getByRole('button', { name: 'Yes, I am still here!' }).click();
  await question.waitFor({ state: 'hidden' });

  // The answer has started the idle time anew. The question then outlasts another 15 s and has
  // given way to the time-out after 16.
  await page.clock.runFor(585_100);
  await question.waitFor();
  await page.clock.runFor(15_000);
  await question.waitFor();
  await page.clock.runFor(1000);
  await page.getByText('User Timed out').waitFor();
  // Nobody reads on the page that was left.
  await tabs(steps).waitFor({ state: 'detached' });
  await page.clock.runFor(500);
  await page.getByRole('button', { name: 'Login', exact: true }).click();
  await page.getByText('Never share your MPIN with anyone').waitFor();
  // A time-out only locks the app: the refresh token stays, while a refused renewal, further down,
  // has to remove it.
  assert(await page.evaluate(() => localStorage.getItem('secure.refresh_token')));
});

journey('among the phone’s other apps it shows nothing of its owner', {}, async (steps) => {
  await openSignedIn(steps);
  // A locator is looked up at each use, so it can be made before the cover is there.
  const cover = steps.page.getByAltText('VeloraMD').last();
  await steps.phone('appState', 'background');
  // Nothing lies above it.
  await cover.click({ trial: true });
  await steps.phone('appState', 'active');
  await cover.waitFor({ state: 'hidden' });
});

journey('an update is offered once the checkout is left', {}, async (steps) => {
  const { page, phone } = steps;
  await page.clock.install();
  await openSignedIn(steps);
  await phone('goTo', 'PaymentsKit');
  await page.getByText('Pay an amount').waitFor();
  await phone('update', true);
  // The app looks for one every ten minutes.
  await page.clock.fastForward(10 * MINUTE);
  const offer = page.getByText('Update available');
  // An absence can't be waited for, so the offer gets a second to appear before none is counted.
  await page.waitForTimeout(1000);
  assert.equal(await offer.count(), 0);
  await phone('goTo', 'Dashboard');
  await offer.waitFor();
});

journey('a link waits for the MPIN, then opens above the dashboard', {}, async (steps) => {
  const { page, open, phone, sandbox } = steps;
  await openWithSession(steps);
  // openWithSession has opened the app already, so the setting goes straight into the page's
  // storage, where the next open finds it.
  await page.evaluate(() => localStorage.setItem('biometrics', 'DISABLED'));
  await open('/order/42');
  await page.getByText('Never share your MPIN with anyone').waitFor();
  // Hiding the order isn't enough: while the app is locked, the backend mustn't even have been
  // asked for one.
  assert.equal((await sandbox.requests()).filter(({ name }) => /order/i.test(name)).length, 0);
  await pressPad(steps, '1234');
  await showsPath(steps, '/order/42');
  await page.getByRole('button', { name: 'Close' }).click();
  await showsPath(steps, '/');
  await tabs(steps).waitFor();

  await phone('openLink', 'vlrplus://health-record/1/2');
  await showsPath(steps, '/health-record/1/2');
  // An address without a screen changes nothing: the record opened before stays.
  await phone('openLink', 'vlrplus://nowhere/at/all');
  assert.equal(new URL(page.url()).pathname, '/health-record/1/2');
});

journey('whenever the app has closed, what comes from outside waits for the MPIN', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  await openSignedIn(steps);
  await sandbox.change({ appStatus: { maintenance: true } });
  const notice = page.getByRole('heading', { name: "We're currently under maintenance" });
  await notice.waitFor();
  // The link must neither replace the notice nor get lost. After the maintenance comes the pad,
  // not the dashboard, although this person was signed in, and only the MPIN opens the order.
  await phone('openLink', 'vlrplus://order/7');
  await notice.waitFor();
  await sandbox.change({ appStatus: { maintenance: false } });
  await pressPad(steps, '1234');
  await showsPath(steps, '/order/7');

  // A sleeping phone runs no timers: the link is the first to wake the app.
  await page.clock.setSystemTime(Date.now() + 180 * MINUTE);
  // Setting the system time fires no timers, so three hours have passed without the app noticing.
  // The link has to be checked against the time first: the path is still '/' when the time-out
  // shows.
  await phone('openLink', 'vlrplus://health-record/1/2');
  await page.getByText('User Timed out').waitFor();
  assert.equal(new URL(page.url()).pathname, '/');
  await page.getByRole('button', { name: 'Login', exact: true }).click();
  await pressPad(steps, '1234');
  await showsPath(steps, '/health-record/1/2');
});

journey('maintenance that begins while the MPIN is accepted keeps Home closed', {}, async (steps) => {
  const { page, sandbox } = steps;
  await page.clock.install();
  await openWithSession(steps);
  await page.clock.pauseAt(Date.now() + 5000);
  // Listened for before the MPIN is entered, because a response that came earlier would be missed.
  const accepted = page.waitForResponse('**/auth/login');
  await pressPad(steps, '1234');
  await accepted;
  // The page's clock is paused, so the maintenance begins between the accepted MPIN and the
  // opening of Home, which waits for a timer.
  await sandbox.change({ appStatus: { maintenance: true } });
  const notice = page.getByRole('heading', { name: "We're currently under maintenance" });
  await notice.waitFor();
  // Home would open now.
  await page.clock.runFor(1000);
  await notice.waitFor();
  assert.equal(await tabs(steps).count(), 0);
});

journey('pushes become notifications, and a tap leads to what they are about', {}, async (steps) => {
  const { page, phone } = steps;
  await openWithSession(steps);
  await push(steps, { data: { title: 'Order shipped', body: 'It is on its way', link: 'vlrplus://order/7?back=Profile' } });
  const [shown] = (await phone('notifications')) as { title: string }[];
  assert.equal(shown.title, 'Order shipped');
  await phone('tap');
  await page.getByText('Never share your MPIN with anyone').waitFor();
  await pressPad(steps, '1234');
  await showsPath(steps, '/order/7');
  // It leads back to where it says, and from there home.
  await page.getByRole('button', { name: 'Close' }).click();
  await page.getByText('My Dependents').waitFor();
  await page.getByRole('button', { name: 'Go back' }).click();
  await tabs(steps).waitFor();

  // Here url_link holds the address, not link. The script address must not be opened, the web page
  // and the phone number must; one comparison after the loop covers all three, because the phone
  // lists what was opened in order.
  for (const address of ['javascript:alert(1)', 'https://veloramd.example/news', 'tel:+6325550100']) {
    await push(steps, { data: { title: 'Read this', url_link: address } });
    await phone('tap');
  }
  assert.deepEqual(await phone('opened'), ['https://veloramd.example/news', 'tel:+6325550100']);
});

journey('a session that can no longer be renewed leads back to the sign-in', {}, async (steps) => {
  const { page, sandbox } = steps;
  await openSignedIn(steps);
  await sandbox.rule({ name: '/auth/refresh', answer: { success: false } });
  // The app starts again 20 minutes later by its own clock and needs a renewal, which the rule
  // refuses. The rule has to stand before the reload.
  await page.clock.install({ time: Date.now() + 20 * MINUTE });
  await page.reload();
  await page.getByText('Please login again.').waitFor();
  await page.getByRole('button', { name: 'Ok' }).click();
  await page.getByRole('button', { name: 'Enter your mobile number' }).waitFor();
  assert.equal(await page.evaluate(() => localStorage.getItem('secure.refresh_token')), null);
});

journey('after 90 days a new code starts another session; a phone that is wrong about the date needs none', {}, async (steps) => {
  const { page, sandbox } = steps;
  await openWithSession(steps);
  const later = Date.now() + 91 * 24 * 60 * MINUTE;
  // Only the page's clock moves 91 days on. The backend still has today's date, so the session
  // holds and the MPIN is enough.
  await page.clock.install({ time: later });
  await page.reload();
  await pressPad(steps, '1234');
  await page.getByText(/, Maria$/).waitFor();

  // Now the backend's date moves as well, one day past the 90, and the same session is over.
  await sandbox.clock(later);
  await page.reload();
  await page.getByText('Session Expired').waitFor();
  await page.getByRole('button', { name: 'Proceed, Send via SMS' }).click();
  await page.getByText('We have sent the OTP to your mobile number ending in').waitFor();
});
