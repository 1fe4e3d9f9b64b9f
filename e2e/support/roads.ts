import type { Phone } from '../phone';
import type { Road } from '../road';
import { enter, write } from './desk';

const press = (name: string) => (phone: Phone) => phone.page.getByRole('button', { name }).last().click();

const isThere = (phone: Phone, text: string) => phone.page.getByText(text).last().isVisible();

/** Whoever reads "Not sent" taps it; others wait. */
const sendAgain = async ({ page }: Phone) => {
  const again = page.getByRole('button', { name: 'Not sent' }).last();
  if (await again.isVisible()) await again.click();
};

export const roads: Road[] = [
  {
    name: 'get help',
    // The same token again adds nothing.
    mayRepeat: ['SaveUserNotificationToken'],
    before: async (phone) => {
      await enter(phone, '9175550102');
      await phone.phone('goTo', 'SupportKit');
    },
    steps: [
      { go: press('Get Help'), arrives: 'How can we help?' },
      {
        go: async (phone) => {
          await phone.page.getByRole('textbox', { name: 'How can we help?' }).fill('Missing syringes');
          await press('Submit')(phone);
        },
        again: async (phone) => {
          const retry = phone.page.getByRole('button', { name: 'Try again' });
          if (await retry.isVisible()) return retry.click();
          if (await isThere(phone, 'Customer Support')) return sendAgain(phone);
          const ok = phone.page.getByRole('button', { name: 'OK' });
          if (await ok.isVisible()) await ok.click();
          await press('Submit')(phone);
        },
        arrives: 'Hi! How can we be of assistance to you today?',
      },
      { go: (phone) => write(phone, 'Here they are'), again: sendAgain, arrives: 'Here they are' },
      { go: async ({ page }) => page.waitForTimeout(3000), again: sendAgain, arrives: 'Here they are' },
    ],
  },
];
