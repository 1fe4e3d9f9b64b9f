/*
 * Checks search against the sandbox: where a hit leads, how recent searches are recalled and
 * deleted, what a failure or a late answer does, and whether filters and sorting reach the request
 * and the list. The journeys enter through openSearch or straight by the route, type into the one
 * field and read the results from the names of visible buttons. Some read or change the backend's
 * world on the way, so that the screen is measured against known data.
 */
import assert from 'node:assert/strict';

import { journey, type Journey } from '../journey';
import { hold, openSignedIn, press } from '../steps';

const field = ({ page }: Journey) => page.getByRole('textbox', { name: 'Search here' });
/**
 * Hidden buttons are dropped before the first match is taken, so a page that is covered but still
 * in the document cannot supply it.
 */
const shown = ({ page }: Journey, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).first();

async function openSearch(it: Journey) {
  await openSignedIn(it);
  await it.page.getByRole('button', { name: 'Search for anything' }).click();
  await it.page.getByRole('heading', { name: 'Search for anything' }).waitFor();
}

journey('one field finds a doctor, a clinic, a specialization and a medicine', {}, async (it) => {
  const { page, phone, sandbox } = it;
  await openSearch(it);

  // Three letters and a tap.
  await field(it).pressSequentially('san');
  await shown(it, 'Santos, Camille Psychiatry').waitFor();
  await shown(it, 'San Lorenzo Hospital 55 Doctors').click();
  // The first tap only completes the text in the field; the hit that opens the hospital is a
  // second button, pressed next.
  assert.equal(await field(it).inputValue(), 'San Lorenzo Hospital');
  await shown(it, /^San Lorenzo Hospital/).click();
  await page.getByRole('heading', { name: 'San Lorenzo Hospital' }).waitFor();
  await phone('back');

  // Doctors come by name, with their live state, and open their profile.
  await field(it).fill('cardio');
  // The first letter is left out so that "Available now" and "Not available now" both match.
  const doctors = page.getByRole('button', { name: /vailable now/ });
  await doctors.first().waitFor();
  // The doctor's name is the first line of the button's text.
  const names = (await doctors.allInnerTexts()).map((text) => text.split('\n')[0]);
  // Checks number and order together: five names, equal to their own sorted copy. The copy is
  // needed because sort() works in place and would make the list equal to itself.
  assert.deepEqual([names.length, names], [5, [...names].sort()]);
  const { doctors: staff } = await sandbox.world<{ doctors: Record<string, { id: string; firstName: string; lastName: string; isOnDemand: boolean }> }>();
  // Leads from the name on screen to the backend's id, which the change below needs.
  const { id, isOnDemand } = Object.values(staff).find((one) => one.id.startsWith('cardiology') && `${one.firstName} ${one.lastName}` === names[0])!;
  // Turns the doctor's state round in the backend, and the button has to follow without a new
  // search. If isOnDemand was true, its name must now begin with "Not available now".
  await sandbox.change({ doctors: { [id]: { isOnDemand: !isOnDemand } } });
  await shown(it, new RegExp(`^${isOnDemand ? 'Not available' : 'Available'} now ${names[0]}`)).waitFor();
  await press(it, 'See All');
  await page.getByRole('tab', { name: 'Consultation', selected: true }).waitFor();
  await page.getByRole('radio', { name: 'Specializations' }).click();
  await shown(it, 'Cardiology Specialization').click();
  await page.getByRole('heading', { name: 'Cardiology' }).waitFor();
  await phone('back');

  // The chosen list outlasts the next search.
  await field(it).fill('cetirizine');
  await page.getByText('No specializations found').waitFor();
  await page.getByRole('tab', { name: 'Pharmacy' }).click();
  await shown(it, /^Cetirizine/).click();
  await page.getByRole('button', { name: 'Add to Cart' }).waitFor();
});

journey('what was searched before comes back by a tap, and goes when it is deleted', { expectErrors: /500|failed/i }, async (it) => {
  const { page, sandbox } = it;
  const at = new Date().toISOString();
  // All six carry the same time, so that cannot decide their order.
  const searches = ['heart', 'x', 'fever', 'dengue', 'asthma', 'rash'].map((searchQuery, index) => ({
    _id: String(index), searchQuery, intent: 'all', userId: 'maria', createdAt: at, updatedAt: at,
  }));
  await openSignedIn(it);
  await sandbox.change({ searches: { 9175550101: searches } });
  await it.phone('goTo', 'Search');

  await field(it).fill('he');
  await page.getByRole('heading', { name: 'Recent searches' }).waitFor();
  // The list is read afresh at each call, and the label of each cross names the entry that it
  // deletes.
  const entries = () => page.getByRole('button', { name: /^Forget/ }).evaluateAll((crosses) => crosses.map((cross) => cross.getAttribute('aria-label')));
  // The list runs from the end of the array and stops at four, so "heart" has no place yet.
  assert.deepEqual(await entries(), ['Forget rash', 'Forget asthma', 'Forget dengue', 'Forget fever']);

  // The first deletion is refused, and the entry has to be there still for the second press.
  await sandbox.rule({ name: 'deleteSearchHistory', times: 1, errors: [{ message: 'Not now, please' }] });
  await press(it, 'Forget asthma');
  await page.getByText('Not now, please').waitFor();
  await page.getByRole('alertdialog').getByRole('button').click();
  await press(it, 'Forget asthma');
  // "heart" moves up only when "asthma" has gone. Waiting for it matters because the read that
  // follows does not wait. The one-letter "x" stood nearer in the array and is passed over.
  await page.getByRole('button', { name: 'Forget heart' }).waitFor();
  assert.deepEqual(await entries(), ['Forget rash', 'Forget dengue', 'Forget fever', 'Forget heart']);
  await press(it, 'dengue');
  // Either outcome will do, results or none: both show that the tap has started a search.
  await page.getByRole('tab', { name: 'Top results' }).or(page.getByText("Sorry We can't find what")).waitFor();
  assert.equal(await field(it).inputValue(), 'dengue');
});

journey('a failed search is no empty one, a late answer no newer one, and a filter narrows', { expectErrors: /500|failed/i }, async (it) => {
  const { page, sandbox } = it;
  await openSearch(it);
  // The rule names no number of times and is lifted by clearRules, just before the retry that has
  // to succeed.
  await sandbox.rule({ name: 'getGlobalSearchHistory', status: 500 });
  await field(it).fill('santos');
  await field(it).press('Enter');
  await page.getByRole('button', { name: 'Try again' }).waitFor();
  await sandbox.clearRules();
  await press(it, 'Try again');
  await page.getByText('Camille Santos').waitFor();

  // The answer for "bayview" is held until the hits for "neurology" are on screen, so the older
  // search is answered last. Its results must not replace the newer ones.
  const answerBayview = await hold(it, 'bayview');
  await field(it).fill('bayview');
  await field(it).fill('neurology');
  await shown(it, 'Neurology Specialization').waitFor();
  await answerBayview();
  await shown(it, 'Neurology Specialization').waitFor();

  await press(it, 'Filters');
  await page.getByRole('button', { name: /^Institution/ }).click();
  await page.getByRole('textbox', { name: 'Type to search' }).fill('san');
  await page.getByRole('textbox', { name: 'Type to search' }).press('Enter');
  // The narrowed list has arrived once Bayview is gone; ticking earlier could hit the list that is
  // about to be replaced.
  await page.getByRole('checkbox', { name: 'Bayview Medical Center' }).waitFor({ state: 'detached' });
  await page.getByRole('checkbox', { name: 'San Lorenzo Hospital' }).click();
  await press(it, 'Select (1)');
  await page.getByRole('switch').click();
  // Both limits are edge cases: 12.5 is sent as 12, and the emptied maximum as 20000.
  await page.getByLabel('Min fee').fill('12.5');
  await page.getByLabel('Max fee').fill('');
  await press(it, 'Apply filters');
  await page.getByRole('tab', { name: 'Top results' }).waitFor();
  // Earlier searches used the same request, so only the latest counts. Filters that were not set
  // are still sent, with an empty list, and numbers and switches travel as strings.
  assert.deepEqual((await sandbox.requestsOf('getGlobalSearchHistory')).at(-1)?.variables, {
    params: {
      sortBy: 'priceHighToLow',
      searchString: 'neurology',
      intent: 'all',
      filter: [
        { type: 'specializationIds', value: [] },
        { type: 'affiliationIds', value: [] },
        { type: 'institutionIds', value: ['san-lorenzo'] },
        { type: 'providesMedCert', value: ['true'] },
        { type: 'minCost', value: ['12'] },
        { type: 'maxCost', value: ['20000'] },
      ],
    },
  });
});

journey('doctors come in the order that was chosen, the first of them and all', {}, async (it) => {
  const { page } = it;
  await openSearch(it);
  await field(it).fill('cardio');
  await field(it).press('Enter');
  // Takes the number behind PHP without its comma: "PHP 1,200.00" becomes 1200. A button without a
  // price gives NaN, which no comparison accepts, so a list of several would not count as rising.
  const fees = async () => (await page.getByRole('button', { name: /vailable now/ }).allInnerTexts()).map((text) => Number(/PHP\s*([\d,.]+)/.exec(text)?.[1].replace(',', '')));
  // Equal neighbours are allowed. An empty list counts as rising too, which is why the checks
  // below look at the length as well.
  const isRising = (all: number[]) => all.every((fee, index) => index === 0 || fee >= all[index - 1]);
  await shown(it, /vailable now/).waitFor();
  // If the fees rose already, the sorting below would prove nothing.
  assert(!isRising(await fees()));

  await press(it, 'Filters');
  await page.getByRole('button', { name: /^Sort by/ }).click();
  await page.getByRole('radio', { name: 'Price → Low to high' }).click();
  await press(it, 'Select');
  await press(it, 'Apply filters');
  await shown(it, /vailable now/).waitFor();
  const first = await fees();
  assert.deepEqual([first.length, isRising(first)], [5, true]);
  await press(it, 'See All');
  await page.getByRole('tab', { name: 'Consultation', selected: true }).waitFor();
  const all = await fees();
  // The five from the short list have to open the full one; five that were merely sorted among
  // themselves would fail here.
  assert.deepEqual([all.length > 5, isRising(all), all.slice(0, 5)], [true, true, first]);
});
