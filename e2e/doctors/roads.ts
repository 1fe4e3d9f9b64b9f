/*
 * Two walks to a doctor, each a list of steps that pair an action with a text from the page it
 * leads to. Where an action loads data, `again` taps the page's own retry button.
 */
import type { Phone } from '../phone';
import type { Road } from '../road';
import { openSignedIn, press } from '../steps';

const tryAgain = (phone: Phone) => phone.page.getByRole('button', { name: 'Try again', exact: true }).first().click();

export const roads: Road[] = [
  {
    name: 'the doctors of a specialization',
    before: (phone) => openSignedIn(phone),
    steps: [
      { go: (phone) => phone.phone('goTo', 'Specializations'), again: tryAgain, arrives: 'Dermatology' },
      { go: (phone) => press(phone, 'Dermatology'), again: tryAgain, arrives: 'Andres Ocampo' },
    ],
  },
  {
    name: 'who is available now',
    // Waits for the Dermatology button, so that the first step taps a page that is already drawn.
    before: async (phone) => {
      await openSignedIn(phone);
      await phone.phone('goTo', 'DoctorsKit');
      await phone.page.getByRole('button', { name: 'Dermatology Specialization' }).waitFor();
    },
    steps: [{ go: (phone) => press(phone, 'Dermatology Specialization'), again: tryAgain, arrives: 'Benigno Lacson' }],
  },
];
