/*
 * Checks each typed text twice: as `plainText` keeps it, and for the initial that `initialOf`
 * takes from the cleaned text.
 */
import { initialOf, plainText } from './plainText';

// A joiner goes at the start but stays inside an emoji; of two flags, one is the initial.
test.each([
  ['  Maria  Clara ', 'Maria  Clara', 'M'],
  ['\u0007ni\u0000ña\u007F', 'niña', 'N'],
  ['Juan\nPaolo', 'Juan Paolo', 'J'],
  [' \u200B\u3164\uFEFF ', '', ''],
  ['\u202EMa\u200Bria\u202C', 'Maria', 'M'],
  ['\u200D\u2068Ana\u2069', 'Ana', 'A'],
  ['می\u200Cخوش', 'می\u200Cخوش', 'م'],
  ['😀 Bea', '😀 Bea', '😀'],
  ['👩🏽‍⚕️ Doc', '👩🏽‍⚕️ Doc', '👩🏽‍⚕️'],
  ['🇵🇭🇵🇭', '🇵🇭🇵🇭', '🇵🇭'],
  ['e\u0301lan', 'e\u0301lan', 'E\u0301'],
])('%j is kept as %j, and begins with %j', (typed, kept, initial) => {
  expect([plainText(typed), initialOf(typed)]).toEqual([kept, initial]);
});
