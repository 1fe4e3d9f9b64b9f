/*
 * Checks what the app shows first after a start, and which condition wins when several hold: a
 * newer store version, maintenance, an ended beta, a missing connection, or none of these. The
 * conditions are set on the sandbox backend or the phone, often before the app opens, and changed
 * while it runs, so a journey is largely a chain of waits for one screen after another. Journeys
 * about slow or silent answers install the page's clock before opening, to pass the app's waiting
 * time quickly.
 */
import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { openWithSession } from '../steps';

const walkthrough = ({ page }: Journey) => page.getByRole('button', { name: 'Get Started' });
const update = ({ page }: Journey) => page.getByText('Update your VeloraMD SuperApp to the latest version');
const pad = ({ page }: Journey) => page.getByText('Never share your MPIN with anyone');

journey('a first start shows the walkthrough, a phone with a session the MPIN pad', {}, async (steps) => {
  await steps.open();
  await walkthrough(steps).waitFor();
  await openWithSession(steps);
  await pad(steps).waitFor();
});

journey('a newer version in the store comes first, even in maintenance', {}, async (steps) => {
  const { page, open, phone, sandbox } = steps;
  await sandbox.change({ storeVersion: '2.0.0', appStatus: { maintenance: true } });
  // The store answers half a second late, so the maintenance is known first and the update still
  // has to win.
  await sandbox.rule({ name: '/store/android', delayMs: 500 });
  await open();
  await update(steps).waitFor();
  // Neither an end nor a new beginning of the maintenance may replace the update, and the link
  // that follows may not either.
  await sandbox.change({ appStatus: { maintenance: false } });
  await sandbox.change({ appStatus: { maintenance: true } });
  await phone('openLink', 'vlrplus://order/7');
  await page.getByRole('button', { name: 'Update now!' }).click();
  // The phone returns a list, which String joins with commas; the pattern's end therefore tests
  // the address opened last.
  assert.match(String(await phone('opened')), /\/store\/android$/);
  await update(steps).waitFor();
});

journey('a store that answers late still leads to the update', {}, async (steps) => {
  const { page, open, sandbox } = steps;
  await page.clock.install();
  await sandbox.change({ storeVersion: '2.0.0' });
  // Replaced once the store is asked; calling it then lets that request go on. Called earlier, it
  // would do nothing and the request would stay held.
  let answer = () => {};
  await page.route('**/store/android', (route) => void (answer = () => void route.continue()));
  await open();
  await page.getByLabel('Loading').waitFor();
  // After 5 s by the page's clock the app stops waiting for the store and goes on to the
  // walkthrough, which the late answer then replaces.
  await page.clock.runFor(5000);
  await walkthrough(steps).waitFor();
  answer();
  await update(steps).waitFor();
});

journey('maintenance takes every screen away and leads on when it ends', {}, async (steps) => {
  const { page, open, phone, sandbox } = steps;
  await sandbox.change({ appStatus: { maintenance: true } });
  await open();
  const notice = page.getByRole('heading', { name: "We're currently under maintenance" });
  await notice.waitFor();
  await sandbox.change({ appStatus: { maintenance: false } });
  // Goes on into the sign-in, so that the next maintenance has a deeper screen to take away. When
  // it ends, the app begins at the walkthrough again, not where it was.
  await walkthrough(steps).click();
  await page.getByRole('button', { name: 'Enter your mobile number' }).click();
  await sandbox.change({ appStatus: { maintenance: true } });
  await notice.waitFor();
  assert.equal(await phone('back'), false);
  await notice.waitFor();
  await sandbox.change({ appStatus: { maintenance: false } });
  await walkthrough(steps).waitFor();
});

journey('a connection that fell silent without closing is replaced', {}, async (steps) => {
  const { page, open, sandbox } = steps;
  let connections = 0;
  await page.routeWebSocket(/\/graphql$/, (socket) => {
    // Counted once per socket and kept for its handler: later connections get all their messages.
    const first = ++connections === 1;
    // What the page sends still passes to the server by itself. Handling the server's messages
    // stops their forwarding, so each one has to be sent on by hand.
    const server = socket.connectToServer();
    // The first connection stays open, but nobody answers there any more.
    server.onMessage((message) => (first && /pong/.test(String(message)) ? undefined : socket.send(message)));
  });
  await page.clock.install();
  await open();
  await walkthrough(steps).waitFor();
  // Its time counts from the backend's greeting on.
  while ((await sandbox.requestsOf('appStatus')).length === 0) await page.clock.runFor(20);
  // The first connection still stands after 22 s; by 22 + 6 = 28 s it must have been given up.
  // That the news of the maintenance arrives shows that the second one works, and the count that
  // there is no third.
  await page.clock.runFor(22_000);
  assert.equal(connections, 1);
  await page.clock.runFor(6000);
  await sandbox.change({ appStatus: { maintenance: true } });
  await page.getByRole('heading', { name: "We're currently under maintenance" }).waitFor();
  assert.equal(connections, 2);
});

journey('a silent backend keeps nobody waiting', { expectErrors: /Failed to load resource|ERR_/ }, async (steps) => {
  const { page, open, sandbox } = steps;
  await page.clock.install();
  // Both answers take a minute, while the page's clock is moved by only 5 s: the walkthrough has
  // to come without them.
  await sandbox.rule([
    { name: '/app/status', delayMs: 60_000 },
    { name: '/store/android', delayMs: 60_000 },
  ]);
  await open();
  await page.getByLabel('Loading').waitFor();
  await page.clock.runFor(5000);
  await walkthrough(steps).waitFor();
});

journey('without a connection the app opens and says so', { expectErrors: /ERR_|WebSocket/ }, async (steps) => {
  const { page, phone, sandbox } = steps;
  await openWithSession(steps);
  await phone('online', false);
  const notice = page.getByText('No Internet Connection Detected');
  await notice.waitFor();
  await page.getByRole('button', { name: 'Try Again' }).click();
  // The notice goes while the app tries and returns because the phone is still offline. Waiting
  // for both in turn shows that the press really led to a new attempt.
  await notice.waitFor({ state: 'detached' });
  await notice.waitFor();
  await phone('online', true);
  await notice.waitFor({ state: 'detached' });
  await pad(steps).waitFor();

  await sandbox.change({ storeVersion: '2.0.0' });
  await phone('online', false);
  await page.getByRole('button', { name: 'Try Again' }).click();
  await update(steps).waitFor();
});

journey('a beta build ends when the live service has opened', { settings: { APP_ENV: 'beta' } }, async (steps) => {
  const { page, sandbox } = steps;
  // The backend's status decides whether a beta build may run: open-beta lets it, production ends
  // it.
  await sandbox.change({ appStatus: { appStatus: 'open-beta' } });
  await openWithSession(steps);
  await sandbox.change({ appStatus: { appStatus: 'production' } });
  const end = page.getByText('We are now Live!');
  await end.waitFor();

  // Not even a session that is over leads past it.
  const later = Date.now() + 91 * 24 * 60 * 60_000;
  await sandbox.clock(later);
  await page.clock.install({ time: later });
  await page.reload();
  await end.waitFor();
  // Time for the wrong message to appear before none is counted.
  await page.waitForTimeout(1500);
  assert.equal(await page.getByText('Session Expired').count(), 0);
  // With the beta open again the expiry shows. So the session really was over before, and the
  // count of zero meant something.
  await sandbox.change({ appStatus: { appStatus: 'open-beta' } });
  await page.getByText('Session Expired').waitFor();
});
