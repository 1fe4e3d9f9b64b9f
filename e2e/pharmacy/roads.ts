/*
 * Describes one road from Home through the pharmacy to the address question of the checkout. Each
 * step pairs an action with the text that shows it has arrived, and with a repeat that first
 * answers a failure.
 */
import type { Phone } from '../phone';
import type { Road } from '../road';
import { openSignedIn } from '../steps';

const button = ({ page }: Phone, name: string | RegExp) => page.getByRole('button', { name, exact: true }).filter({ visible: true });

/** What a person does about a failure: answers what tells of it, by asking again where that is offered. */
async function askAgain(phone: Phone) {
  const alert = phone.page.getByRole('alertdialog').getByRole('button');
  const answer = (await alert.count()) ? alert : button(phone, 'Try again');
  if (await answer.count()) await answer.last().click({ timeout: 3000 });
}

/**
 * The first attempt may have worked with only its answer lost, so the action can find nothing left
 * to press. Such an error is dropped.
 */
const orAgain = (go: (phone: Phone) => Promise<unknown>) => async (phone: Phone) => {
  await askAgain(phone);
  await go(phone).catch(() => undefined);
};

const step = (go: (phone: Phone) => Promise<unknown>, arrives: string) => ({ go, again: orAgain(go), arrives });

async function confirm(phone: Phone) {
  // On a repeat the instructions may be open already, and "Add to Cart" would then be out of
  // reach.
  if (!(await phone.page.getByRole('radio', { name: 'Remove item if not available' }).count())) await button(phone, 'Add to Cart').click({ timeout: 3000 });
  await phone.page.getByRole('radio', { name: 'Remove item if not available' }).click({ timeout: 3000 });
  await button(phone, 'Confirm').click({ timeout: 3000 });
}

export const roads: Road[] = [
  {
    name: 'shopping',
    before: (phone) => openSignedIn(phone),
    steps: [
      step((phone) => phone.page.evaluate(() => (window.phone.goTo as (name: string) => void)('Pharmacy')), 'Pain & Fever'),
      step((phone) => button(phone, 'Allergy').click({ timeout: 3000 }), 'Cetikaya 10s'),
      step((phone) => button(phone, /Cetikaya 10s/).first().click({ timeout: 3000 }), 'Manufacturer:'),
      step(confirm, 'This item is already in your cart'),
      step((phone) => phone.page.getByRole('link', { name: 'Update in cart' }).click({ timeout: 3000 }), 'Instructions:'),
      step(async (phone) => {
        const pharmacy = phone.page.getByRole('checkbox', { name: /VLR Pharmacy/ });
        // Clicking toggles, so a pharmacy ticked by an earlier attempt would be unticked without
        // this check.
        if (!(await pharmacy.isChecked())) await pharmacy.click({ timeout: 3000 });
        await button(phone, 'One more').last().click({ timeout: 3000 });
        await button(phone, 'Proceed to Checkout').click({ timeout: 3000 });
      }, 'Please Input Your Complete Address'),
    ],
  },
];
