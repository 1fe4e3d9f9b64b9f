/*
 * Checks that begun orders are found by their cart lines, and that changes made at the same time
 * all hold.
 */
import { startedOrders } from './startedOrders';

const started = (id: string, ...itemIds: string[]) => ({ id, itemIds, needsPage: false, before: [] });
const idsOf = async (...itemIds: string[]) => (await startedOrders.of(itemIds)).map(({ id, transactionId }) => [id, transactionId]);

test('an order that has begun is found by any of its lines until it is over', async () => {
  // Neither add waits for the other: change() queues them, so the second reads what the first has
  // stored.
  await Promise.all([startedOrders.add(started('one', 'a', 'b')), startedOrders.add(started('two', 'b', 'c'))]);
  await Promise.all([startedOrders.answer('one', 'T-1'), startedOrders.remove('two')]);
  expect([await idsOf('b', 'x'), await idsOf('c')]).toEqual([[['one', 'T-1']], []]);
  await startedOrders.forget();
  expect(await idsOf('a')).toEqual([]);
});
