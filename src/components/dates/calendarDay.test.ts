import { calendarDay, today } from './calendarDay';

it('keeps the day of the phone’s calendar, whatever the hour', () => {
  const early = new Date(2024, 4, 20, 0, 30);
  const late = new Date(2024, 4, 20, 23, 30);
  expect([today(early), today(late)].map((day) => day.toISOString())).toEqual(Array(2).fill('2024-05-20T00:00:00.000Z'));
});

it('ends a month that is too short at its last day', () => {
  expect(calendarDay(2024, 1, 31).toISOString()).toBe('2024-02-29T00:00:00.000Z');
  expect(calendarDay(2023, 1, 29).toISOString()).toBe('2023-02-28T00:00:00.000Z');
});
