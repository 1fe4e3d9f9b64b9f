import type { Phone } from '../phone';
import { MARIA, openSignedIn } from '../steps';

type Held = { id: number; status: { description: string }; consumed?: object };
type World = { subscriptions: Record<string, Held[]>; charges: { amount: number }[]; accounts: Record<string, object> };

/** A plan with a lock-in period, and a fee for leaving it earlier. */
export const VELORA_PLUS = 1;
/** One in its lock-in period, which costs nothing to leave. */
export const ESSENTIAL = 2;
/** One that can be left at any time. */
export const CHAT_WEEKLY = 3;

export const press = ({ page }: Phone, name: string | RegExp) => page.getByRole('button', { name }).last().click();

/** Signed in as somebody who holds these plans. */
export async function holdPlans(phone: Phone, ...planIds: number[]) {
  await openSignedIn(phone);
  const { subscriptions } = await phone.sandbox.world<World>();
  const held = planIds.map((planId, index) => ({ ...subscriptions[MARIA][0], id: 5001 + index, planId, consumed: {} }));
  await phone.sandbox.change({ subscriptions: { [MARIA]: held } });
}

export async function openPlan(phone: Phone) {
  await phone.phone('goTo', 'Profile');
  await press(phone, /Renews/);
}

export async function leave(phone: Phone) {
  await press(phone, 'More');
  await press(phone, 'Unsubscribe');
  await press(phone, 'Yes, unsubscribe me');
}

/** Pays from wherever the person stands: with a card or without, in the picker or on the bank's page. */
export async function payFee(phone: Phone) {
  const { page } = phone;
  const confirm = page.frameLocator('iframe').getByRole('button', { name: 'Pay' });
  const picker = page.getByText('Select payment method');
  const noCard = page.getByRole('button', { name: 'Select payment option' });
  if (!(await confirm.isVisible())) {
    const isOpen = await picker.isVisible();
    // The saved cards may still be on their way.
    const isUnset = !isOpen && (await noCard.waitFor({ timeout: 3000 }).then(() => true, () => false));
    if (isUnset) await noCard.click();
    if (isOpen || isUnset) {
      await press(phone, /^VISA/);
      await picker.waitFor({ state: 'hidden' });
    }
    await press(phone, 'Pay & confirm');
  }
  await confirm.click();
}

/** Whether the plan runs, and what was charged so far. */
export async function outcome({ sandbox }: Phone) {
  const { subscriptions, charges } = await sandbox.world<World>();
  return [subscriptions[MARIA][0].status.description, charges.map(({ amount }) => amount)];
}

export const hasAccount = async ({ sandbox }: Phone) => MARIA in (await sandbox.world<World>()).accounts;
