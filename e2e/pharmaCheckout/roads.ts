/*
 * Lists the ways through the medicine checkout as roads: each has a start, steps with the text
 * that shows they have arrived, and for a purchase a way to open it again and to count what it
 * holds. A step has a plain action and a second form, which first clears a message or presses "Try
 * again" and then repeats the action without minding a failure. Actions therefore look at what is
 * on the screen before they press, since an earlier attempt may have got partway.
 */
import type { Phone } from '../phone';
import type { Road } from '../road';
import { closeAlert, heading } from '../steps';
import { amoxicillin, answer, attachFile, button, checkOut, openCheckout, paracetamol, payBy } from './steps';

/**
 * The message is closed first, as it may lie over the button. With nothing to retry this does
 * nothing more.
 */
async function tryAgain(phone: Phone) {
  await closeAlert(phone);
  const again = button(phone, 'Try again');
  if (await again.isVisible()) await again.click();
}

/**
 * A repeated action may find its button gone because the first attempt did arrive after all. That
 * isn't a failure, so errors are dropped and the step's text decides.
 */
const orAgain = (go: (phone: Phone) => Promise<unknown>) => async (phone: Phone) => {
  await tryAgain(phone);
  await go(phone).catch(() => undefined);
};

const step = (go: (phone: Phone) => Promise<unknown>, arrives: string) => ({ go, again: orAgain(go), arrives });

/**
 * Can begin anywhere between the checkout and the bank's page: each press is for one state that
 * may or may not be there. Most waits are short and their failures dropped, so a state that is
 * absent costs little time.
 */
async function pay(phone: Phone) {
  const { page } = phone;
  const pressIfThere = (name: RegExp, timeout = 5000) => button(phone, name).click({ timeout }).catch(() => undefined);
  // While an earlier payment is being confirmed, pressing again would be too early, so this gives
  // it up to 45 seconds.
  await page.getByText(/being confirmed/).waitFor({ state: 'hidden', timeout: 45_000 }).catch(() => undefined);
  const select = button(phone, /Select payment option/);
  if (await select.isVisible()) await select.click();
  if (await page.getByText('Select payment method').isVisible()) await pressIfThere(/^GCash/);
  await pressIfThere(/^Back to the checkout$/, 500);
  // Matches both "Pay & Confirm" on the checkout and a bare "Confirm".
  await pressIfThere(/^(Pay & )?Confirm$/);
  await pressIfThere(/^Go on with .*$/, 1000);
  // Nobody can go on with what has no page.
  await pressIfThere(/^Pay again$/, 500);
  await answer(phone, 'Pay').catch(() => undefined);
}

const paid = { go: pay, again: orAgain(pay), arrives: 'Payment Successful' };

type World = { charges: { amount: number }[]; medicineOrders: Record<string, { paidAt?: number; priced: { items: { items: { sku: { _id: string }; quantity: number }[] }[] } }> };

/** What was charged, and what the pharmacies have to pack for it. */
async function holds({ sandbox }: Phone) {
  const { charges, medicineOrders } = await sandbox.world<World>();
  // Gives one list for each paid order, with entries such as "2 <sku id>", so that a medicine
  // packed twice shows even if the charges look right.
  const packed = Object.values(medicineOrders).filter(({ paidAt }) => paidAt).map(({ priced }) => priced.items.flatMap(({ items }) => items.map(({ sku, quantity }) => `${quantity} ${sku._id}`)));
  return { charges: charges.map(({ amount }) => amount), packed };
}

const purchaseBy = (method: RegExp) => ({
  async open(phone: Phone) {
    await checkOut(phone);
    // isVisible() doesn't wait, so the checkout has to be there before the next line looks for a
    // missing payment option.
    await button(phone, 'Pay & Confirm').waitFor();
    // What was chosen before the app was locked still is.
    if (await button(phone, /Select payment option/).isVisible()) await payBy(phone, method);
  },
  holds,
});

async function order(phone: Phone) {
  await openCheckout(phone);
  await payBy(phone, /^GCash/);
  await button(phone, 'Pay & Confirm').click();
  await answer(phone, 'Pay');
  await heading(phone, 'Payment Successful');
}

async function openOrder({ phone, sandbox }: Phone, params = {}) {
  const { medicineOrders } = await sandbox.world<{ medicineOrders: object }>();
  // An order page belongs to one pharmacy's part of an order, so the id is the key of the first
  // order followed by the branch.
  await phone('goTo', 'OrderStatusContent', { orderId: `${Object.keys(medicineOrders)[0]}-vlr-quezon-city`, ...params });
}

async function withdraw(phone: Phone) {
  phone.page.setDefaultTimeout(5000);
  await button(phone, 'Cancel Order').click();
  await button(phone, 'Yes, withdraw').click();
}

/** A wallet takes nothing without its page, and a file that nobody refers to goes nowhere. */
const mayRepeat = ['PharmaUpload', 'InitializePaymentMedicineDelivery'];

export const roads: Road[] = [
  {
    name: 'by card',
    before: (phone) => openCheckout(phone).then(() => payBy(phone, /^VISA/)),
    steps: [paid],
    purchase: purchaseBy(/^VISA/),
  },
  {
    name: 'by wallet',
    mayRepeat,
    before: (phone) => openCheckout(phone).then(() => payBy(phone, /^GCash/)),
    steps: [paid],
    purchase: purchaseBy(/^GCash/),
  },
  {
    name: 'with a prescription',
    mayRepeat,
    before: (phone) => openCheckout(phone, [paracetamol, amoxicillin]),
    steps: [
      step(async (phone) => {
        phone.page.setDefaultTimeout(5000);
        // On a repeat the choice of sources may be open already; pressing "Add prescription" again
        // would then miss the button.
        if (!(await button(phone, 'Browse from file').isVisible())) return attachFile(phone);
        const chooser = phone.page.waitForEvent('filechooser');
        await button(phone, 'Browse from file').click();
        return (await chooser).setFiles({ name: 'reseta.pdf', mimeType: 'application/pdf', buffer: Buffer.alloc(2000) });
      }, 'reseta.pdf'),
      step(async (phone) => {
        // Looks whether the list of profiles is open from an earlier attempt, and opens it only if
        // not.
        const isOpen = await phone.page.getByText('Select Profile').filter({ visible: true }).count();
        if (!isOpen) {
          await button(phone, 'Add prescription').click();
          await button(phone, 'VeloraMD ePrescription (Rx)').click();
        }
      }, 'Maria Santos'),
      step((phone) => button(phone, /Maria Santos/).click(), 'Cough and fever for three days'),
      step(async (phone) => {
        const box = phone.page.getByRole('checkbox', { name: /Cough/ });
        // A click toggles, so a box that was ticked by the first attempt must be left alone.
        if (!(await box.isChecked())) await box.click();
        await button(phone, 'Select').click();
      }, 'Add prescription'),
      paid,
    ],
  },
  {
    name: 'withdrawn and ordered again',
    before: order,
    steps: [
      step(openOrder, 'Order Submitted'),
      step(withdraw, 'Order Withdrawn'),
      step((phone) => openOrder(phone, { isTransactionHistory: true }), 'Order Again'),
      step((phone) => button(phone, 'Order Again').click(), 'My Cart'),
    ],
  },
];
