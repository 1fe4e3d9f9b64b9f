/*
 * Checks that names are bracketed and encoded where needed, and that without a name the address
 * ends with the settings.
 */
import { roomAddress } from './roomAddress';

const room = 'https://rooms.example/abc';

test.each([
  ['Ana Cruz', '&displayName=<Ana Cruz>'],
  ['A&moreButton=on#100%+', '&displayName=<A%26moreButton=on%23100%25%2B>'],
  [null, '&skipMediaPermissionPrompt'],
])('a call as %s', (name, end) => {
  const address = roomAddress(room, name);
  expect(address.startsWith(`${room}?needancestor&`)).toBe(true);
  expect(address.endsWith(end)).toBe(true);
});
