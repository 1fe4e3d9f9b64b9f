import type { Phone } from '../phone';
import type { Road } from '../road';
import { choose, openPlanCheckout, openWithoutPlan, payThere } from './steps';

/** Presses what is there, in this order; what isn't is passed by. */
const pressAll =
  (...names: (string | RegExp)[]) =>
  async ({ page }: Phone) => {
    for (const name of names) {
      const button = page.getByRole('button', { name }).filter({ visible: true }).last();
      if (await button.isVisible()) await button.click({ timeout: 5000 }).catch(() => undefined);
    }
  };

const again = pressAll('OK', 'Try again');

/** Somebody who wants to pay presses whatever the screen offers for it, once the page that waits has had its time. */
async function goOn(phone: Phone) {
  await phone.page
    .getByText('Your payment is being confirmed')
    .waitFor({ state: 'hidden', timeout: 45_000 })
    .catch(() => undefined);
  await pressAll('OK', 'Try Again', 'Try again', 'Back to the checkout', 'Pay & confirm')(phone);
  await payThere(phone, 5000).catch(async () => {
    await pressAll('Pay again')(phone);
    await payThere(phone, 5000);
  });
}

async function openPackage(phone: Phone, method: RegExp) {
  await openWithoutPlan(phone);
  await phone.phone('goTo', 'ConciergeNav', { screen: 'ConciergeCheckout' });
  await choose(phone, /Select payment option/);
  await choose(phone, method);
  await phone.page.getByText('Select payment method').waitFor({ state: 'hidden' });
}

/** Claims a voucher, and looks under "Me" whether the plan is there. */
async function claim(phone: Phone) {
  await phone.phone('goTo', 'Dashboard');
  await phone.page.getByLabel('Voucher code').fill('KALINGA30');
  await choose(phone, 'Claim');
  await phone.page.waitForTimeout(2000);
  await phone.phone('goTo', 'Profile');
}

const bought = { go: goOn, arrives: 'Thank you for choosing VeloraMD' };

export const roads: Road[] = [
  {
    name: 'choosing',
    before: openWithoutPlan,
    steps: [
      { go: (phone) => phone.phone('goTo', 'Subscriptions'), again, arrives: 'Senior Care' },
      { go: pressAll(/VeloraPlus.*View more/s), arrives: 'Subscription Perks' },
      // Without an answer about the plans that somebody holds, the checkout itself asks before it charges.
      { go: pressAll('Subscribe now!'), again: pressAll('OK', 'Subscribe now!'), arrives: /You will be charged|Amount to pay/ },
      { go: pressAll('Okay'), again, arrives: /^Visa/ },
    ],
  },
  {
    name: 'plan',
    async before(phone) {
      await openPlanCheckout(phone);
      await phone.page.getByText(/^Visa/).last().waitFor();
    },
    steps: [bought],
  },
  { name: 'concierge by card', before: (phone) => openPackage(phone, /^VISA/), steps: [bought] },
  // The page of an unanswered start was never shown: nobody can have paid there.
  { name: 'concierge by wallet', before: (phone) => openPackage(phone, /^GCash/), steps: [bought], mayRepeat: ['InitializeSubscriptionPayment'] },
  {
    name: 'bundles',
    before: openWithoutPlan,
    steps: [{ go: (phone) => phone.phone('goTo', 'ConciergeNav', { screen: 'SubscriptionPackages', params: { active: 1 } }), again, arrives: 'No Bundles' }],
  },
  // A second claim of a code is refused in an answer without errors, which counts as done.
  { name: 'voucher', before: openWithoutPlan, steps: [{ go: claim, arrives: 'Essential 399' }], mayRepeat: ['ClaimSubscriptionVoucher'] },
];
