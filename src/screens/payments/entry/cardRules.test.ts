/*
 * Pins the rules for typed card fields: the expiry text after a change, the last day a card is
 * good, and the number's groups and completeness.
 */
import dayjs from 'dayjs';

import { cardStatus, expiryEntry, groupNumber, isExpiryValid } from './cardRules';

// A row holds the field before, the text the input reports and the text kept. "12" after "1" gains
// a slash, but "12" after "12/" means the slash was deleted, so "1" is left.
test.each([
  ['', '2', ''],
  ['0', '02', '02/'],
  ['1', '13', '1'],
  ['0', '00', '0'],
  ['1', '12', '12/'],
  ['12/', '12', '1'],
  ['12/', '12/2', '12/2'],
  ['12/2', '12/28', '12/28'],
  ['', '12/2028', '12/28'],
  ['', '1228', '12/28'],
  ['', '13/28', '13/28'],
])('the expiry "%s" becomes, with "%s" typed, "%s"', (before, text, after) => {
  expect(expiryEntry(before, text)).toBe(after);
});

// The limit for 12/26 is 1 January 2027, and the comparison is strict: that day still passes, the
// next doesn't.
test.each([
  ['12/26', '2026-12-23', true],
  ['12/26', '2027-01-01', true],
  ['12/26', '2027-01-02', false],
  ['11/26', '2026-12-23', false],
  ['12/2', '2026-12-23', false],
  ['13/28', '2026-12-23', false],
])('a card of %s is good on %s: %s', (expiry, day, good) => {
  expect(isExpiryValid(expiry, dayjs(day))).toBe(good);
});

test('numbers are grouped by their brand, and judged as soon as they can not become right', () => {
  const status = (number: string, cvv = '') => cardStatus({ number, cvv, expiry: '' });
  expect(groupNumber('4111111111111111', status('4111').gaps)).toBe('4111 1111 1111 1111');
  expect(groupNumber('378282246310005', status('3782').gaps)).toBe('3782 822463 10005');
  expect(status('4111 1111 1111 1111', '123')).toMatchObject({ brand: 'visa', numberComplete: true, cvvComplete: true });
  expect(status('4111 1111 1111 1112')).toMatchObject({ numberComplete: false });
  expect(status('9999')).toMatchObject({ numberWrong: true });
  // Three digits complete a Visa's code, but this brand's has four.
  expect(status('378282246310005', '123')).toMatchObject({ cvvComplete: false, codeLength: 4 });
});
