/*
 * Checks the text, money, date, file and name helpers, mostly through one table of label, result
 * and expected value. The results are computed while the table is built, before any test runs, so
 * a helper that throws there stops the whole file instead of failing its own row. The address
 * check and the date that depends on the clock have tests of their own.
 */
import { handleCardDisplay } from './cards';
import {
  ageRestriction,
  capitalizeFirstLetter,
  emailValidator,
  getLatestDate,
  getStringValInParenThesis,
  isFastPass,
  numberFormat,
  obscureEmail,
  phoneNumberFormat,
  separateText,
  subscriptionRecurringType,
  urlAvatarGenerator,
} from './CommonUtils';
import { formatDate, formatDay } from './dates';
import { asUpload, isLessThanTheMB, kbToMb } from './fileUtils';
import { asWritten, peso, pesoOrFree } from './money';
import { fullName } from './names';

/**
 * Without an argument the key is there but undefined. That date becomes NaN, the maximum of all is
 * then NaN too, and indexOf never finds NaN, so no element comes back.
 */
const at = (timestamp?: string) => ({ timestamp });

// Some rows pin down edges. The mark `first` tells two equal dates apart: the earlier element
// wins. "élan" stays small because only a to z are raised. The bracket pattern is greedy but stops
// at a line's end, so it keeps the inner "(free)" and leaves out the terms below. 16:30 UTC is
// already 00:30 of the next day in Manila, whereas a birthday keeps its day. The avatar row
// compares only what follows "/api/", so the configured host doesn't matter.
it.each<[string, unknown, unknown]>([
  ['thousands', numberFormat(1499), '1,499'],
  ['a million', numberFormat('1000000'), '1,000,000'],
  ['thousands with decimals', numberFormat(1234.5678), '1,234.5678'],
  ['a photo to send', asUpload({ uri: 'file:///cache/a.b/IMG_1.JPG' }), { uri: 'file:///cache/a.b/IMG_1.JPG', name: 'IMG_1.JPG', type: 'image/jpeg' }],
  ['a file whose type only the phone knows', asUpload({ uri: 'content://7', name: 'scan', mimeType: 'application/pdf' }).type, 'application/pdf'],
  ['a file of no known type', asUpload({ uri: 'file:///cache/x.abc' }).type, 'application/octet-stream'],
  ['no number', numberFormat(null), null],
  ['an amount', peso(12.5), '₱12.50'],
  ['an amount as text', peso('1500'), '₱1500.00'],
  ['no amount', peso(undefined), ''],
  ['a price as it came', asWritten('₱', '1500'), '₱1500'],
  ['a price that is missing', asWritten('₱', null), ''],
  ['a broken amount', pesoOrFree('abc'), ''],
  ['no fee', pesoOrFree(0), 'FREE'],
  ['a fee', pesoOrFree(49), '₱49.00'],
  ['words', capitalizeFirstLetter('  maria de la cruz, élan McDoe'), '  Maria De La Cruz, élan McDoe'],
  ['no words', capitalizeFirstLetter(undefined), ''],
  ['a name with gaps', fullName(' Dr.', 'Ana', null, ' ', 'Cruz '), 'Dr. Ana Cruz'],
  ['a tagline', separateText('Stay well * (a*b)', '*'), 'Stay well '],
  ['pieces in brackets', getStringValInParenThesis('Plan (2 visits*(free) lab)'), ['2 visits', '(free) lab']],
  ['pieces above other brackets', getStringValInParenThesis('Plan (2 visits*lab)\n(See our terms)'), ['2 visits', 'lab']],
  ['no brackets', getStringValInParenThesis('Plan)('), []],
  ['a month', subscriptionRecurringType('Monthly', 1), 'month'],
  ['months', subscriptionRecurringType('monthly', 3), '3 months'],
  ['weeks', subscriptionRecurringType('weekly', 2), '2 weeks'],
  ['another period', subscriptionRecurringType('Yearly', 2), 'Yearly'],
  ['no period', subscriptionRecurringType(undefined), undefined],
  ['an address', obscureEmail('maria@mail.example'), 'm****@mail.example'],
  ['a short address', obscureEmail('m@mail.example'), 'm@mail.example'],
  ['no address', obscureEmail(null), ''],
  ['a phone number', phoneNumberFormat('9171234567'), '917 123 4567'],
  ['a short phone number', phoneNumberFormat('917123456'), '917123456'],
  ['a card number', handleCardDisplay('4111 11111111 1111'), '4111 1111 1111 1111'],
  ['the start of a card number', handleCardDisplay('41111'), '4111 1'],
  ['the limit of a file', isLessThanTheMB(5_000_000, 5), false],
  ['kilobytes', [kbToMb(999), kbToMb(1234), kbToMb(1500)], [1, 1.23, 1.5]],
  ['a fast-pass room', [isFastPass('FASTPASS_VROOM'), isFastPass(null)], [true, false]],
  ['an evening in Manila', formatDate('2026-03-01T16:30:00Z', 'MMMM DD, YYYY | hh:mm A'), 'March 02, 2026 | 12:30 AM'],
  ['a birthday', formatDay('1992-02-29T00:00:00.000Z', 'MMM DD, YYYY'), 'Feb 29, 1992'],
  ['no date', [formatDate(null, 'MMM D, YYYY'), formatDate(undefined, 'MMM D, YYYY'), formatDay('soon', 'MMM D, YYYY')], ['', '', '']],
  ['the latest of equal dates', getLatestDate([at('2026-01-01'), { ...at('2026-02-01'), first: true }, at('2026-02-01')], 'timestamp'), { ...at('2026-02-01'), first: true }],
  ['dates with one missing', getLatestDate([at('2026-01-01'), at()], 'timestamp'), undefined],
  ['no dates', getLatestDate([], 'length' as never), undefined],
  ['an initial’s picture', urlAvatarGenerator('Ana & Co').split('/api/')[1], '?background=%23CDDEF8&color=%23FFFFFF&name=Ana%20%26%20Co&length=1'],
])('formats %s', (_, result, expected) => expect(result).toEqual(expected));

// Quotes allow a space before the @, and an IP address needs its square brackets. "ana@mail" fails
// because the domain needs a dot and an ending of two letters or more; the last row fails because
// the pattern is anchored at both ends.
it.each([
  ['', true],
  ['ana.cruz@mail.example', true],
  ['"ana cruz"@mail.example', true],
  ['ana@[10.0.0.1]', true],
  ['ana@mail', false],
  ['ana..cruz@mail.example', false],
  ['ana cruz@mail.example', false],
  ['ana@mail.example ', false],
])('checks the address "%s"', (text, valid) => expect(emailValidator(text)).toBe(valid));

// Needs a time zone at least four hours ahead of UTC: at UTC+8 the clock reads 04:00 on February
// 29. Eighteen years earlier there was no such day, so dayjs falls back to February 28, 2006.
it('counts years back from the phone’s day, whatever day it is in UTC', () => {
  jest.useFakeTimers({ now: new Date('2024-02-28T20:00:00Z') });
  expect([ageRestriction(0), ageRestriction(18)].map((day) => day.toISOString())).toEqual(['2024-02-29T00:00:00.000Z', '2006-02-28T00:00:00.000Z']);
  jest.useRealTimers();
});
