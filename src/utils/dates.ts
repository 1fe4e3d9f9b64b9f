import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);

/** The patterns in which dates show. */
export type DatePattern =
  | 'MMMM DD, YYYY'
  | 'MMMM DD, YYYY | hh:mm A'
  | 'MMMM D, YYYY h:mm A'
  | 'dddd MMM DD, YYYY | hh:mm A'
  | 'MMMM D, YYYY'
  | 'dddd, MMMM D, YYYY h:mm A'
  | 'dddd MMM DD, YYYY | h:mm A'
  | 'dddd MMM D, YYYY | h:mm A'
  | 'MMM DD, YYYY'
  | 'MMM D, YYYY'
  | 'MM/DD/YYYY'
  | 'M-DD-YYYY'
  | 'MMDDYYYY'
  | 'MMM DD'
  | 'MM/YY'
  | 'ddd, MMM-D'
  | 'MMM-D,YYYY | h:mm A'
  | 'MMM D, YYYY h:mm A'
  | 'h:mm A';

type Moment = Date | string | number | null | undefined;

/** A moment by the phone's clock; nothing for what isn't a date. */
export function formatDate(moment: Moment, pattern: DatePattern): string {
  const date = dayjs(moment ?? null);
  return date.isValid() ? date.format(pattern) : '';
}

/** A calendar day that is kept as 00:00 UTC, such as a birthday: the same day in every time zone. */
export function formatDay(day: Moment, pattern: DatePattern): string {
  const date = dayjs.utc(day ?? null);
  return date.isValid() ? date.format(pattern) : '';
}

/** A calendar day as the backend takes it for a new account: 3-07-1990 is 7 March. */
export const writeDay = (day: Moment) => formatDay(day, 'M-DD-YYYY');

/** The Philippines keep one time all year. */
const MANILA = 8;

/** A moment by the clock of the Philippines, where the doctors are. */
export const inManila = (moment: Moment) => dayjs.utc(moment ?? null).add(MANILA, 'hour');

/** Whether the phone shows another time than the doctors' clocks. */
export const isAbroad = (moment?: Moment) => dayjs(moment ?? undefined).utcOffset() !== MANILA * 60;

/** Some records have the year last: "03/07/1990". Read as it stands, such a day would begin by the phone's clock. */
const yearLast = /^(\d{1,2})\D(\d{1,2})\D(\d{4})$/;

/** A stored birthday as a calendar day at 00:00 UTC. One with a time is the day on which it falls in the Philippines. */
export function storedDay(birthday: string | null | undefined): Date | undefined {
  const moment = dayjs.utc(birthday?.replace(yearLast, '$3-$1-$2') ?? null);
  if (!birthday || !moment.isValid()) return undefined;
  return (birthday.includes('T') ? inManila(birthday) : moment).startOf('day').toDate();
}

/** Whichever zone each is written in. What nobody can read is no moment. */
export const isSameMoment = (one: string | null | undefined, other: string | null | undefined): boolean => Date.parse(one ?? '') === Date.parse(other ?? '');
