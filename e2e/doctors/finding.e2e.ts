/*
 * Follows the search for a doctor through specializations, institutions and the sheet of those
 * available now. The first journey goes down to a profile and returns step by step, checking that
 * each page comes back as it was left. The second changes doctors in the sandbox while the sheet
 * is open and then lets its request fail. Both locate things by role and name, and wait for
 * something visible before they count what is absent.
 */
import assert from 'node:assert/strict';

import { journey } from '../journey';
import { openSignedIn } from '../steps';

journey('from the top specializations to a doctor of an institution, and back', {}, async (it) => {
  const { page, phone } = it;
  // `exact` applies to plain strings, keeping 'Dermatology' from matching 'Dermatology
  // Specialization'. Playwright ignores it for regular expressions.
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await openSignedIn(it);
  await phone('goTo', 'DoctorsKit');
  await button('Psychiatry').waitFor();
  // Neurology tells the short list from the full one: it is missing here and appears after "See
  // all specialist".
  assert.equal(await button('Neurology').count(), 0);

  await button('See all specialist').click();
  await button('Neurology').waitFor();
  await button('Dermatology').click();

  await page.getByAltText('Featured').waitFor();
  assert.deepEqual(await page.getByRole('tab').allInnerTexts(), ['Featured', 'Institutions', 'Specialist']);
  await page.getByRole('tab', { name: 'Specialist' }).click();
  await page.getByText('Sofia Abdul').waitFor();
  await page.getByRole('tab', { name: 'Institutions' }).click();
  // The section comes to stand right below the closed header.
  const top = async () => Math.round((await page.getByRole('heading', { name: 'Institutions' }).boundingBox())!.y);
  // Scrolling takes time, so the rounded position is read every 50 ms until it is exactly 120. The
  // loop has no limit of its own and ends with the journey if the section stops elsewhere.
  while ((await top()) !== 120) await page.waitForTimeout(50);
  await button('See All').click();
  await page.getByRole('dialog', { name: 'Institutions' }).getByRole('button', { name: 'San Lorenzo Hospital' }).click();

  // Its picture is forest green.
  await page.getByRole('heading', { name: 'San Lorenzo Hospital' }).waitFor();
  // The colour may sit on any element as part of a gradient, so the computed background images of
  // the whole page are gathered and searched.
  const tints = await page.evaluate(() => [...document.querySelectorAll('*')].map((element) => getComputedStyle(element).backgroundImage));
  assert.ok(tints.some((tint) => tint.includes('rgba(34, 139, 34, 0.2)')), 'the page has its colour');
  await button(/Emilio Chua/).click();
  await page.getByRole('button', { name: 'Book a consultation' }).waitFor();

  await phone('back');
  await page.getByRole('heading', { name: 'San Lorenzo Hospital' }).waitFor();
  await phone('back');
  await page.getByRole('tab', { name: 'Institutions', selected: true }).waitFor();
  // Going back must restore the chosen tab and also the scroll position, so the same 120 is
  // awaited again.
  while ((await top()) !== 120) await page.waitForTimeout(50);
  await phone('back');
  await button('Neurology').waitFor();
});

journey('the sheet of an on-demand specialization shows who is available now, and closes before a profile opens', { expectErrors: /500|failed/i }, async (it) => {
  const { page, phone, sandbox } = it;
  const ofSheet = 'Dermatology Specialization';
  await openSignedIn(it);
  await phone('goTo', 'DoctorsKit');
  await page.getByRole('button', { name: ofSheet }).click();
  const sheet = page.getByRole('dialog', { name: 'Dermatology' });
  await sheet.getByText('4 Available doctors').waitFor();
  // Without its first letter the pattern matches "Available now" as well as "Not available now",
  // so a doctor who stays listed as unavailable would be counted too.
  const rows = sheet.getByRole('button', { name: /vailable now/ });
  const marco = sheet.getByRole('button', { name: /Marco Tan/ });
  await marco.waitFor();

  // Events of the list tell of everybody, available or not.
  const { doctors } = await sandbox.world<{ doctors: Record<string, { id: string; firstName: string; lastName: string }> }>();
  // The id is needed to change him in the sandbox. Both its beginning and the full name are
  // compared, as the name alone might belong to a doctor of another specialization.
  const { id } = Object.values(doctors).find((one) => one.id.startsWith('dermatology') && `${one.firstName} ${one.lastName}` === 'Marco Tan')!;
  // An event without any content comes first; the sheet has to get over it and still follow the
  // change after it.
  await sandbox.publish('doctorsList', null);
  await sandbox.change({ doctors: { [id]: { isOnDemand: false } } });
  await sheet.getByText('3 Available doctors').waitFor();
  await marco.waitFor({ state: 'detached' });
  // Four less the one who left makes three, in the heading and in the rows alike.
  assert.equal(await rows.count(), 3);
  await sandbox.change({ doctors: { [id]: { isOnDemand: true } } });
  // The click waits until his row has returned after the change above.
  await marco.click();
  await page.getByRole('button', { name: 'Book a consultation' }).waitFor();
  assert.equal(await page.getByRole('dialog').count(), 0);

  // Each opening asks anew, and a failure isn't taken for nobody.
  await phone('back');
  await sandbox.rule({ name: 'getDoctors', status: 500 });
  await page.getByRole('button', { name: ofSheet }).click();
  const again = sheet.getByRole('button', { name: 'Try again' });
  await again.waitFor();
  // The rule has to go before the button is pressed, or the second request would fail like the
  // first.
  await sandbox.clearRules();
  await again.click();
  await sheet.getByText('4 Available doctors').waitFor();
  await sheet.getByRole('button', { name: 'Close' }).click();
  await sandbox.publish('onDemandSpecializations', { docs: [], totalDocs: 0 });
  // `first` is looked up anew each time, so this is met once no such button is left at all.
  await page.getByRole('button', { name: /Specialization$/ }).first().waitFor({ state: 'detached' });
});
