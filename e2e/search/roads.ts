/*
 * Describes the road of a search, from Home to a medicine's page, as steps with an action and the
 * text that proves arrival. Its tap helper first clears what a failure left behind, a dialog or a
 * retry button, so that the same step can be taken again.
 */
import type { Phone } from '../phone';
import type { Road } from '../road';
import { openSignedIn } from '../steps';

const field = ({ page }: Phone) => page.getByRole('textbox', { name: 'Search here' });

async function tap({ page }: Phone, name: string | RegExp) {
  const answer = page.getByRole('alertdialog').getByRole('button');
  if (await answer.count()) {
    // The label is read before the click, which may close the dialog. A "Try again" there stands
    // for the whole step, so the named button is not pressed as well.
    const repeats = (await answer.last().innerText()) === 'Try again';
    await answer.last().click({ timeout: 3000 });
    if (repeats) return;
  }
  const again = page.getByRole('button', { name: 'Try again' }).filter({ visible: true });
  // count() looks once without waiting, so an undisturbed tap loses no time here.
  if (await again.count()) await again.first().click({ timeout: 3000 });
  await page.getByRole('button', { name }).filter({ visible: true }).first().click({ timeout: 3000 });
}

export const roads: Road[] = [
  {
    name: 'searching',
    before: (phone) => openSignedIn(phone),
    steps: [
      { go: (phone) => tap(phone, 'Search for anything'), arrives: 'Search for anything' },
      {
        async go(phone) {
          await field(phone).fill('cetirizine');
          await field(phone).press('Enter');
        },
        again: (phone) => tap(phone, 'Try again'),
        arrives: 'Items',
      },
      { go: (phone) => tap(phone, /^Cetirizine/), arrives: 'Manufacturer:' },
    ],
  },
];
