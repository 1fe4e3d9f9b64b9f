import { inManila } from '../../../utils/dates';
import { DATE } from './freeTimes';

const at = (date: string) => inManila(`${date}T00:00:00+08:00`);

export const today = () => inManila(new Date()).format(DATE);

/** The two lines of a date's chip: "Today" or "MON", and "05 Mar". */
export const dateChip = (date: string): [string, string] => [
  date === today() ? 'Today' : at(date).format('ddd').toUpperCase(),
  at(date).format('DD MMM'),
];

/** "09:30 am" */
export const timeChip = (time: string): string => at(`2000-01-01`).hour(Number(time.slice(0, 2))).minute(Number(time.slice(3))).format('hh:mm a');

/** "Today, 9:30 am", "Tomorrow, 9:30 am" or "Fri 05 Mar, 9:30 am", by the doctor's clock. */
export function nearDay(moment: string): string {
  const time = inManila(moment);
  const days = { [today()]: 'Today', [inManila(new Date()).add(1, 'day').format(DATE)]: 'Tomorrow' };
  return `${days[time.format(DATE)] ?? time.format('ddd DD MMM')}, ${time.format('h:mm a')}`;
}
