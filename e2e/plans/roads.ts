import type { Phone } from '../phone';
import type { Road } from '../road';
import { MARIA } from '../steps';
import { choose, choosePlan, openWithoutPlan, payThere } from './steps';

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
    .getByText(/being confirmed/)
    .waitFor({ state: 'hidden', timeout: 45_000 })
    .catch(() => undefined);
  await pressAll('OK', 'Try Again', 'Try again', 'Back to the checkout', 'Pay & confirm')(phone);
  await payThere(phone, 5000).catch(async () => {
    await pressAll('Pay again')(phone);
    await payThere(phone, 5000);
  });
}

async function openPlan(phone: Phone) {
  await choosePlan(phone);
  await phone.page.getByText(/^Visa/).last().waitFor();
}

async function openPackage(phone: Phone, method: RegExp) {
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

type World = { charges: { amount: number }[]; subscriptions: Record<string, { planId: number }[]>; oneTimePlans: Record<string, Record<string, string>> };

/** What was charged, and the plans that the person has of it. Each package adds its days to the end of the one before. */
async function holds({ sandbox }: Phone) {
  const { charges, subscriptions, oneTimePlans } = await sandbox.world<World>();
  const packages = Object.entries(oneTimePlans[MARIA] ?? {}).map(([name, until]) => `${name} for ${Math.round((Date.parse(until) - Date.now()) / 86_400_000)} days`);
  return { charges: charges.map(({ amount }) => amount), plans: subscriptions[MARIA].map(({ planId }) => planId), packages };
}

/** Over one plan, which is sold once whatever happens to the app. */
const checkout = (name: string, open: (phone: Phone) => Promise<unknown>, more: Partial<Road> = {}): Road => ({
  name,
  before: (phone) => openWithoutPlan(phone).then(() => open(phone)),
  steps: [{ go: goOn, arrives: 'Thank you for choosing VeloraMD' }],
  purchase: { open, holds },
  ...more,
});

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
  checkout('plan', openPlan),
  checkout('concierge by card', (phone) => openPackage(phone, /^VISA/)),
  // The page of an unanswered start was never shown: nobody can have paid there.
  checkout('concierge by wallet', (phone) => openPackage(phone, /^GCash/), { mayRepeat: ['InitializeSubscriptionPayment'] }),
  {
    name: 'bundles',
    before: openWithoutPlan,
    steps: [{ go: (phone) => phone.phone('goTo', 'ConciergeNav', { screen: 'SubscriptionPackages', params: { active: 1 } }), again, arrives: 'No Bundles' }],
  },
  // A second claim of a code is refused in an answer without errors, which counts as done.
  { name: 'voucher', before: openWithoutPlan, steps: [{ go: claim, arrives: 'Essential 399' }], mayRepeat: ['ClaimSubscriptionVoucher'] },
];
