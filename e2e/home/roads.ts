/*
 * Three walks that begin at the MPIN or at Home, each step an action and a text from where it
 * leads. No step has an `again` of its own; tap first clears away what a failure may have left on
 * the screen, so it can also follow one.
 */
import type { Phone } from '../phone';
import type { Road } from '../road';
import { openWithSession, pressPad, openSignedIn } from '../steps';

/** Answers what tells of a failure, then taps. */
const tap = (name: string | RegExp) => async ({ page }: Phone) => {
  // Counting does not wait, so without an alert the tap goes on at once.
  const alert = page.getByRole('alertdialog').getByRole('button');
  if (await alert.count()) await alert.last().click({ timeout: 3000 });
  // If a sheet covers this button, the click gives up after 3 seconds and its error is dropped.
  // The last click is not caught: without its button, the step fails.
  const again = page.getByRole('button', { name: 'Try again' }).filter({ visible: true });
  // It may lie behind a sheet.
  if (await again.count()) await again.last().click({ timeout: 3000 }).catch(() => undefined);
  await page.getByRole('button', { name }).filter({ visible: true }).last().click({ timeout: 3000 });
};

const tab = (name: string) => ({ page }: Phone) => page.getByRole('navigation').getByText(name).click({ timeout: 3000 });

export const roads: Road[] = [
  {
    name: 'home',
    before: (phone) => openWithSession(phone, undefined, { biometrics: 'DISABLED' }),
    steps: [
      {
        // Clearing first keeps digits of an earlier attempt from joining the four that are pressed
        // here.
        async go(phone) {
          await tap('Clear')(phone);
          await pressPad(phone, '1234');
        },
        arrives: 'Start your health and wellness journey today',
      },
      { go: tap(/^Allergy/), arrives: 'Cetikaya' },
    ],
  },
  {
    name: 'to a doctor',
    before: (phone) => openSignedIn(phone),
    steps: [
      { go: tap(/^Consultation/), arrives: 'Before you proceed here are some reminders' },
      { go: tap('Got it'), arrives: 'Schedule a specialist' },
      { go: tap(/^Cardiology/), arrives: 'Institutions' },
    ],
  },
  {
    name: 'activities',
    before: (phone) => openSignedIn(phone),
    steps: [
      { go: tab('Activities'), arrives: 'No active consultations' },
      { go: tap('View transaction history'), arrives: 'No past consultations' },
    ],
  },
];
