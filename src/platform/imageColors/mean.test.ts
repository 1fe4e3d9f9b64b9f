/*
 * Checks that strengthen turns greens into one strong green and gives none for white or grey.
 */
import { strengthen } from './mean';

test.each([
  ['forest green', '003{pH', '#1ea01e'],
  ['a little green on much white', '00O;k;', '#1ea01e'],
  ['white', '00TSUA', undefined],
  ['grey', '00N17X', undefined],
])('%s', (_, hash, color) => expect(strengthen(hash)).toBe(color));
