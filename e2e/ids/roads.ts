import type { Phone } from '../phone';
import type { Road } from '../road';
import { openSignedIn } from '../steps';

const choose = (name: string | RegExp) => (phone: Phone) => phone.page.getByRole('button', { name }).filter({ visible: true }).last().click();

const tryAgain = async ({ page }: Phone) => {
  const again = page.getByRole('button', { name: 'Try again' }).filter({ visible: true }).last();
  if (await again.isVisible()) await again.click();
};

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

async function savedId({ sandbox }: Phone, type: string) {
  const { savedIds } = await sandbox.world<{ savedIds: Record<string, { name: string; description: string; number: string }[]> }>();
  return savedIds['user-maria'].find(({ name }) => name === type);
}

async function change(phone: Phone, title: string) {
  await phone.page.getByLabel('ID Title').fill(title);
  await choose('Saved Changes')(phone);
}

/** A failure closes the card: whoever still sees it in the list opens it again. */
async function deleteAgain(phone: Phone) {
  for (const name of [/Changed/, 'Delete ID', 'Delete Card']) await choose(name)(phone);
}

const openList = { go: ({ phone }: Phone) => phone('goTo', 'IdCards'), again: tryAgain, arrives: 'My PWD ID' };

export const roads: Road[] = [
  {
    name: 'add an ID',
    before: openSignedIn,
    steps: [
      openList,
      { go: choose('Add ID'), arrives: 'Maria Lopez Santos' },
      {
        go: (phone) => fillCard(phone).then(() => choose('Add ID')(phone)),
        again: choose('Add ID'),
        arrives: 'Health card',
        correction: {
          async go(phone) {
            await phone.page.getByLabel('ID Number').fill('H-2');
            await choose('Add ID')(phone);
          },
          stored: async (phone) => (await savedId(phone, 'health_id'))?.number,
          is: 'H-2',
        },
      },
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
        go: (phone) => change(phone, 'Changed'),
        again: choose('Saved Changes'),
        arrives: 'Changed',
        correction: {
          go: (phone) => change(phone, 'Changed again'),
          stored: async (phone) => (await savedId(phone, 'pwd_id'))?.description,
          is: 'Changed again',
        },
      },
      { go: choose(/Changed/), again: tryAgain, arrives: 'ID Information' },
      { go: choose('Delete ID'), arrives: 'Are you sure you want to delete ID?' },
      { go: choose('Delete Card'), again: deleteAgain, arrives: 'ID Deleted' },
    ],
  },
];
