/*
 * Feeds stored birthdays to `storedDay`: 16:00 UTC on 6 March gives 7 March, as Manila is eight
 * hours ahead.
 */
import { storedDay } from './dates';

test.each([
  ['1990-03-07', '1990-03-07'],
  ['03/07/1990', '1990-03-07'],
  ['3-07-1990', '1990-03-07'],
  ['1990-03-07T00:00:00.000Z', '1990-03-07'],
  ['1990-03-06T16:00:00.000Z', '1990-03-07'],
  ['unknown', undefined],
  ['', undefined],
])('a birthday stored as "%s" is the day %s', (stored, day) => expect(storedDay(stored)?.toISOString()).toBe(day && `${day}T00:00:00.000Z`));
