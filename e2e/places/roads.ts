/*
 * Lists three ways through the address book as data for a runner: how to begin, what to do, and
 * which text shows that a step has arrived. A step can also be done again after a failure, and the
 * saves of a workplace carry a correction whose result is read from the backend.
 */
import type { Phone } from '../phone';
import type { Road } from '../road';
import { JOSE, MARIA, openSignedIn } from '../steps';
import { pinAddress } from './steps';

/**
 * Takes the last visible match, as several can bear the same name.
 */
const button = ({ page }: Phone, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();

/** Whoever reads that something failed presses what is there for it, and does the same again. */
const step = (go: (phone: Phone) => Promise<unknown>, arrives: string) => ({
  go,
  async again(phone: Phone) {
    // Shorter than a new phone's 20 seconds, and it stays so for the page's later steps.
    phone.page.setDefaultTimeout(5000);
    const alert = phone.page.getByRole('alertdialog').getByRole('button');
    if (await alert.count()) await alert.last().click();
    if (await button(phone, /^Try again$/).isVisible()) await button(phone, /^Try again$/).click();
    // The first try may have worked after all and left nothing to press, so a failure here is
    // swallowed.
    await go(phone).catch(() => undefined);
  },
  arrives,
});

async function save(phone: Phone, details: string) {
  await phone.page.getByLabel('Address details').fill(details);
  await button(phone, 'Save address').click();
}

/** What the address book says of the person's workplaces, of which there is one. */
async function workplaces({ sandbox }: Phone, number: string) {
  const { addresses } = await sandbox.world<{ addresses: Record<string, { type: string; details?: string }[]> }>();
  // Joined so that a double shows: two workplaces give "Unit 21,Unit 21", which isn't "Unit 21".
  return addresses[number].flatMap(({ type, details }) => (type === 'WORK' ? details : [])).join();
}

const corrected = (number: string) => ({
  async go(phone: Phone) {
    // An alert left from the save before would cover the form.
    const alert = phone.page.getByRole('alertdialog').getByRole('button');
    if (await alert.count()) await alert.last().click();
    await save(phone, 'Unit 21');
  },
  stored: (phone: Phone) => workplaces(phone, number),
  is: 'Unit 21',
});

const openBook = step(({ phone }) => phone('goTo', 'Address', { enabledBack: true }), 'Saved Locations');

export const roads: Road[] = [
  {
    name: 'a new place',
    before: openSignedIn,
    steps: [
      openBook,
      step((phone) => button(phone, 'Search for a new location').click(), 'Select from maps'),
      step((phone) => phone.page.getByLabel('Deliver To').fill('makati hall'), 'Makati City Hall'),
      step((phone) => button(phone, /^Makati City Hall/).click(), 'Confirm Location'),
      step((phone) => button(phone, 'Confirm Location').click(), 'Medicine Categories'),
    ],
  },
  {
    name: 'a workplace, added',
    before: (phone) => openSignedIn(phone, JOSE),
    steps: [
      openBook,
      step((phone) => button(phone, /^Add work/i).click(), 'Where is it?'),
      step(pinAddress, 'Add new address'),
      { ...step((phone) => save(phone, 'Unit 12'), 'Address Saved!'), correction: corrected(JOSE) },
    ],
  },
  {
    name: 'a saved one, changed and deleted',
    before: openSignedIn,
    steps: [
      openBook,
      step((phone) => button(phone, 'Edit Work').click(), 'Add new address'),
      {
        ...step((phone) => save(phone, 'Unit 12'), 'Address Saved!'),
        correction: corrected(MARIA),
      },
      step((phone) => button(phone, 'OK').click(), 'Saved Locations'),
      step((phone) => button(phone, 'Edit Work').click(), 'Delete Address'),
      step(async (phone) => {
        // On a second try the question may already be open; pressing "Delete Address" beneath it
        // would then fail.
        if (!(await button(phone, 'Yes, delete').isVisible())) await button(phone, 'Delete Address').click();
        await button(phone, 'Yes, delete').click();
      }, 'Address Removed!'),
    ],
  },
];
