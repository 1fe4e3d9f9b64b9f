/*
 * Tests the live list of doctors: how it is fetched, how it follows who comes and goes, and how
 * few rows it draws of a very long one. `openDermatology` is the common start; sandbox settings
 * and `listen` have to come before it, so that they cover the first load. Later checks compare
 * positions of a row to show that neither an update nor a visit to a profile moves the list.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { journey, type Journey } from '../journey';
import { drawn, hold, openSignedIn, placeOf, scroll } from '../steps';

/**
 * The parts of a GraphQL socket message that are read here; the rest is left untyped.
 */
type Frame = { type: string; id?: string; payload?: { query?: string; variables?: { doctorId?: string } } };

/** What the app says over its sockets: how many there are, and whom it follows now. */
function listen(page: Page) {
  const sockets = new Set<string>();
  const followed = new Map<string, string>();
  page.on('websocket', (socket) =>
    socket.on('framesent', ({ payload }) => {
      sockets.add(socket.url());
      const { type, id = '', payload: sent } = JSON.parse(String(payload)) as Frame;
      // Kept by subscription id, because a 'complete' message names that id and not the doctor.
      if (type === 'subscribe' && sent?.variables?.doctorId) followed.set(id, sent.variables.doctorId);
      if (type === 'complete') followed.delete(id);
    }),
  );
  // `followed` is a function so that it tells the state at the time of the call. The set also
  // merges two subscriptions to the same doctor.
  return { sockets, followed: () => new Set(followed.values()) };
}

async function openDermatology(it: Journey) {
  await openSignedIn(it);
  await it.phone('goTo', 'Specializations');
  await it.page.getByRole('button', { name: 'Dermatology' }).click();
  await rows(it.page).first().waitFor();
}

const rows = (page: Page) => page.getByRole('button', { name: /vailable now/ });

/**
 * The name is the first line of a row's text.
 */
const names = async (page: Page) => (await rows(page).allInnerTexts()).map((text) => text.split('\n')[0]);

journey('twelve doctors come in two requests, by first name', {}, async (it) => {
  const { page, sandbox } = it;
  await openDermatology(it);
  const asked = (await sandbox.requestsOf('getDoctors')).map(({ variables }) => variables).filter((sent) => sent?.specializationId);
  // The first request asks for 5, the second for 12, which covers the whole list. Requests without
  // a specialization were filtered out above.
  assert.deepEqual(asked, [5, 12].map((limit) => ({ specializationId: 'dermatology', limit })));
  await scroll(it, 700);
  await page.getByText('Sofia Abdul').waitFor();
  const shown = await names(page);
  // `sort` works in place, hence the copy; sorting the array itself would compare it with itself.
  assert.deepEqual(shown, [...shown].sort((one, other) => one.localeCompare(other)));
});

journey('a doctor who comes online turns green at once, and no older answer undoes it', {}, async (it) => {
  const { page, phone, sandbox } = it;
  await openDermatology(it);
  await scroll(it, 500);
  const row = page.getByRole('button', { name: /Emilio Chua/ });
  await row.getByLabel('Not available now').waitFor();
  const place = await placeOf(row);

  const { doctors } = await sandbox.world<{ doctors: Record<string, { id: string; firstName: string; lastName: string }> }>();
  const { id } = Object.values(doctors).find(({ id: one, firstName, lastName }) => one.startsWith('dermatology') && `${firstName} ${lastName}` === 'Emilio Chua')!;
  await sandbox.publish('doctorStatus', { doctorId: id, isOnDemand: true });
  // `exact` is essential: labels otherwise match parts regardless of case, and "Not available now"
  // would pass.
  await row.getByLabel('Available now', { exact: true }).waitFor();
  assert.deepEqual(await placeOf(row), place);

  // His profile, read anew, still has him offline.
  const answerProfile = await hold(it, `"id":"${id}"`);
  await row.click();
  await answerProfile();
  await page.getByRole('button', { name: 'Go back' }).click();
  await row.getByLabel('Available now', { exact: true }).waitFor();
  assert.deepEqual(await placeOf(row), place);

  // A lost connection may have swallowed that he left: now the profile counts.
  await phone('online', false);
  await phone('online', true);
  await row.getByLabel('Not available now').waitFor();
});

journey('of a thousand doctors only those in sight are drawn and followed, over one socket', {}, async (it) => {
  const { page, sandbox } = it;
  const { sockets, followed } = listen(page);
  await sandbox.change({ specializations: { dermatology: { doctors: 1000 } }, doctorsComeAndGo: 50 });
  await openDermatology(it);
  await scroll(it, 2000, 40);
  await placeOf(rows(page).first());
  assert.ok((await rows(page).count()) < 40, `${await rows(page).count()} rows are drawn`);
  // Scrolling passes many rows, so the number stays small only if doctors who leave the view are
  // unsubscribed again.
  assert.ok(followed().size < 40, `${followed().size} doctors are followed`);
  assert.equal(sockets.size, 1);
  // Names are in order, so a first drawn row beyond 'D' shows that the list really was scrolled
  // far down.
  assert.ok((await names(page))[0] > 'D');
});

journey('from the depth of a thousand doctors to one of them, and back to the same row', {}, async (it) => {
  const { page, phone, sandbox } = it;
  await sandbox.change({ specializations: { dermatology: { doctors: 1000 } } });
  await openDermatology(it);
  await scroll(it, 500, 20);
  await placeOf(rows(page).first());
  // Finds the row whose top lies between 340 and 460 pixels, well inside the view, so that the
  // click doesn't have to scroll the list.
  const inSight = await rows(page).evaluateAll((all) => all.findIndex((one) => Math.abs(one.getBoundingClientRect().top - 400) < 60));
  const picture = await rows(page).nth(inSight).locator('img').getAttribute('src');
  // The index is of no use later, as the drawn rows change. The picture identifies the row
  // instead.
  const row = rows(page).filter({ has: page.locator(`[src="${picture}"]`) });
  const place = await row.boundingBox();
  await row.click();
  await page.getByRole('button', { name: 'Book a consultation' }).waitFor();
  await drawn(it);

  // Nobody sees the list now: it may hold a few rows, but never all of them.
  const left = await page.locator('[aria-label$="vailable now"]').count();
  assert.ok(left < 40, `${left} rows are drawn`);
  await phone('back');
  await row.waitFor();
  // Compared as soon as the row is back and once more after it, so a list that first returns to
  // the right place and then jumps fails too.
  assert.deepEqual(await row.boundingBox(), place);
  assert.deepEqual(await placeOf(row), place);
});
