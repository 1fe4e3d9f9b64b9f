import { LockStore } from '../../stores/LockStore';
import { client } from '../client';
import { startedPurchases } from './startedPurchases';

jest.mock('../client', () => ({ client: { query: jest.fn() } }));
jest.mock('expo-crypto', () => ({ randomUUID: jest.requireActual<typeof import('node:crypto')>('node:crypto').randomUUID }));

const signIn = (_id: string) => jest.mocked(client.query).mockResolvedValue({ data: { fetchUserDataV2: { _id } } } as never);
const begin = (plan: string, method = 'CARD') => startedPurchases.add({ kind: 'package', plan, digest: '', method, amount: 200 });
const own = async () => (await startedPurchases.of('package')).map(({ plan }) => plan);
const DAY = 24 * 3_600_000;

test('a result counts as read only where the app wasn’t locked above it', async () => {
  signIn('ana');
  LockStore.unlock();
  const id = await begin('bought');
  const telling = startedPurchases.tell(id);
  expect(await own()).toEqual([]);
  LockStore.lock();
  await Promise.resolve();
  // Home asks as soon as the MPIN is right.
  LockStore.unlock();
  expect(await own()).toEqual(['bought']);
  await telling;
  expect(await own()).toEqual(['bought']);
  await startedPurchases.tell(id);
  expect(await own()).toEqual([]);
});

test('what was begun is kept for its owner, and for a day where nobody has paid', async () => {
  signIn('maria');
  const [paid, , wallet, over] = await Promise.all([begin('paid'), begin('open'), begin('wallet', 'PH_GCASH'), begin('over')]);
  signIn('jose');
  await begin('his');
  expect(await own()).toEqual(['his']);
  signIn('maria');
  await Promise.all([startedPurchases.note(paid, { isPaid: true }), startedPurchases.remove(over)]);
  // A wallet's page that never showed takes nothing.
  expect(await own()).toEqual(['open', 'paid']);
  await startedPurchases.note(wallet, { transactionId: 'T-1' });
  expect(await own()).toEqual(['wallet', 'open', 'paid']);
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + DAY);
  expect(await own()).toEqual(['paid']);
});
