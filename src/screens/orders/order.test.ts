/*
 * Checks readOrder with small made-up orders: which lines and amount it picks for a status, when
 * it calls an order adjusted, and what it says of refunds.
 */
import { readOrder } from './order';

/**
 * One piece at 10, with the id doubling as the name.
 */
const line = (id: string) => ({ quantity: 1, sku: { _id: id, skuPrice: 10 }, product: { productName: id } });
/**
 * The ordered total is 20 and the packed one 15, so the amount tells which source was read. The
 * item discount of '0.00' must give way to '5.00'.
 */
const order = (status: string, received: string[], grandTotal = 15) =>
  readOrder({
    pharmacyDetails: {
      _id: 'o1',
      items: [line('a'), line('b')],
      total: 20,
      arrival: null,
      destinationInfo: { firstName: 'Ana', lastName: null, instruction: null },
      destinationAddress: null,
      orderStatusTimeline: [{ status, createdAt: '2026-01-05T10:00:00Z' }, { status: 'paid', createdAt: null }],
      fulfillments: [{ store: { partner: { alias: 'Botika' } }, fulfilledTotal: 15, fulfilledItems: received.map(line) }],
    },
    transactionDetails: { _id: 't1', paymentReferenceId: 'T-1', createdAt: null, voucher: null, data: { perStore: { grandTotal, discounts: { item: '0.00' }, discount: '5.00' } } },
    paymentDetails: null,
  });

// Columns are status, packed ids, expected ids, amount and isAdjusted; a and b are what was
// ordered. Packing b before a is no adjustment.
test.each([
  ['new', ['a', 'c'], ['a', 'b'], 20, false],
  ['in_transit', ['a', 'c'], ['a', 'c'], 15, true],
  ['in_transit', ['a', 'b', 'c'], ['a', 'b', 'c'], 15, true],
  ['completed', ['a', 'b'], ['a', 'b'], 15, false],
  ['completed', ['b', 'a'], ['b', 'a'], 15, false],
  ['completed', ['a'], ['a'], 15, true],
])('an order that is %s, packed as %s', (status, received, shown, amount, isAdjusted) => {
  const read = order(status, received);
  expect(read.lines.map(({ sku }) => sku?._id)).toEqual(shown);
  expect(read).toMatchObject({ status, receiver: 'Ana', notes: '', amount, isAdjusted, itemDiscount: '5.00' });
});

// Both orders are withdrawn; just the grand total differs, 0 against 15.
test('an order that cost nothing promises no money back', () => {
  expect(order('withdraw', [], 0)).toMatchObject({ isFree: true, look: { text: 'You have successfully withdrawn your order', isRefunded: false } });
  expect(order('withdraw', []).look).toMatchObject({ isRefunded: true });
});
