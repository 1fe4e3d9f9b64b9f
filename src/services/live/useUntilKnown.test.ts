/*
 * Runs `useUntilKnown` on fake timers and counts its questions over stretches of time. Focus comes
 * from the mocked navigation hook, the app's state from spies on `appState`. The hook stays
 * mounted throughout, so each step starts from what the one before it left.
 */
import { act, renderHook } from '@testing-library/react-native';

import { appState } from '../../platform/appState';
import { useUntilKnown } from './useUntilKnown';

let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => mockIsFocused }));

test('what a page goes without is asked for some times, again whenever the page comes back, and no more once it is known', async () => {
  jest.useFakeTimers();
  let isActive = true;
  let change = () => {};
  jest.spyOn(appState, 'isActive').mockImplementation(() => isActive);
  jest.spyOn(appState, 'onChange').mockImplementation((listener) => {
    change = () => listener('');
    return () => undefined;
  });
  const askUnseen = jest.fn(async () => 'failed' as const);
  const { rerender } = renderHook(({ error }: { error?: Error }) => useUntilKnown({ error, askUnseen }), { initialProps: { error: new Error() } });
  const asked = async (ms: number) => {
    // Wipes the question that goes out at once when the effect starts: only those after a pause
    // count.
    askUnseen.mockClear();
    await act(() => jest.advanceTimersByTimeAsync(ms));
    return askUnseen.mock.calls.length;
  };
  const focus = (isFocused: boolean) => {
    mockIsFocused = isFocused;
    rerender({ error: new Error() });
  };
  const activate = (value: boolean) =>
    act(() => {
      isActive = value;
      change();
    });

  // Pauses of 1, 2, 4, 8 and 16 seconds put questions at 0, 1, 3, 7 and 15 seconds. The first is
  // wiped, three fall within ten seconds, one into the hour.
  expect([await asked(10_000), await asked(3_600_000)]).toEqual([3, 1]);
  focus(false);
  expect(await asked(60_000)).toBe(0);
  focus(true);
  expect(await asked(2000)).toBe(1);
  activate(false);
  expect(await asked(60_000)).toBe(0);
  activate(true);
  expect(await asked(2000)).toBe(1);
  rerender({ error: undefined });
  expect(await asked(60_000)).toBe(0);
  jest.useRealTimers();
});
