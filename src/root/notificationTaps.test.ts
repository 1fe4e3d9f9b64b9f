/*
 * Checks that a tap's id, once stored, keeps a freshly loaded copy of the module from following
 * the same tap again, while a tap with another id is still followed.
 */
import { handleFirstTap } from './notificationTaps';

const mockFollow = jest.fn();
/**
 * Lives outside the mocked modules, so what the first copy stores is still there for the second.
 */
const mockKept = new Map<string, string>();
jest.mock('../navigation/followLink', () => ({ followLink: (address: string) => mockFollow(address) }));
jest.mock('../platform/storage', () => ({
  storage: { get: async (key: string) => mockKept.get(key) ?? null, set: async (key: string, value: string) => void mockKept.set(key, value) },
}));

test('the tap that started the app leads to its page once, also when Android hands it over at the next start', async () => {
  const tap = { id: 'push-1', data: { link: 'vlrplus://order/7' } };
  await handleFirstTap(tap);
  expect(mockFollow).toHaveBeenCalledTimes(1);

  // A new start knows only what the phone has kept.
  let next = {} as typeof import('./notificationTaps');
  // The new copy's set of handled ids is empty, so only the stored 'push-1' can stop the repeat.
  jest.isolateModules(() => (next = require('./notificationTaps')));
  await next.handleFirstTap(tap);
  expect(mockFollow).toHaveBeenCalledTimes(1);
  await next.handleFirstTap({ ...tap, id: 'push-2' });
  expect(mockFollow).toHaveBeenCalledTimes(2);
});
