import type { GetDoctorAvailableScheduleQuery } from '../../../graphql/DoctorQueries.generated';
import { inManila, isSameMoment } from '../../../utils/dates';

export type Schedule = NonNullable<GetDoctorAvailableScheduleQuery['getDoctorAvailableSchedule']>;

const periods = ['morning', 'afternoon', 'evening'] as const;
export type Period = (typeof periods)[number];

export type DateEntry = { date: string; disabled: boolean };
/** `time`: "HH:mm" by the doctor's clock. */
export type SlotEntry = { time: string; available: boolean };

export const DATE = 'YYYY-MM-DD';

const dayOf = (date: string | null | undefined) => (date ?? '').slice(0, DATE.length);

const isMoment = (date: string | null) => !Number.isNaN(Date.parse(date ?? ''));

/** Days and times that nobody can read are none. */
const eligibleDays = ({ schedules }: Schedule) => (schedules ?? []).filter((day) => day.render && isMoment(day.date) && periods.some((period) => day[period]?.length));

/** Consecutive dates from the first on which the doctor sees patients. */
export function datesOnOffer(schedule: Schedule | null | undefined): DateEntry[] {
  const days = schedule ? eligibleDays(schedule) : [];
  if (!days.length) return [];
  const open = new Set(days.map(({ date }) => dayOf(date)));
  const [first] = open;
  return Array.from({ length: schedule?.days ?? 0 }, (_, index) => {
    // Counted at noon UTC, where a day more is the next day in every zone.
    const date = new Date(Date.parse(`${first}T12:00:00Z`) + index * 24 * 3_600_000).toISOString().slice(0, DATE.length);
    return { date, disabled: !open.has(date) };
  });
}

/** The times that the person has reserved, or may have, count as free: they are taken by nobody else. */
export function withOwn(schedule: Schedule | null | undefined, own: readonly string[]): Schedule | null | undefined {
  if (!schedule || own.length === 0) return schedule;
  const free = <Slot extends { start: string | null; isAvailable: boolean | null }>(slots: readonly Slot[] | null) =>
    slots?.map((slot) => (own.some((start) => isSameMoment(start, slot.start)) ? { ...slot, isAvailable: true } : slot)) ?? null;
  const schedules = schedule.schedules?.map((day) => ({ ...day, morning: free(day.morning), afternoon: free(day.afternoon), evening: free(day.evening) }));
  return { ...schedule, schedules: schedules ?? null };
}

export function slotsOn(date: string | undefined, schedule: Schedule | null | undefined): Record<Period, SlotEntry[]> {
  const day = schedule && eligibleDays(schedule).find((one) => dayOf(one.date) === date);
  const entries = (period: Period) =>
    (day?.[period] ?? []).filter(({ start, render }) => render && isMoment(start)).map(({ start, isAvailable }) => ({ time: inManila(start).format('HH:mm'), available: isAvailable === true }));
  return { morning: entries('morning'), afternoon: entries('afternoon'), evening: entries('evening') };
}

/** When the doctor can be had first; nothing when all is taken. */
export function nextFree(schedule: Schedule | null | undefined): string | undefined {
  const slots = schedule ? eligibleDays(schedule).flatMap((day) => periods.flatMap((period) => day[period] ?? [])) : [];
  return slots.find(({ start, render, isAvailable }) => render && isAvailable && isMoment(start))?.start ?? undefined;
}
