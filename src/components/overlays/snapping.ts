import type { SnapPoint } from './sheetProps';

/** How far a flick carries the sheet on, in seconds of its speed. */
const CARRY = 0.2;

export function heightOf(point: SnapPoint, windowHeight: number): number {
  const height = typeof point === 'number' ? point : (parseFloat(point) / 100) * windowHeight;
  return Math.min(height, windowHeight);
}

/** The snap point that a sheet let go at this height goes to; -1 closes it. A speed above zero is downwards. */
export function snapAfterDrag(heights: readonly number[], height: number, speed: number): number {
  const aim = height - speed * CARRY;
  const distances = [0, ...heights].map((rest) => Math.abs(rest - aim));
  return distances.indexOf(Math.min(...distances)) - 1;
}
