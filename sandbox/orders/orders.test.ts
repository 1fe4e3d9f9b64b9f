/*
 * Follows one order through a running sandbox, from the cart and its price to a payment and the
 * answers of two pharmacies. The payment is started by mutation, but its success is written
 * straight into the world as paidAt and paymentId. The steps build on each other: the stock has to
 * run out before the pharmacies answer, and the clock has to pass their waiting time before the
 * stock returns.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { sandbox } from '../testing';

const { ask, later, signIn, turn } = sandbox();

const MARIA = '9175550101';
const now = new Date().toISOString();
/**
 * The pharmacy is the part of the offer's id after the dot, so an id that ends in .vlr gives the
 * branch vlr-makati. centavos is 0, yet the totals below aren't, so they don't come from this
 * field.
 */
const line = (id: string, offerId: string, quantity: number) =>
  ({ id, offerId, quantity, consent: 'remove-item', branchId: `${offerId.split('.')[1]}-makati`, centavos: 0, userId: 'client-maria', createdAt: now, updatedAt: now });

/**
 * Holds the root fields of all three documents; an answer has just the one that its document asks
 * for.
 */
type Answer = {
  pharmacyCheckout: { itemSubTotal: number; amountToPay: number; items: { grandTotal: number }[] };
  initializePaymentMedicineDelivery: { paymentInfo: { transactionId: string }; errors: { message: string }[] };
  pharmaCreateOrderDetails: { successfulOrdersData: object[]; failedOrdersData: { errorMessage: string }[] } | null;
};

const PRICE = 'query ($itemIds: [String!]!, $voucherCode: String) { pharmacyCheckout(itemIds: $itemIds, voucherCode: $voucherCode) { itemSubTotal amountToPay items { grandTotal } } }';
const START = `mutation ($input: PaymentMedicineDeliveryInput) {
  initializePaymentMedicineDelivery(input: $input, destinationInfo: {}, destinationAddress: {}) { paymentInfo { transactionId } errors { message } }
}`;
const CREATED = 'query ($transactionId: String!) { pharmaCreateOrderDetails(transactionId: $transactionId) { successfulOrdersData { orderData { _id } } failedOrdersData { errorMessage } } }';

test('an order costs its lines and its riders, is paid once, and can fail at one pharmacy', async () => {
  const { access_token } = await signIn(MARIA);
  const query = async (document: string, variables: object) => (await ask<Answer>(document, variables, access_token)).data!;
  // Three lines from two pharmacies. Line c stays out of the order, as its id isn't in itemIds.
  await turn('PATCH world', { carts: { [MARIA]: [line('a', 'cetirizine-tablet-10mg-10.vlr', 2), line('b', 'cetirizine-tablet-10mg-10.tala', 1), line('c', 'paracetamol-tablet-500mg-10.vlr', 1)] } });
  const itemIds = ['a', 'b'];
  // 2 × 51.50 + 50.75, and 49 for each rider
  const { pharmacyCheckout: priced } = await query(PRICE, { itemIds });
  // The first pharmacy comes to 103 + 49 = 152 and the second to 50.75 + 49 = 99.75, together
  // 251.75.
  assert.deepEqual([priced.itemSubTotal, priced.amountToPay, priced.items.map(({ grandTotal }) => grandTotal)], [153.75, 251.75, [152, 99.75]]);
  // The voucher takes 50 off the whole: 251.75 becomes 201.75.
  assert.equal((await query(PRICE, { itemIds, voucherCode: 'gamot50' })).pharmacyCheckout.amountToPay, 201.75);

  const { initializePaymentMedicineDelivery: start } = await query(START, { input: { itemIds, method: 'PH_GCASH' } });
  const { transactionId } = start.paymentInfo;
  // The payment has only been started, so there is no paidAt and no pharmacy can have answered.
  assert.equal((await query(CREATED, { transactionId })).pharmaCreateOrderDetails, null);

  // The payment and the missing stock come in one change, so the offer is already out when the
  // wait begins.
  await turn('PATCH world', { medicineOrders: { [transactionId]: { paidAt: Date.now(), paymentId: 'paid' } }, offers: { 'cetirizine-tablet-10mg-10.tala': { isOutOfStock: true } } });
  // Longer than the seeded wait of 3000, so the answers are due before the stock comes back.
  await later(5000);
  // What a pharmacy has again afterwards changes nothing.
  await turn('PATCH world', { offers: { 'cetirizine-tablet-10mg-10.tala': { isOutOfStock: false } } });
  const { pharmaCreateOrderDetails: created } = await query(CREATED, { transactionId });
  // The part whose offer ran out fails, and the other pharmacy's part still succeeds.
  assert.deepEqual([created?.successfulOrdersData.length, created?.failedOrdersData.length], [1, 1]);
});
