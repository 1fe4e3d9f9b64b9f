/*
 * Checks that too late a February day becomes 29 in 2024, 28 in 2023.
 */
import { calendarDay } from './calendarDay';

it('ends a month that is too short at its last day', () => {
  expect(calendarDay(2024, 1, 31).toISOString()).toBe('2024-02-29T00:00:00.000Z');
  expect(calendarDay(2023, 1, 29).toISOString()).toBe('2023-02-28T00:00:00.000Z');
});
