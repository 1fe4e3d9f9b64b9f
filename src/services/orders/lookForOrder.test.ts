import { isMadeOf } from './lookForOrder';

const lines = [{ id: 'a', sku: 'paracetamol', quantity: 2 }, { id: 'b', sku: 'amoxicillin', quantity: 1 }];
const item = (_id: string, quantity: number) => ({ sku: { _id }, quantity });

test.each([
  ['one pharmacy’s part', [item('amoxicillin', 1)], true],
  ['the whole order', [item('amoxicillin', 1), item('paracetamol', 2)], true],
  ['something else beside', [item('amoxicillin', 1), item('cetirizine', 1)], false],
  ['another quantity', [item('paracetamol', 1)], false],
  ['nothing', [], false],
  ['no list', null, false],
])('an order with %s', (_, items, isIt) => expect(isMadeOf(items, lines)).toBe(isIt));
