/*
 * Checks how an order that was begun is matched with what the backend tells of it. The first table
 * calls `linesIn` directly, to see which lines a transaction covered. The second goes through
 * `lookForOrder` with a mocked client, to see when a transaction counts as withdrawn as a whole.
 */
import type { CreatedOrders } from '../../graphql/pharmacyCheckoutQueries';
import { client } from '../client';
import { Refused } from '../failure';
import { linesIn, lookForOrder } from './lookForOrder';

jest.mock('../client', () => ({ client: { query: jest.fn() } }));

/**
 * The last two share a medicine and differ only in quantity, so that the matching has to choose
 * between them.
 */
const lines = [
  { id: 'a', sku: 'paracetamol', quantity: 2 },
  { id: 'b', sku: 'amoxicillin', quantity: 1 },
  { id: 'c', sku: 'ibuprofen', quantity: 1 },
  { id: 'd', sku: 'ibuprofen', quantity: 2 },
];
const item = (_id: string, quantity: number) => ({ sku: { _id }, quantity });
const created = (taken: object[], declined: object[]) =>
  ({ successfulOrdersData: [{ orderData: { items: taken } }], failedOrdersData: [{ items: declined }] }) as unknown as CreatedOrders;

// Exact quantities are matched first: two of ibuprofen go to `d`, though `c` comes earlier in the
// list. Only then does the medicine alone suffice, as for three of paracetamol. The order's own
// items count only where the pharmacies' answer holds none; otherwise the ibuprofen in both would
// be found twice and claim `d` too.
test.each([
  ['some of the lines', created([item('amoxicillin', 1)], []), null, ['b']],
  ['one that was turned down', created([item('paracetamol', 2)], [item('amoxicillin', 1)]), null, ['a', 'b']],
  ['something else beside', created([item('amoxicillin', 1), item('cetirizine', 1)], []), null, ['b']],
  ['a quantity that another phone has changed', created([item('paracetamol', 3)], []), null, ['a']],
  ['one of two lines with the same medicine', created([item('ibuprofen', 1)], []), [item('ibuprofen', 1)], ['c']],
  ['the second of them, by its quantity', created([item('ibuprofen', 2)], []), null, ['d']],
  ['both, of which one was changed', created([item('ibuprofen', 3), item('ibuprofen', 1)], []), null, ['c', 'd']],
  ['no answer of the pharmacies yet', undefined, [item('paracetamol', 2)], ['a']],
  ['no list', undefined, null, []],
])('a transaction with %s', (_, answer, items, ids) => expect(linesIn(answer, items, lines)).toEqual(ids));

test.each<[string, Record<string, string>, object[], boolean]>([
  ['the only one', { a: 'withdraw' }, [], true],
  ['one of two', { a: 'withdraw', b: 'new' }, [], false],
  ['both', { a: 'withdraw', b: 'withdraw' }, [], true],
  ['what a pharmacy had left of it', { a: 'withdraw' }, [{ items: [] }], false],
  ['nothing, and the backend doesn’t speak of the order', { a: 'refused' }, [], false],
])('of an order’s pharmacies the person has withdrawn %s', async (_, statuses, failedOrdersData, isWithdrawn) => {
  // The transaction shows its orders as they were made.
  const orderStatusTimeline = [{ status: 'new', createdAt: '2026-01-05T10:00:00Z' }];
  const successfulOrdersData = Object.keys(statuses).map((_id) => ({ orderData: { _id, orderStatusTimeline } }));
  // One mock serves both questions: with an `orderId` it answers for that order, without one for
  // the transaction. Only the former ever shows a withdrawal.
  jest.mocked(client.query).mockImplementation((async ({ variables }: { variables: { orderId?: string } }) => {
    if (!variables.orderId) return { data: { pharmaCreateOrderDetails: { successfulOrdersData, failedOrdersData } } };
    const status = statuses[variables.orderId];
    // An order that can't be read must count as not withdrawn, and not make the whole search fail.
    if (status === 'refused') throw new Refused();
    return { data: { pharmaOrderDetails: { pharmacyDetails: { orderStatusTimeline: [{ status, createdAt: '2026-01-05T10:05:00Z' }, ...orderStatusTimeline] } } } };
  }) as never);
  // Being paid already, it leads straight to its own transaction, without a search through the
  // lists of orders.
  const started = { kind: 'medicines', id: 's', owner: 'maria', at: Date.now(), method: 'CARD', amount: 100, digest: '', lines: [], transactionId: 't', isPaid: true } as const;
  expect((await lookForOrder(started)).placed).toMatchObject([{ id: 't', isWithdrawn }]);
});
