/*
 * Checks how snap points become heights within the window, and where a released sheet goes.
 */
import { heightOf, snapAfterDrag } from './snapping';

it('rests at the nearest height, closes below the half of the lowest, and follows a flick', () => {
  const heights = [heightOf('25%', 800), heightOf(600, 800)];
  expect(heights).toEqual([200, 600]);
  expect(heightOf(900, 800)).toBe(800);

  // At 590 with speed 2000 the aim is 590 - 400 = 190, nearest to 200: index 0.
  const cases: [height: number, speed: number, index: number][] = [
    [590, 0, 1],
    [390, 0, 0],
    [90, 0, -1],
    [590, 2000, 0],
    [190, 1500, -1],
    [210, -2000, 1],
  ];
  for (const [height, speed, index] of cases) expect([height, speed, snapAfterDrag(heights, height, speed)]).toEqual([height, speed, index]);
});
