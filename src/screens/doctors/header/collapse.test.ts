/*
 * Checks the header's measures halfway through the scroll and beyond both of its ends.
 */
import { getHeightData, headerAt } from './collapse';

const sizes = { H_MAX_HEIGHT: 255, H_MIN_HEIGHT: 98, LOGO_MARGIN_TOP: 15 };

test('a description makes the header taller; an unmeasured one counts 1', () => {
  expect(getHeightData(sizes, 40)).toEqual({ maxHeight: 305, scrollDistance: 207 });
  expect(getHeightData(sizes, 0).maxHeight).toBe(266);
});

// With a description of 40 the distance is 207, so 103.5 is half of it; -50 and 900 are clamped to
// 0 and 1.
test.each([
  { y: -50, height: 305, logoSize: 80, titleSize: 26, closed: 0 },
  { y: 103.5, height: 201.5, logoSize: 40, titleSize: 23, closed: 0.5 },
  { y: 900, height: 98, logoSize: 0, titleSize: 20, closed: 1, titleRise: -50, tabsRise: -110 },
])('at $y the header is $height high', ({ y, ...measures }) => {
  expect(headerAt(y, sizes, 40)).toMatchObject(measures);
});
