/** The first moment of a calendar day in UTC: how dates without a time of day are kept and sent. A day past the month's end becomes its last. */
export function calendarDay(year: number, month: number, day: number): Date {
  return new Date(Date.UTC(year, month, Math.min(day, daysIn(year, month))));
}

export function daysIn(year: number, month: number): number {
  return new Date(Date.UTC(year, month + 1, 0)).getUTCDate();
}
