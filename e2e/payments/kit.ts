import type { Phone } from '../phone';
import { openSignedIn, pressPad } from '../steps';

type Steps = Pick<Phone, 'page' | 'open' | 'sandbox' | 'phone'>;

export const press = ({ page }: Pick<Steps, 'page'>, name: string | RegExp) => page.getByRole('button', { name }).last().click();

/** On the page of the bank or of the wallet. */
export const answer = ({ page }: Pick<Steps, 'page'>, name: string) => page.frameLocator('iframe').getByRole('button', { name }).click();

export const openOrder = ({ phone }: Pick<Steps, 'phone'>) => phone('goTo', 'PaymentsKit', { order: 'abc123' });

/** After a restart: the order is the same. */
export async function signInAgain(steps: Pick<Steps, 'page' | 'phone'>) {
  await pressPad(steps, '1234');
  await steps.page.getByRole('navigation').waitFor();
  await openOrder(steps);
}

export async function choose(steps: Pick<Steps, 'page'>, method: RegExp) {
  await press(steps, /Select payment option|enter the card again|^(VISA|MASTERCARD|GCash)/);
  await press(steps, method);
  await steps.page.getByText('Select payment method').waitFor({ state: 'hidden' });
}

/** A checkout over 500 pesos, and how they will be paid. */
export async function openKit(steps: Steps, method: RegExp) {
  await openSignedIn(steps);
  await openOrder(steps);
  await choose(steps, method);
}
