/*
 * Wraps a button in one lock state, presses it in another, and counts the calls that get through.
 */
import { LockStore } from '../../stores/LockStore';
import { unlessLocked } from './alert';

// Each row: open when wrapped, open when pressed, expected calls.
test.each([
  ['that is still open when the app locks itself leads nowhere', true, false, 0],
  ['leads on as long as the app is open', true, true, 1],
  ['on the way to the sign-in leads on', false, false, 1],
])('an alert %s', (_, before, after, presses) => {
  const onPress = jest.fn();
  const turn = (open: boolean) => (open ? LockStore.unlock() : LockStore.lock());
  turn(before);
  const [button] = unlessLocked([{ text: 'Go on', onPress }]);
  turn(after);
  button.onPress?.();
  expect(onPress).toHaveBeenCalledTimes(presses);
});
