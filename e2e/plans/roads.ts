import type { Phone } from '../phone';
import type { Road } from '../road';
import { choose, openPlanCheckout, openWithoutPlan, payThere } from './steps';

/** Somebody who wants to pay presses whatever the screen offers for it. */
async function goOn(phone: Phone) {
  await phone.page.getByText('Your payment is being confirmed').waitFor({ state: 'hidden', timeout: 45_000 });
  for (const name of ['OK', 'Try Again', 'Try again', 'Pay & confirm', 'Go on with it']) {
    const button = phone.page.getByRole('button', { name }).last();
    if (await button.isVisible()) await button.click();
  }
  await payThere(phone);
}

/** Claims a voucher, and looks under "Me" whether the plan is there. */
async function claim(phone: Phone) {
  await phone.phone('goTo', 'Dashboard');
  await phone.page.getByLabel('Voucher code').fill('KALINGA30');
  await choose(phone, 'Claim');
  await phone.page.waitForTimeout(2000);
  await phone.phone('goTo', 'Profile');
}

export const roads: Road[] = [
  {
    name: 'plan',
    async before(phone) {
      await openPlanCheckout(phone);
      await phone.page.getByText(/^VISA/).last().waitFor();
    },
    steps: [{ go: goOn, arrives: 'Enjoy your plan!' }],
  },
  {
    name: 'concierge',
    async before(phone) {
      await openWithoutPlan(phone);
      await phone.phone('goTo', 'ConciergeNav', { screen: 'ConciergeCheckout' });
      await choose(phone, /Select payment option/);
      await choose(phone, /^VISA/);
      await phone.page.getByText('Select payment method').waitFor({ state: 'hidden' });
    },
    steps: [{ go: goOn, arrives: 'Thank you for choosing VeloraMD' }],
  },
  { name: 'voucher', before: openWithoutPlan, steps: [{ go: claim, arrives: 'Essential 399' }] },
];
