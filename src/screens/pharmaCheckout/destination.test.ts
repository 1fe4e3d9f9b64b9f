/*
 * Checks destinationOf alone: a null or empty part leaves no stray dash in the instruction, and
 * the number 9175550101 is given with a leading 0 instead of countryCode 63.
 */
import { destinationOf } from './destination';

const buyer = { firstName: 'Ana', lastName: 'Cruz', emailAddress: 'ana@mail.example', mobileNumber: { countryCode: 63, number: '9175550101' } };

test.each([
  ['Gate 2', 'Ring twice', 'Gate 2 - Ring twice'],
  [null, 'Ring twice', 'Ring twice'],
  ['', null, ''],
])('the rider reads %s and %s as "%s", and a number to call', (details, driverNotes, instruction) => {
  const { destinationInfo } = destinationOf({ details, driverNotes } as never, buyer as never);
  expect(destinationInfo).toMatchObject({ instruction, phone: '09175550101' });
});
