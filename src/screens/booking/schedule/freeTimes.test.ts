/*
 * Checks how a raw schedule becomes dates, times and a next free time. The tests share four days
 * that differ in one respect each: no slots, a taken and a free slot, a hidden day, and a hidden
 * slot.
 */
import { datesOnOffer, nextFree, type Schedule, slotsOn } from './freeTimes';

const slot = (start: string, isAvailable = true, render = true) => ({ start, end: start, isAvailable, render });
const day = (date: string, morning: ReturnType<typeof slot>[], render = true) => ({
  date: `${date}T00:00:00+08:00`, day: '', render, greyedOut: false, morning, afternoon: [], evening: null,
});

// The backend may write a slot in any zone.
const schedule: Schedule = {
  doctorId: 'd1',
  days: 4,
  schedules: [
    day('2026-02-26', []),
    day('2026-02-27', [slot('2026-02-27T01:00:00Z', false), slot('2026-02-27T09:30:00+08:00')]),
    day('2026-02-28', [slot('2026-02-28T09:00:00+08:00')], false),
    day('2026-03-01', [slot('2026-03-01T09:00:00+08:00', true, false)]),
  ],
};

test('consecutive dates run from the first with times, over the end of the month; the doctor’s free days are closed', () => {
  // The 26th has no slots, so the four days count from the 27th and run past the last one listed.
  // 1 March stays open although its only slot is hidden: a day needs slots, shown or not.
  expect(datesOnOffer(schedule)).toEqual([
    { date: '2026-02-27', disabled: false },
    { date: '2026-02-28', disabled: true },
    { date: '2026-03-01', disabled: false },
    { date: '2026-03-02', disabled: true },
  ]);
  const undated = { ...day('2026-02-27', [slot('2026-02-27T01:00:00Z')]), date: null };
  for (const none of [null, { ...schedule, schedules: [undated] }, { ...schedule, days: null }, { ...schedule, schedules: [] }, { ...schedule, schedules: [day('2026-02-26', [])] }]) {
    expect(datesOnOffer(none)).toEqual([]);
  }
});

test('times are the doctor’s, whatever the phone’s zone; hidden ones don’t count', () => {
  // 01:00Z is 09:00 in Manila.
  expect(slotsOn('2026-02-27', schedule).morning).toEqual([{ time: '09:00', available: false }, { time: '09:30', available: true }]);
  expect(slotsOn('2026-03-01', schedule).morning).toEqual([]);
  // The 09:00 is taken, so the next one comes back, written as the backend wrote it.
  expect(nextFree(schedule)).toBe('2026-02-27T09:30:00+08:00');
});
