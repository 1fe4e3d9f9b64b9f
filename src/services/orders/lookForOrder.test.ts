import type { CreatedOrders } from '../../graphql/pharmacyCheckoutQueries';
import { linesIn } from './lookForOrder';

const lines = [
  { id: 'a', sku: 'paracetamol', quantity: 2 },
  { id: 'b', sku: 'amoxicillin', quantity: 1 },
  { id: 'c', sku: 'ibuprofen', quantity: 1 },
  { id: 'd', sku: 'ibuprofen', quantity: 2 },
];
const item = (_id: string, quantity: number) => ({ sku: { _id }, quantity });
const created = (taken: object[], declined: object[]) =>
  ({ successfulOrdersData: [{ orderData: { items: taken } }], failedOrdersData: [{ items: declined }] }) as unknown as CreatedOrders;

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
