/*
 * Checks that the end date is named only when the paid time runs beyond today.
 */
import { lossText } from './lossText';

// With the clock at 04:00 UTC, an expiry at 12:00 that day is still ahead, yet falls on today.
jest.useFakeTimers({ now: new Date('2026-12-24T04:00:00Z') });

const ENDS = 'Essential 399 ends today with all that it includes.';

test.each([
  ['paid for longer', '2027-01-11T04:00:00Z', `${ENDS} It would have been valid until January 11, 2027.`],
  ['paid until tonight', '2026-12-24T12:00:00Z', ENDS],
  ['late', '2026-12-22T04:00:00Z', ENDS],
  ['without an end', null, ENDS],
])('a plan %s', (_, expiry, expected) => expect(lossText({ expiry, subscriptionPlan: { name: 'Essential 399' } as never })).toBe(expected));
