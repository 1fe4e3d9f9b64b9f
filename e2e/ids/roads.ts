/*
 * Two walks through the saved IDs: one adds a card, the other changes a card and deletes it. The
 * steps that save carry a correction as well, which enters another number and reads from the
 * sandbox what was stored. Nearly every action goes through choose, which closes an alert before
 * it taps. The second walk depends on its order, because deleting looks for the title that the
 * change has given.
 */
import type { Phone } from '../phone';
import type { Road } from '../road';
import { closeAlert, openSignedIn } from '../steps';

const choose = (name: string | RegExp) => async (phone: Phone) => {
  await closeAlert(phone);
  await phone.page.getByRole('button', { name }).filter({ visible: true }).last().click();
};

const tryAgain = async ({ page }: Phone) => {
  // Visibility is asked without waiting, so a page that has no such button is left as it is.
  const again = page.getByRole('button', { name: 'Try again' }).filter({ visible: true }).last();
  if (await again.isVisible()) await again.click();
};

/**
 * Stops short of saving. The form stays filled, so a repeat needs to press "Add ID" and nothing
 * else.
 */
async function fillCard(phone: Phone) {
  const { page } = phone;
  await choose(/ID Type/)(phone);
  await page.getByRole('radio', { name: 'Health ID' }).last().click();
  await page.getByLabel('ID Title').fill('Health card');
  await page.getByLabel('ID Number').fill('H-1');
  await choose('Upload front picture of ID')(phone);
  await choose('Take a photo')(phone);
  await choose('Take photo')(phone);
}

/** Another number, once the answer about the first got lost. */
const corrected = (type: string, card: RegExp, button: string) => ({
  async go(phone: Phone) {
    await closeAlert(phone);
    const number = phone.page.getByLabel('ID Number').filter({ visible: true });
    // The number field tells how far the first attempt came: while it is visible the form is still
    // open, otherwise the card has to be opened from the list.
    const isOpen = await number.isVisible();
    // Where only the list failed, the card is saved, and changed from there.
    if (!isOpen) {
      await tryAgain(phone);
      for (const name of [card, 'Edit', 'Okay, got it']) await choose(name)(phone);
    }
    await number.fill('C-2');
    // An open form keeps its own button, such as "Add ID"; a card opened from the list is being
    // edited and has "Saved Changes".
    await choose(isOpen ? button : 'Saved Changes')(phone);
    // The form closes once the number is accepted, so the store is not read while the save is
    // under way.
    await number.waitFor({ state: 'hidden' });
  },
  // Gives the number of Maria's first card of this type, or undefined if she has none. After the
  // correction it has to be C-2.
  async stored({ sandbox }: Phone) {
    const { savedIds } = await sandbox.world<{ savedIds: Record<string, { name: string; number: string }[]> }>();
    return savedIds['user-maria'].find(({ name }) => name === type)?.number;
  },
  is: 'C-2',
});

/** A failure closes the card: whoever still sees it in the list opens it again. */
async function deleteAgain(phone: Phone) {
  for (const name of [/Changed/, 'Delete ID', 'Delete Card']) await choose(name)(phone);
}

/**
 * Both walks start here. The title of a card, and not the heading of the page, shows that the list
 * has come.
 */
const openList = { go: ({ phone }: Phone) => phone('goTo', 'IdCards'), again: tryAgain, arrives: 'My PWD ID' };

export const roads: Road[] = [
  {
    name: 'add an ID',
    before: openSignedIn,
    steps: [
      openList,
      { go: choose('Add ID'), arrives: 'Maria Lopez Santos' },
      { go: (phone) => fillCard(phone).then(() => choose('Add ID')(phone)), again: choose('Add ID'), arrives: 'Health card', correction: corrected('health_id', /Health card/, 'Add ID') },
    ],
  },
  {
    name: 'change and delete an ID',
    before: openSignedIn,
    steps: [
      openList,
      { go: choose(/My PWD ID/), arrives: 'ID Information' },
      { go: choose('Edit'), arrives: 'Edit ID?' },
      { go: choose('Okay, got it'), arrives: 'Saved Changes' },
      {
        // Only the first attempt fills in the title; a repeat finds it in the field and just
        // saves.
        go: async (phone) => {
          await phone.page.getByLabel('ID Title').fill('Changed');
          await choose('Saved Changes')(phone);
        },
        again: choose('Saved Changes'),
        arrives: 'Changed',
        correction: corrected('pwd_id', /Changed/, 'Saved Changes'),
      },
      { go: choose(/Changed/), again: tryAgain, arrives: 'ID Information' },
      { go: choose('Delete ID'), arrives: 'Are you sure you want to delete ID?' },
      { go: choose('Delete Card'), again: deleteAgain, arrives: 'ID Deleted' },
    ],
  },
];
