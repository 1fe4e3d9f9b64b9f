/*
 * Checks the price, period, lock-in and text helpers of plans in one table. Small builders make
 * plans with just the fields that the helpers read. Each row calls its helper while the table is
 * being built, so one that throws stops the whole file rather than failing its own row; the shared
 * test body then only compares.
 */
import { billingPeriod, bullets, cadence, discountBanner, discountPercent, leadText, lockInNotice, per, planPrice, pricedPeriod } from './planPrice';

/**
 * Only a missing `first` means no discount period: 0 stays a price, which the free first period
 * relies on.
 */
const priced = (recurring: number | string | null, first?: number) =>
  ({ recurringTariffs: { value: recurring }, discountPeriod: first === undefined ? null : { price: first } }) as Parameters<typeof planPrice>[0];
const period = (type: string, intervals?: number) => ({ type, intervals });
/**
 * Without a length the whole period is null, so the notice can name the fee alone or be undefined.
 */
const lockIn = (length?: number, preTerminationFee: number | null = null) =>
  lockInNotice({ lockInPeriod: length === undefined ? null : { id: 1, type: 'MONTHLY', length, price: null, intervals: null }, preTerminationFee });

// (500 - 430) / 500 * 100 comes out in doubles as slightly more than 14, so it isn't taken as
// whole and keeps its decimals: "14.00". 200 and 100 give exactly 50, hence "50". Where the
// recurring price is null, the first price of 299 is dropped too, as there is nothing to compare
// it with.
test.each([
  ['prices as text', planPrice(priced('599.00', 599)), { recurring: 599, price: 599, isDiscounted: false }],
  ['without a discount', planPrice(priced(599)), { recurring: 599, price: 599, isDiscounted: false }],
  ['a first period at the usual price', planPrice(priced(599, 599)), { recurring: 599, price: 599, isDiscounted: false }],
  ['a cheaper first period', planPrice(priced(599, 299)), { recurring: 599, price: 299, isDiscounted: true }],
  ['a free first period', planPrice(priced(599, 0)), { recurring: 599, price: 0, isDiscounted: true }],
  ['a first period before nobody knows what', planPrice(priced(null, 299)), { recurring: undefined, price: undefined, isDiscounted: false }],
  ['a broken percentage', discountPercent(priced(299, 150)), '49.83'],
  ['a whole percentage', discountPercent(priced(200, 100)), '50'],
  ['a percentage that doubles miss', discountPercent(priced(500, 430)), '14.00'],
  ['the banner', discountBanner({ ...priced(200, 100), recurringPeriod: { id: 1, type: 'MONTHLY', length: null, price: null, intervals: 1 } }), 'Enjoy 50% off on your 1st monthly 🎉'],
  ['a month', billingPeriod(period('MONTHLY')), 'month'],
  ['no period without a price', pricedPeriod({ ...priced(null), recurringPeriod: period('MONTHLY') } as never), ''],
  ['three months', billingPeriod(period('MONTHLY', 3)), '3 months'],
  ['no period', [per(billingPeriod(undefined)), per(billingPeriod(period('MONTHLY', 3)), '/ ')], ['', '/ 3 months']],
  ['an unknown period', billingPeriod(period('HALF_YEARLY', 2)), 'half yearly'],
  ['twelve months', cadence(period('MONTHLY', 12)), 'yearly'],
  ['a week', cadence(period('WEEKLY', 1)), 'weekly'],
  ['a month of lock-in', lockIn(1), '1 month lock-in period applies'],
  ['a year of lock-in with a fee', lockIn(12, 500), '12 months lock-in period and pre-termination fee from ₱500 applies'],
  ['a fee alone', lockIn(undefined, 1500), 'pre-termination fee from ₱1,500 applies'],
  ['neither', lockIn(), undefined],
  ['a lead with bullets', [leadText('Day and night.*(Chat*Video)'), bullets('Day and night.*(Chat*Video)')], ['Day and night.', ['Chat', 'Video']]],
  ['a lead alone', [leadText('Day and night.'), bullets('Day and night.')], ['Day and night.', []]],
])('%s', (_, actual, expected) => expect(actual).toEqual(expected));
