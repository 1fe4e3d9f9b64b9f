/*
 * Checks that begun purchases outlast failing reads and give way when their stored text is broken,
 * by running the real `add` and `own` against a mocked backend client. Between tests the stored
 * entry is cleared, but not what the module holds in memory.
 */
import { storage } from '../../platform/storage';
import { client } from '../client';
import { startedPurchases } from './startedPurchases';

jest.mock('../client', () => ({ client: { query: jest.fn() } }));
jest.mock('expo-crypto', () => ({ randomUUID: jest.requireActual<typeof import('node:crypto')>('node:crypto').randomUUID }));

/**
 * `CARD` matters: `own` hides a wallet's start that has no payment id yet.
 */
const add = (eventId: string) => startedPurchases.add({ kind: 'consultation', eventId, method: 'CARD', amount: 100 });
const own = async () => (await startedPurchases.own()).map((one) => 'eventId' in one && one.eventId);

afterEach(() => jest.restoreAllMocks());
beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.mocked(client.query).mockResolvedValue({ data: { fetchUserDataV2: { _id: 'maria' } } } as never);
  await storage.remove('startedPurchases');
});

test('what was begun isn’t forgotten while the storage can’t be read, and nobody is kept from buying', async () => {
  await add('first');
  const reading = jest.spyOn(storage, 'get').mockRejectedValue(new Error('The disk is busy'));
  await add('second');
  expect(await own()).toEqual(['second', 'first']);
  // Storage holds just 'first'; `read` replays the unsaved change on top of it.
  reading.mockRestore();
  expect(await own()).toEqual(['second', 'first']);
  // This write succeeds, so it stores all three and empties `unsaved`, which would otherwise reach
  // into the next test.
  await add('third');
  expect(JSON.parse((await storage.get('startedPurchases')) ?? '').map(({ eventId }: { eventId: string }) => eventId)).toEqual(['third', 'second', 'first']);
});

// The first text fails in `JSON.parse`; 'null' parses, then fails at `.filter`.
test.each(['[{"kind":"consul', 'null'])('what can’t be understood (%s) counts as nothing, and gives way to the next purchase', async (text) => {
  await storage.set('startedPurchases', text);
  expect(await own()).toEqual([]);
  await add('next');
  expect(await own()).toEqual(['next']);
});
