/*
 * Describes trips through the family and the health records as data: adding a child, changing and
 * deleting one, and reading a record with its documents. In each step go does the deed and arrives
 * is the text expected next, while again, where given, picks up from whatever an unanswered
 * attempt left on the screen. The helpers therefore look at the page first: they close an alert,
 * press "Try again" if it is there, or walk back to the point where the attempt broke off.
 */
import type { Phone } from '../phone';
import type { Road } from '../road';
import { closeAlert, MARIA, openSignedIn, pressPad } from '../steps';

const choose = (name: string | RegExp) => (phone: Phone) => phone.page.getByRole('button', { name }).filter({ visible: true }).last().click();

const tryAgain = async ({ page }: Phone) => {
  const again = page.getByRole('button', { name: 'Try again' }).filter({ visible: true }).last();
  // isVisible() answers at once, so without such a button this does nothing and does not wait for
  // one.
  if (await again.isVisible()) await again.click();
};

/** A row to open. Where the list had failed, "Try again" brings the row, not what is behind it. */
const openRow = (row: RegExp) => ({
  go: choose(row),
  async again(phone: Phone) {
    await tryAgain(phone);
    await phone.page.getByRole('button', { name: row }).filter({ visible: true }).last().click({ timeout: 2000 });
  },
});

const save = async (phone: Phone) => {
  // An alert from the attempt before would lie over the form and has to go first.
  await closeAlert(phone);
  await choose('Save')(phone);
};

async function fillChild(phone: Phone) {
  const { page } = phone;
  await page.getByLabel('First Name').fill('Beatriz');
  await page.getByLabel('Last Name').fill('Santos');
  await page.getByLabel('Nickname').fill('Bea');
  await choose(/^Sex/)(phone);
  await page.getByRole('radio', { name: 'Female' }).last().click();
  await choose(/^Relationship/)(phone);
  await page.getByRole('radio', { name: 'Child' }).last().click();
  // No day is picked: "Okay" takes the one the picker offers.
  await choose(/^Birthday/)(phone);
  await choose('Okay')(phone);
}

/** Another nickname, once the answer about the first got lost. */
const corrected = (place: number) => ({
  async go(phone: Phone) {
    await closeAlert(phone);
    await phone.page.getByLabel('Nickname').fill('Corrected');
    await choose('Save')(phone);
  },
  // Count and nickname are compared as one text, so a child added twice fails as surely as a lost
  // correction. corrected(2) expects "3 Corrected", from Math.max(2, 3), and corrected(0) expects
  // "2 Corrected", from Math.max(2, 1). Where no child stands at that place, the text ends in
  // "undefined" and cannot match.
  async stored({ sandbox }: Phone) {
    const { dependents } = await sandbox.world<{ dependents: Record<string, { nickname: string }[]> }>();
    return `${dependents[MARIA].length} ${dependents[MARIA][place]?.nickname}`;
  },
  is: `${Math.max(2, place + 1)} Corrected`,
});

const openFamily = { go: ({ phone }: Phone) => phone('goTo', 'Dependents'), again: tryAgain, arrives: 'Lucas Lopez Santos' };

const openPart = ({ page }: Phone, name: string) => page.getByRole('radio', { name }).click();

/** Goes on to the next part only once a document's pages are drawn: they hold no text that could prove it. */
async function readPages(phone: Phone, next: string) {
  await phone.page.getByRole('img', { name: 'Page 1 of 1' }).last().waitFor({ timeout: 8000 });
  await openPart(phone, next);
}

async function closeFile(phone: Phone) {
  // The file must be drawn before it is closed, or a failed one would pass unnoticed. Going back
  // to the summary then brings up "Acute bronchitis", the text the step waits for.
  await phone.page.getByRole('img', { name: 'Page 1 of 1' }).last().waitFor({ timeout: 8000 });
  await choose('Close')(phone);
  await openPart(phone, 'Summary');
}

const enterMpin = (phone: Phone) => pressPad(phone, '1234');

/** On the pad while the MPIN got no answer; else from the list, where whoever reads that it failed is. */
async function deleteAgain(phone: Phone) {
  // Decides by what shows now: on the pad the digits are enough, while from the list the whole way
  // through the menu has to be walked again.
  if (await phone.page.getByText('Enter MPIN').isVisible()) return enterMpin(phone);
  await tryAgain(phone);
  for (const name of [/Lucas/, 'More', 'Delete dependent profile', 'Yes, delete my dependent']) await choose(name)(phone);
  return enterMpin(phone);
}

const openFile = (phone: Phone) => choose(/^Blood count.pdf/)(phone).then(() => closeFile(phone));

/**
 * Steps rely on the page the step before them reached. In the first road the last step has an
 * empty go, since the list should follow the saved form by itself, and a press is needed only
 * where that list failed to load.
 */
export const roads: Road[] = [
  {
    name: 'add a dependent',
    before: openSignedIn,
    steps: [
      openFamily,
      { go: choose('Add new dependent'), arrives: 'First Name' },
      { go: (phone) => fillChild(phone).then(() => save(phone)), again: save, arrives: 'Dependent created', correction: corrected(2) },
      { go: async () => undefined, again: tryAgain, arrives: 'Beatriz Santos' },
    ],
  },
  {
    name: 'change and delete a dependent',
    before: openSignedIn,
    steps: [
      openFamily,
      { ...openRow(/Lucas/), arrives: 'Wheezing at night' },
      { go: choose('More'), arrives: 'Edit dependent profile' },
      { go: choose('Edit dependent profile'), again: tryAgain, arrives: 'Nickname' },
      {
        // Filling in belongs to the first attempt. The repeat only saves, as the form is expected
        // to have kept the nickname.
        go: async (phone) => {
          await phone.page.getByLabel('Nickname').fill('Lukas');
          await save(phone);
        },
        again: save,
        arrives: 'Dependent profile updated',
        correction: corrected(0),
      },
      { go: choose('More'), arrives: 'Delete dependent profile' },
      { go: choose('Delete dependent profile'), arrives: 'Yes, delete my dependent' },
      { go: choose('Yes, delete my dependent'), arrives: 'Enter MPIN' },
      { go: enterMpin, again: deleteAgain, arrives: 'Dependent deleted' },
    ],
  },
  {
    name: 'read a record',
    before: openSignedIn,
    steps: [
      { go: ({ phone }) => phone('goTo', 'Encounters'), again: tryAgain, arrives: 'Cough and fever for three days' },
      { ...openRow(/Cough and fever/), arrives: 'Acute bronchitis' },
      { go: (phone) => openPart(phone, 'Certificate').then(() => readPages(phone, 'Lab Request')), again: (phone) => tryAgain(phone).then(() => readPages(phone, 'Lab Request')), arrives: /Complete blood count/ },
      { go: (phone) => openPart(phone, 'Attachments'), arrives: 'Blood count.pdf' },
      { go: openFile, again: (phone) => tryAgain(phone).then(() => closeFile(phone)), arrives: 'Acute bronchitis' },
    ],
  },
];
