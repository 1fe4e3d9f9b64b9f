/*
 * Follows members through health records: finding a prescription or certificate, reaching old
 * entries, getting over failures, and keeping the reader's place when a new record comes in.
 * Sandbox rules and changed data set the scene, and the page's texts, drawn document pages and the
 * addresses the phone was asked to open show the outcome. The last journey also compares positions
 * on the screen, and holds the list's answer so that new data arrives after the return to the
 * list.
 */
import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { hold, openSignedIn, placeOf, scroll } from '../steps';

/**
 * A string matches any part of a button's name, whatever the case. Of several visible matches the
 * last in the document is pressed, and filter() passes over pages that are hidden.
 */
const choose = ({ page }: Journey, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last().click();
const says = ({ page }: Journey, text: string | RegExp) => page.getByText(text).filter({ visible: true }).last().waitFor();
const openPart = ({ page }: Journey, name: string) => page.getByRole('radio', { name }).click();

journey('a mother finds her son’s prescription of last month, and his certificate opens', {}, async (steps) => {
  const { page, phone } = steps;
  await openSignedIn(steps);
  await phone('goTo', 'Dependents');
  await choose(steps, /Lucas/);
  await page.getByRole('tab', { name: 'Prescriptions' }).click();
  await choose(steps, /Ear pain after swimming/);
  await says(steps, 'Sig: Three drops in the left ear, twice a day for 7 days');
  await choose(steps, 'Download prescription');
  // The opened addresses are kept in the page itself, so they are polled there until one ends in
  // this record's path.
  await page.waitForFunction(() => window.phone.opened.some((address) => address.endsWith('/records/record-lucas-ear-prescription')));

  await choose(steps, 'Go back');
  await page.getByRole('tab', { name: 'Encounters' }).click();
  await choose(steps, /Ear pain after swimming/);
  await says(steps, 'Otitis externa');
  await openPart(steps, 'Certificate');
  // Only his own birthday opens it.
  await page.getByRole('img', { name: 'Page 1 of 1' }).waitFor();
  await choose(steps, 'Download Certificate');
  await says(steps, 'Please use the patient\'s birthday as password (MMDDYYYY)');
  await choose(steps, 'Cancel');
});

journey('records reach back to the first, and each part of one stands for itself', { expectErrors: /Failed to load resource/ }, async (steps) => {
  const { page, phone, sandbox } = steps;
  await openSignedIn(steps);
  // All of an answer but the records: that is no empty list.
  await sandbox.rule({ name: 'getUserMedicalRecordsList', answer: { data: null }, errors: [{ message: 'The records are away.' }] });
  await phone('goTo', 'Encounters');
  await says(steps, 'The records are away.');
  await sandbox.clearRules();
  await choose(steps, 'Try again');
  await says(steps, 'Cough and fever for three days');
  await scroll(steps, 2000);
  await says(steps, 'Wrist hurts while typing');
  await scroll(steps, -2000);

  // With times: 1 the rule covers a single request. The certificate fails once, and "Try again"
  // succeeds without the rules being cleared.
  await sandbox.rule({ name: 'getUserMedicalRecordPDF', times: 1, status: 500 });
  await choose(steps, /Cough and fever/);
  await says(steps, 'Acute bronchitis');
  await openPart(steps, 'Certificate');
  await choose(steps, 'Try again');
  await page.getByRole('img', { name: 'Page 1 of 1' }).waitFor();
  // Nobody has asked for this one yet.
  await openPart(steps, 'Lab Request');
  await choose(steps, 'Download lab request');
  await choose(steps, 'Download');
  await page.waitForFunction(() => window.phone.opened.some((address) => address.endsWith('/records/record-maria-cough-diagnostics')));

  await openPart(steps, 'Attachments');
  assert.equal(await page.getByText('Not sent.jpg').count(), 0);
  await choose(steps, /^Blood count.pdf/);
  await page.getByRole('img', { name: 'Page 1 of 1' }).last().waitFor();
});

journey('a new record is in sight at the top of a long list, and moves nothing for who reads further down', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  const { medicalRecords } = await sandbox.world<{ medicalRecords: Record<string, { children: { name: string }[] }[]> }>();
  const [one] = medicalRecords['client-maria'];
  const complaint = one.children.find(({ name }) => name === 'chief_complaint');
  // Copies a real record but gives it an _id of its own and a chief complaint as its only child,
  // so that the text in about names the row.
  const visit = (about: string) => ({ ...one, _id: about, children: [{ ...complaint, _id: `complaint ${about}`, values: about }] });
  // Index 0 gives "Visit 40" and index 39 gives "Visit 1", so the list runs from the newest down.
  const visits = Array.from({ length: 40 }, (_, index) => visit(`Visit ${40 - index}`));
  // Names match in part: "Visit 4" would also find "Visit 40". The journey therefore asks for
  // two-digit visits alone.
  const row = (about: string) => page.getByRole('button', { name: about }).filter({ visible: true });
  // Opens a row, adds a newer visit while the list is out of sight, and returns. The list's answer
  // is held until after the return, so the old rows are shown first and the new one comes in under
  // the reader's eyes. visits keeps what was added, so the second call builds on the first.
  async function lookAndReturn(about: string, news: string) {
    await row(about).click();
    await page.getByRole('heading', { name: 'Health Records' }).waitFor({ state: 'hidden' });
    visits.unshift(visit(news));
    await sandbox.change({ medicalRecords: { 'client-maria': visits } });
    const answer = await hold(steps, 'GetUserMedicalRecordsList');
    await phone('back');
    await answer();
  }

  await sandbox.change({ medicalRecords: { 'client-maria': visits } });
  await openSignedIn(steps);
  await phone('goTo', 'Encounters');
  const top = await placeOf(row('Visit 40'));
  await lookAndReturn('Visit 40', 'Visit 41');
  // At the top the new row takes the very place "Visit 40" had, and pushes that one down.
  assert.deepEqual(await placeOf(row('Visit 41')), top);

  await scroll(steps, 1000);
  const place = await placeOf(row('Visit 22'));
  await lookAndReturn('Visit 22', 'Visit 42');
  // Further down, "Visit 22" must not shift although a row was added above it. The new one is met
  // only after scrolling up.
  assert.deepEqual(await placeOf(row('Visit 22')), place);
  await scroll(steps, -2000);
  await row('Visit 42').waitFor();
});
