/*
 * Checks what reaches the backend when an address is added or changed, with the client mocked:
 * `bookHolds` sets what the address book answers, and `sent` reads the variables of the last
 * mutation.
 */
import { client } from '../client';
import { Unanswered } from '../failure';
import { addAddress, type AddressToSave, changeAddress } from './addressBook';

jest.mock('../client', () => ({ client: { query: jest.fn(), mutate: jest.fn(), cache: { updateQuery: jest.fn() } } }));

const work: AddressToSave = { type: 'WORK', name: 'Work', details: 'Unit 1', fullAddress: '88 Ayala Avenue', geolocation: { coordinates: [121, 14] } };
const kept = { ...work, _id: 'kept', driverNotes: 'Ring twice', defaultAddress: false };

const bookHolds = (...address: object[]) => jest.mocked(client.query).mockResolvedValue({ data: { getDeliveryAddresses: { address } } } as never);
const sent = () => jest.mocked(client.mutate).mock.lastCall?.[0].variables;

// Also forgets the calls of the case before, which `sent` and `not.toHaveBeenCalled` would
// otherwise see.
beforeEach(() => jest.mocked(client.mutate).mockReset().mockResolvedValue({ data: {} } as never));

// Each row has the first address, the next one and the id expected to be changed. A workplace
// matches by its type alone, so "Unit 2" still changes "kept"; a HISTORY entry needs the same
// `fullAddress`, or a new one is added.
it.each([
  ['the same', work, { ...work, details: 'Unit 2' }, 'kept'],
  ['the same place', { ...work, type: 'HISTORY' }, { ...work, type: 'HISTORY' }, 'kept'],
  ['another place', { ...work, type: 'HISTORY' }, { ...work, type: 'HISTORY', fullAddress: '7 Escario Street' }, undefined],
])('whoever leaves the form after a lost answer and adds %s', async (_, first, next, changed) => {
  bookHolds();
  jest.mocked(client.mutate).mockImplementationOnce(() => {
    // Set only once the mutation runs: a workplace reads the book before it is sent, and that read
    // would use up the rejection meant for the check afterwards.
    jest.mocked(client.query).mockRejectedValueOnce(new Unanswered());
    return Promise.reject(new Unanswered());
  });
  await expect(addAddress(first, {})).rejects.toThrow();
  // Another address has become the default since.
  bookHolds({ ...first, _id: 'kept', defaultAddress: false });
  await addAddress(next, {});
  expect(sent()?.addressId).toBe(changed);
});

it('adds no second workplace beside one that another phone has added', async () => {
  bookHolds(kept);
  await expect(addAddress(work, {})).rejects.toThrow('There is a work address by now.');
  expect(client.mutate).not.toHaveBeenCalled();
});

it('sends of an entry what it is now, and what was changed', async () => {
  bookHolds(kept);
  await changeAddress('kept', { details: 'Unit 21' });
  // The entry goes out whole but without its `_id`, and becomes the default although it was not.
  expect(sent()).toEqual({ addressId: 'kept', address: { ...work, driverNotes: 'Ring twice', details: 'Unit 21', defaultAddress: true } });
});
