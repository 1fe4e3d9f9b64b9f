/*
 * Checks that only "pending" and "rejected" have colours of their own; other words and null are
 * green.
 */
import { Colors } from '../../assets/colors';
import { idStatusColor } from './idTypes';

test.each([
  ['pending', Colors.textWarning],
  ['rejected', Colors.danger],
  ['approved', Colors.green],
  // Words that the app doesn't know.
  ['on_file', Colors.green],
  [null, Colors.green],
])('an ID that is %s', (status, color) => expect(idStatusColor(status)).toBe(color));
