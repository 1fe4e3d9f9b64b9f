/*
 * Holds a fixed table of how busy each day of the week is and presents it in two ways. proTips
 * turns it into sentences with a picture address per day, and patientVolume draws the picture for
 * that address as an SVG bar chart. The day's name links the two, so it must stay the same in
 * both.
 */
import { word } from '../signs';

/** Every two hours from 8 in the morning: how many patients wait. */
const days: [day: string, patients: number[], busy: string, quiet: string][] = [
  ['Monday', [9, 10, 7, 3, 4, 5], 'from 8 to 11 in the morning', 'after 2 in the afternoon'],
  ['Tuesday', [3, 6, 10, 7, 5, 4], 'around noon', 'before 9 in the morning'],
  ['Wednesday', [7, 10, 8, 6, 3, 3], 'from 9 to 11 in the morning', 'after 3 in the afternoon'],
  ['Thursday', [3, 6, 10, 8, 6, 5], 'around noon', 'before 9 in the morning'],
  ['Friday', [6, 5, 4, 3, 8, 10], 'after 5 in the afternoon', 'from 1 to 3 in the afternoon'],
  ['Saturday', [8, 10, 8, 6, 3, 3], 'from 9 to noon', 'after 4 in the afternoon'],
  ['Sunday', [3, 4, 5, 6, 8, 10], 'in the evening', 'before 10 in the morning'],
];

/** When people wait long, and when they don't. */
export const proTips = (origin: string) =>
  days.map(([day, , busy, quiet]) => ({
    day,
    dayTip: `${day}s are busiest ${busy}.`,
    timeTip: `You wait least ${quiet}.`,
    bestTimeTips: `Call ${quiet}.\nHave your medicines and latest results at hand.`,
    pictureUrl: `${origin}/pro-tips/${day}`,
  }));

/**
 * These labels match the patient counts by position: each day needs six counts, in this order.
 */
const hours = ['8 am', '10 am', '12 nn', '2 pm', '4 pm', '6 pm'];

/** A day's patients as bars; nothing for what is no day. */
export function patientVolume(name: string): string | undefined {
  const patients = days.find(([day]) => day === name)?.[1];
  if (!patients) return undefined;
  const bars = patients.map((count, i) => {
    // Bars stand on a baseline at 120 and grow upwards by 11 per patient. For Monday's second
    // count, 10, x is 63, the height 110 and the top edge 10. A count above 10 would come close to
    // the upper edge or cross it.
    const [x, height] = [i * 58 + 5, count * 11];
    const color = count > 7 ? '#F46375' : '#377CE3';
    return `<rect x="${x + 8}" y="${120 - height}" width="32" height="${height}" rx="5" fill="${color}"/><path d="${word(hours[i], 13, x + 24, 140, 52, true)}" fill="#828BA6"/>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 350 150">${bars.join('')}</svg>`;
}
