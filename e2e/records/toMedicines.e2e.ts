/*
 * Follows one prescription across the app: a consultation is asked for and held, its medicine is
 * read among the records, found again by search, put in the cart and paid for with the
 * prescription attached. The complaint typed at the start is the thread, since the record and the
 * prescription at the checkout are both found by it. The end is checked in the backend's world and
 * not only on screen.
 */
import assert from 'node:assert/strict';

import { askForDoctor, consult } from '../consultation/steps';
import { journey } from '../journey';
import { answer, button } from '../pharmaCheckout/steps';
import { heading, openSignedIn, press } from '../steps';

type Order = { documents: { key: string }[] };

journey('from a consultation to the medicine that the doctor prescribed', {}, async (steps) => {
  const { page, phone, sandbox } = steps;
  await openSignedIn(steps);
  await askForDoctor(steps, 'Video call a doctor', 'Sore throat since Monday');
  await consult(steps);

  await phone('goTo', 'Encounters');
  await page.getByRole('tab', { name: 'Prescriptions' }).click();
  await button(steps, /Sore throat since Monday/).click();
  await page.getByText('Amoxicillin 500 mg capsule').waitFor();

  await phone('goTo', 'Search');
  await page.getByRole('textbox', { name: 'Search here' }).fill('amoxicillin');
  await button(steps, 'Search for “amoxicillin”').click();
  await page.getByRole('tab', { name: 'Pharmacy' }).click();
  // The optional space accepts both "500mg" and "500 mg", and the s flag lets the dot run across
  // line breaks.
  await button(steps, /^Amoxicillin .*500 ?mg/s).click();
  await button(steps, 'Add to Cart').click();
  await page.getByRole('radio', { name: 'Remove item if not available' }).click();
  await press(steps, 'Confirm');
  await page.getByText('Item added to your cart').waitFor();
  await phone('goTo', 'Cart');
  await page.getByText('Please tick the items').waitFor();
  await page.getByRole('checkbox').first().click();
  await press(steps, 'Proceed to Checkout');
  await press(steps, 'Address is Updated');
  await heading(steps, 'Checkout');
  await button(steps, 'Add prescription').click();
  await button(steps, 'VeloraMD ePrescription (Rx)').click();
  await button(steps, /Maria Santos/).click();
  // The rash of last year has a prescription's section with nothing in it.
  await page.getByRole('checkbox', { name: 'Sore throat since Monday' }).click();
  // count() does not wait, so it is asked only after the click above has proved that the list is
  // drawn.
  assert.equal(await page.getByRole('checkbox', { name: /rash/ }).count(), 0);
  await press(steps, 'Select');
  await button(steps, 'Pay & Confirm').click();
  await answer(steps, 'Pay');
  await heading(steps, 'Payment Successful');
  const { medicineOrders } = await sandbox.world<{ medicineOrders: Record<string, Order> }>();
  // Takes the first document of the first order, and so fails as well when there is no order or
  // nothing is attached to it.
  assert.match(Object.values(medicineOrders)[0].documents[0].key, /^records\/record-/);
});
