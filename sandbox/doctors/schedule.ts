/*
 * Turns a doctor's weekly hours into half-hour slots for the coming days. Nothing is stored but
 * the reservations: slots are worked out anew on each request, from the hours, a sequence of
 * chances for that doctor and day, and the taken slots. Finding a single slot goes through the
 * same calculation, so it agrees with the schedule shown.
 */
import { now, world } from '../world';
import { chanceOf } from '../chance';
import type { Doctor } from './roster';

const DAYS = 14;
const DAY = 24 * 3_600_000;
const SLOT = 30 * 60_000;
/** The Philippines have one time, without summer time. */
const ZONE = '+08:00';
/**
 * The offset of ZONE in milliseconds; the two have to change together.
 */
const AHEAD = 8 * 3_600_000;

declare module '../world' {
  interface World {
    /** Half hours that somebody has reserved, by doctor and start: `{ "<doctor> 2026-03-05T01:30:00.000Z": "who" }`. */
    takenSlots: Record<string, string>;
  }
}

/**
 * The start is written in UTC with milliseconds. A reservation has to be stored under exactly this
 * key, or the slot stays free.
 */
export const slotKey = (doctorId: string, start: number) => `${doctorId} ${new Date(start).toISOString()}`;

type Slot = { start: string; end: string; render: boolean; isAvailable: boolean };

/**
 * Moves the time ahead and reads it as UTC, which gives the Philippine date whatever zone the
 * server runs in: 17:00 UTC is already 01:00 of the next day.
 */
const dayOf = (time: number) => new Date(time + AHEAD).toISOString().slice(0, 10);
const clockOf = (time: number) => new Date(time + AHEAD).toISOString().slice(11, 19);
const text = (time: number) => `${dayOf(time)}T${clockOf(time)}${ZONE}`;

function slotsOf(doctor: Doctor, date: string, weekday: string): Slot[] {
  const chance = chanceOf(`${doctor.id} ${date}`);
  return doctor.schedules
    .filter(({ day }) => day === weekday)
    .flatMap(({ start, end }) => {
      const [first, last] = [start, end].map((time) => Date.parse(`${date}T${time}:00${ZONE}`));
      // Whole half hours only: 08:00 to 12:30 is 270 minutes and gives 9 slots, the last beginning
      // at 12:00.
      return Array.from({ length: Math.floor((last - first) / SLOT) }, (_, index) => {
        const begins = first + index * SLOT;
        // The chance is drawn before the reservation is looked up. The other way round, a taken
        // slot would skip its draw and shift the availability of the slots after it.
        return { start: text(begins), end: text(begins + SLOT), render: begins > now(), isAvailable: chance() > 0.25 && !(slotKey(doctor.id, begins) in world.takenSlots) };
      });
    });
}

/** The doctor's free and taken half hours of the next two weeks, from the weekly hours. */
export function availableSchedule(doctor: Doctor) {
  const schedules = Array.from({ length: DAYS }, (_, index) => {
    const date = dayOf(now() + index * DAY);
    // A bare date is read as midnight UTC, so the weekday is formatted in UTC too; a zone to the
    // west would give the day before.
    const weekday = new Date(date).toLocaleDateString('en', { weekday: 'long', timeZone: 'UTC' });
    const slots = slotsOf(doctor, date, weekday);
    // Sorts by the hour in the start text, with the lower bound included and the upper not, so a
    // slot at 12:00 belongs to the afternoon.
    const between = (from: number, to: number) => slots.filter(({ start }) => Number(start.slice(11, 13)) >= from && Number(start.slice(11, 13)) < to);
    return {
      date: `${date}T00:00:00${ZONE}`,
      day: weekday,
      render: slots.some(({ render }) => render),
      greyedOut: !slots.some(({ render, isAvailable }) => render && isAvailable),
      morning: between(0, 12),
      afternoon: between(12, 18),
      evening: between(18, 24),
    };
  });
  return { doctorId: doctor.id, days: DAYS, schedules };
}

/** The doctor's slot that begins then, taken or not. */
export const findSlot = (doctor: Doctor, start: number): Slot | undefined =>
  availableSchedule(doctor)
    .schedules.flatMap(({ morning, afternoon, evening }) => [...morning, ...afternoon, ...evening])
    .find((slot) => slot.render && Date.parse(slot.start) === start);
