/*
 * Checks which status an order shows when its timeline is unsorted, holds two entries for one
 * moment, or is empty.
 */
import { mapOrders } from './orderStatus';

const order = (...times: [status: string, createdAt: string][]) => ({
  pharmacyDetails: { _id: 'o1', orderStatusTimeline: times.map(([status, createdAt]) => ({ status, createdAt })), fulfillments: [{ store: { alias: 'Botika' } }] },
});
/**
 * 18:00 at +08:00 is 10:00 in UTC, so the second case below compares two equal moments.
 */
const [ten, five] = ['2026-01-05T10:00:00Z', '2026-01-05T10:05:00Z'];

test.each([
  ['the latest entry counts, wherever it stands', order(['in_progress', five], ['new', ten]), ['in_progress']],
  ['the first of two at one moment, in whatever zone it is written', order(['new', '2026-01-05T18:00:00+08:00'], ['in_progress', ten]), ['new']],
  ['no status yet', order(), []],
])('%s', (_, given, statuses) => expect(mapOrders(given).map(({ status }) => status)).toEqual(statuses));
