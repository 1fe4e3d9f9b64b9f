/*
 * Checks what the page of a specialization, and the list before it, show when data is empty, late
 * or refused. Each journey opens its page through openPage, which signs in, sets the rules and
 * only then goes there, and afterwards reads the screen. Where the moment of an answer matters,
 * hold is called before the page opens, and the function it gives back lets the answer through.
 */
import assert from 'node:assert/strict';

import type { Rule } from '../../sandbox/traffic';
import { journey, type Journey } from '../journey';
import { drawn, hold, openSignedIn, placeOf, scroll } from '../steps';

const DERMATOLOGY = { _id: 'dermatology', name: 'dermatology', alias: 'Dermatology', descriptions: 'Skin, hair and nails.', pictureUrl: null };

/** The rules count from here on: the dashboard asks for some of the same. */
async function openPage(it: Journey, rules: Rule[], name: string, params?: object) {
  await openSignedIn(it);
  await it.sandbox.rule(rules);
  await it.phone('goTo', name, params);
}

journey('with nobody to show, a page drops its sections and says so', {}, async (it) => {
  const { page, sandbox } = it;
  const rules = [
    { name: 'getDoctors', answer: { docs: [], totalDocs: 0 } },
    { name: 'getFeaturedDoctor', answer: { doctorId: null } },
    { name: 'getInstitutions', answer: { docs: [], totalDocs: 0 } },
  ];
  await openPage(it, rules, 'Specialization', { item: DERMATOLOGY });
  await page.getByText('No Available Doctor at the moment').waitFor();
  assert.deepEqual(await page.getByRole('tab').allInnerTexts(), ['Specialist']);
  assert.equal(await page.getByText('Institutions').count(), 0);
  // The id leaves out requests for doctors that were not made for this page. Exactly one means
  // that an empty answer is taken as an answer and not asked for again.
  const asked = (await sandbox.requestsOf('getDoctors')).filter(({ variables }) => variables?.specializationId === DERMATOLOGY._id);
  assert.equal(asked.length, 1);
});

journey('what is read stays in its place when the featured doctor turns out to be missing', {}, async (it) => {
  const { page } = it;
  // Held before the page opens, or the answer could be there before anybody has scrolled.
  const answerFeatured = await hold(it, 'getFeaturedDoctor');
  await openPage(it, [{ name: 'getFeaturedDoctor', answer: { doctorId: null } }], 'Specialization', { item: DERMATOLOGY });
  const heading = page.getByRole('heading', { name: 'Specialist' });
  // Before its rows have come, the page is too short to scroll this far.
  await page.getByRole('button', { name: /Andres Ocampo/ }).waitFor({ state: 'attached' });
  await scroll(it, 600);
  // Measured while the featured doctor is still awaited. Once that section is gone the heading may
  // differ by less than 2: from 300 to 301.5 passes, from 300 to 298 fails.
  const top = (await placeOf(heading)).y;
  await answerFeatured();
  await page.getByRole('tab', { name: 'Featured' }).waitFor({ state: 'detached' });
  const { y } = await placeOf(heading);
  assert.ok(Math.abs(y - top) < 2, `${top} became ${y}`);
});

journey('a tab of a page too short to bring its section up stays chosen', {}, async (it) => {
  const { page } = it;
  await openPage(it, [], 'Specialization', { item: { ...DERMATOLOGY, _id: 'oncology', alias: 'Oncology' } });
  await page.getByRole('button', { name: /Rafael Villanueva/ }).waitFor();
  // Matches a tab only while it is selected, so waiting for it is the check itself.
  const tab = (name: string) => page.getByRole('tab', { name, selected: true });
  // Listening begins before the click, since a scroll that ended earlier would be missed. Capture
  // is needed because scrollend does not bubble from an element that scrolls.
  const scrolled = page.evaluate(() => new Promise((resolve) => addEventListener('scrollend', resolve, { capture: true, once: true })));
  await page.getByRole('tab', { name: 'Specialist' }).click();
  await scrolled;
  await drawn(it);
  await tab('Specialist').waitFor();
});

journey('a slow list shows where its rows will be; a failed one can be asked for again', { expectErrors: /500|failed/i }, async (it) => {
  const { page, sandbox } = it;
  // This piece of the request names the specialization and the limit, which is narrower than the
  // name getDoctors.
  const answerList = await hold(it, '"specializationId":"dermatology","limit"');
  await openPage(it, [{ name: 'getDoctors', status: 500 }], 'Specialization', { item: DERMATOLOGY });
  await page.getByRole('progressbar').last().waitFor();
  await answerList();
  await page.getByText('Network Error try again later').waitFor();
  // A failure must not read as an empty list.
  assert.equal(await page.getByText('No Available Doctor').count(), 0);
  // The rule has to go first, or the second request would fail like the first.
  await sandbox.clearRules();
  await page.getByRole('button', { name: 'Try again', exact: true }).click();
  await page.getByRole('button', { name: /Andres Ocampo/ }).waitFor();
});

journey('without specializations there is a way on; a picture that never comes leaves its sign', { expectErrors: /500|404|failed/i }, async (it) => {
  const { page, sandbox } = it;
  await sandbox.change({ specializations: { pediatrics: { pictureUrl: '/pictures/none' } } });
  // The dashboard may still be asking for them, too.
  await openPage(it, [{ name: 'getSpecializations', status: 500 }], 'Specializations');
  const again = page.getByRole('button', { name: 'Try again', exact: true });
  await again.waitFor();
  await sandbox.clearRules();
  await again.click();
  // The svg in a button stands in for its picture: it goes for Cardiology, and stays for
  // Pediatrics, whose picture leads nowhere.
  const sign = (name: string) => page.getByRole('button', { name }).locator('svg');
  await sign('Cardiology').waitFor({ state: 'detached' });
  await sign('Pediatrics').waitFor();
});
