import type { Phone } from '../phone';
import type { Road } from '../road';
import { CHAT_WEEKLY, holdPlans, leave, openPlan, outcome, payFee, press, VELORA_PLUS } from './steps';

/** Whoever reads that something failed presses what is there for it, and goes on. */
const after = (go: (phone: Phone) => Promise<unknown>) => async (phone: Phone) => {
  for (const name of ['OK', 'Try Again', 'Try again', 'Go on with it']) {
    const button = phone.page.getByRole('button', { name, exact: true }).last();
    if (await button.isVisible()) await button.click();
  }
  await go(phone);
};

const step = (go: (phone: Phone) => Promise<unknown>, arrives: string) => ({ go, again: after(go), arrives });

const asHolderOf = (planId: number) => async (phone: Phone) => {
  await holdPlans(phone, planId);
  await openPlan(phone);
};

async function pay(phone: Phone): Promise<void> {
  if (!(await phone.page.getByText(/being confirmed/).isVisible())) return payFee(phone);
  // The backend is asked what came of it. If the plan runs on for so long, whoever has looked pays again.
  const again = phone.page.getByRole('button', { name: 'Pay again' });
  await again.waitFor({ timeout: 70_000 }).catch(() => undefined);
  if (!(await again.isVisible())) return;
  await again.click();
  await phone.page.frameLocator('iframe').getByRole('button', { name: 'Pay' }).click();
}

export const roads: Road[] = [
  {
    name: 'leaving without a fee',
    before: asHolderOf(CHAT_WEEKLY),
    steps: [
      {
        go: leave,
        // Where the terms could not be read, the page of the fee follows, on which nothing is due.
        again: after(async (phone) => {
          const pay = phone.page.getByRole('button', { name: 'Pay & confirm' }).last();
          await ((await pay.isVisible()) ? pay.click() : leave(phone));
        }),
        arrives: 'Unsubscribed successfully',
      },
    ],
  },
  {
    name: 'leaving with a fee',
    before: asHolderOf(VELORA_PLUS),
    steps: [step(leave, 'Order summary'), step(pay, 'Unsubscribed successfully')],
    purchase: { open: openPlan, holds: outcome },
  },
  {
    name: 'deleting the account',
    // The same phone for the same person: Home opens twice on this road, and sees to it each time until it is answered.
    mayRepeat: ['SaveUserNotificationToken'],
    async before(phone) {
      await holdPlans(phone, CHAT_WEEKLY);
      await phone.phone('goTo', 'DeleteProfileDetails');
    },
    steps: [
      step((phone) => press(phone, 'Delete account'), 'Are you sure you want to unsubscribe?'),
      {
        go: (phone) => press(phone, 'Yes, unsubscribe me'),
        again: after(async (phone) => {
          await press(phone, 'Delete account');
          await press(phone, 'Yes, unsubscribe me');
        }),
        arrives: 'Unsubscribed successfully',
      },
      step((phone) => press(phone, 'Continue'), 'Duplicate account.'),
      {
        async go(phone) {
          await phone.page.getByRole('checkbox', { name: 'Duplicate account.' }).click();
          await press(phone, 'Submit and Delete');
        },
        again: after((phone) => press(phone, 'Submit and Delete')),
        arrives: 'Enter your mobile number',
      },
    ],
  },
];
