/*
 * Pins that six digits pass with or without the sign, and other lengths give empty text.
 */
import { hexToRgba } from './hexToRgba';

test.each([
  ['#228B22', '.2', 'rgba(34, 139, 34, .2)'],
  ['228b22', '0', 'rgba(34, 139, 34, 0)'],
  ['#fff', '.2', ''],
  ['#228B221', '.2', ''],
  ['', '.2', ''],
])('%p with %p is %p', (color, alpha, rgba) => expect(hexToRgba(color, alpha)).toBe(rgba));
