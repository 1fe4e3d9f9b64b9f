/*
 * Drives the hook through a hand-made navigation object whose focus is a plain variable, and
 * checks that two waits at once are both released, first by a focus event and then by unmounting.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';

import { useInFront } from './useInFront';

test('whoever waits until the screen is in front goes on, however many they are', async () => {
  let isFocused = false;
  let focus = () => {};
  const navigation = { isFocused: () => isFocused, addListener: (_: string, listener: () => void) => ((focus = listener), () => {}) };
  const { result, unmount } = renderHook(useInFront, {
    wrapper: ({ children }) => <NavigationContext value={navigation as never}>{children}</NavigationContext>,
  });
  const told: string[] = [];
  const wait = (name: string) => result.current().then((isThere) => told.push(`${name} ${isThere}`));

  const both = [wait('list'), wait('press')];
  isFocused = true;
  focus();
  await act(() => Promise.all(both));
  expect(told).toEqual(['list true', 'press true']);

  isFocused = false;
  const late = [wait('list'), wait('press')];
  // Unmounting runs the hook's cleanup, which releases what still waits; by then the mounted flag
  // is down, so both answers are false.
  unmount();
  await Promise.all(late);
  expect(told.slice(2)).toEqual(['list false', 'press false']);
});
