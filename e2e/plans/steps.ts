import type { Phone } from '../phone';
import { MARIA, openSignedIn } from '../steps';

type Steps = Pick<Phone, 'page' | 'open' | 'sandbox' | 'phone'>;

export const choose = ({ page }: Pick<Steps, 'page'>, name: string | RegExp) => page.getByRole('button', { name }).last().click();

/** On the page of the bank or of the wallet. */
export const payThere = ({ page }: Pick<Steps, 'page'>, timeout?: number) =>
  page.frameLocator('iframe').getByRole('button', { name: 'Pay' }).click({ timeout });

/** Somebody without a plan, who has cards. */
export async function openWithoutPlan(steps: Steps) {
  await steps.sandbox.change({ subscriptions: { [MARIA]: [] }, oneTimePlans: { [MARIA]: null } });
  await openSignedIn(steps);
}

/** From the list of plans to the checkout of the first. */
export async function choosePlan(steps: Pick<Steps, 'page' | 'phone'>) {
  await steps.phone('goTo', 'Subscriptions');
  await choose(steps, /VeloraPlus.*View more/s);
  await choose(steps, 'Subscribe now!');
  await choose(steps, 'Okay');
}

export async function openPlanCheckout(steps: Steps) {
  await openWithoutPlan(steps);
  await choosePlan(steps);
}
