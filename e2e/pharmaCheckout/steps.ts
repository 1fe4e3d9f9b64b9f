/*
 * Gives the checkout journeys their sample medicines and the moves they share. openCheckout is the
 * usual way in: it signs in, writes the cart straight into the sandbox, ticks the lines and
 * confirms the address. payBy and attachFile continue from the checkout, and answer presses a
 * button inside the frame of the bank or wallet.
 */
import type { Phone } from '../phone';
import { heading, MARIA, openSignedIn, press } from '../steps';

/**
 * paidAt is absent until the money has arrived, which is how callers tell paid orders from those
 * left behind.
 */
type Order = { transactionId: string; paidAt?: number; documents: { fileName: string }[]; destinationAddress: { fullAddress: string }; priced: { amountToPay: number } };
type World = { medicineOrders: Record<string, Order>; carts: Record<string, { offerId: string; quantity: number }[]> };

export const world = ({ sandbox }: Pick<Phone, 'sandbox'>) => sandbox.world<World>();

type Line = { id: string; offerId: string; quantity: number; centavos: number };

/**
 * The price is for one: 2 × 2525 centavos are ₱50.50, before the rider's fee.
 */
export const paracetamol: Line = { id: 'own', offerId: 'paracetamol-tablet-500mg-10.vlr', quantity: 2, centavos: 2525 };
/** On prescription, and from another pharmacy. */
export const amoxicillin: Line = { id: 'prescribed', offerId: 'amoxicillin-capsule-500mg-10.sampaguita', quantity: 1, centavos: 3975 };

/** From there too, without one. */
export const loratadine: Line = { id: 'other', offerId: 'loratadine-tablet-10mg-10.sampaguita', quantity: 1, centavos: 5725 };

/** The one that shows: pages below may have the same. */
export const button = ({ page }: Pick<Phone, 'page'>, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();

/**
 * Replaces what the cart held. The part of the offer's id after the dot names the pharmacy:
 * "….vlr" gives the branch "vlr-quezon-city".
 */
export async function fillCart({ sandbox }: Pick<Phone, 'sandbox'>, lines: readonly Line[]) {
  const now = new Date().toISOString();
  const own = lines.map((line) => ({ ...line, consent: 'remove-item', branchId: `${line.offerId.split('.')[1]}-quezon-city`, createdAt: now, updatedAt: now }));
  await sandbox.change({ carts: { [MARIA]: own }, pharmaciesAnswerAfter: 500 });
}

/** With everything in the cart to the checkout, or with one pharmacy's lines. */
export async function checkOut(steps: Pick<Phone, 'page' | 'phone'>, from = /Quezon City/) {
  const { page } = steps;
  await steps.phone('goTo', 'Cart');
  await page.getByRole('checkbox').first().waitFor();
  // all() takes what is there at that moment without waiting, hence the wait for a first checkbox
  // above.
  for (const pharmacy of await page.getByRole('checkbox', { name: from }).all()) await pharmacy.click();
  // People in a hurry tap twice.
  await button(steps, 'Proceed to Checkout').dblclick();
}

export async function openCheckout(steps: Phone, lines: readonly Line[] = [paracetamol]) {
  await openSignedIn(steps);
  await fillCart(steps, lines);
  await checkOut(steps);
  await press(steps, 'Address is Updated');
  await heading(steps, 'Checkout');
}

/**
 * Needs a checkout with nothing chosen yet, as the button has this name only then.
 */
export async function payBy(steps: Pick<Phone, 'page'>, method: RegExp) {
  await button(steps, /Select payment option/).click();
  await button(steps, method).click();
  await heading(steps, 'Checkout');
}

export async function attachFile(steps: Pick<Phone, 'page'>, name = 'reseta.pdf') {
  await button(steps, 'Add prescription').click();
  // Listening starts before the click; the chooser could otherwise open before anyone waits for
  // it.
  const chooser = steps.page.waitForEvent('filechooser');
  await button(steps, 'Browse from file').click();
  await (await chooser).setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.alloc(2000) });
  await steps.page.getByText(name).waitFor();
}

/** On the page of the bank or of the wallet. */
export const answer = ({ page }: Pick<Phone, 'page'>, name: string) => page.frameLocator('iframe').getByRole('button', { name }).click();
