/*
 * Drives `useAction` through a pretended screen and through work that ends on command, so that
 * each test decides what happens first. `show` renders the hook inside a navigation context that
 * can be covered, uncovered or left, and `work` keeps the promise of every run open until the test
 * settles it. The hooks share the real `LoadingStore`, which is why a test has to end the runs it
 * starts.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { LoadingStore } from '../stores/LoadingStore';
import { ToastStore } from './overlays/toastStore';
import { useAction } from './useAction';

/** A screen that another one may cover. */
function show(work: () => Promise<(() => void) | void>, onFailure?: (failure: unknown) => void) {
  // The listeners for the return to the screen; `uncover` calls them by hand.
  const focus = new Set<() => void>();
  // Just as much of a navigation object as the hook needs. The name of the event is ignored, and
  // `addListener` gives back the function that unsubscribes.
  const navigation = { covered: false, isFocused: () => !navigation.covered, addListener: (_: string, listen: () => void) => (focus.add(listen), () => focus.delete(listen)) };
  const wrapper = ({ children }: { children: ReactNode }) => <NavigationContext value={navigation as never}>{children}</NavigationContext>;
  const { result, unmount } = renderHook(() => useAction(work, { onFailure }), { wrapper });
  return {
    // `void` keeps `act` from waiting for the run itself, which would hang on work that the test
    // has yet to end.
    press: () => act(async () => void result.current.run()),
    busy: () => result.current.busy,
    cover: () => (navigation.covered = true),
    uncover: () =>
      act(async () => {
        // Must come before the listeners are called, since `isFocused` reads it.
        navigation.covered = false;
        focus.forEach((listen) => listen());
      }),
    leave: () => act(async () => unmount()),
  };
}

/** Work that ends when it is told to. */
function work<T = () => void>() {
  // In the order of their start, counted from 0: `fail(1, …)` settles the second run.
  const runs: { end: (result?: T) => void; fail: (failure: Error) => void }[] = [];
  const start = jest.fn(() => new Promise<T | void>((end, fail) => runs.push({ end, fail })));
  return { start, end: (n: number, result?: T) => act(async () => runs[n].end(result)), fail: (n: number, message: string) => act(async () => runs[n].fail(new Error(message))) };
}

// With fake timers the 20 seconds pass at once.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('runs once at a time, each with a spinner of its own', async () => {
  const [slow, quick] = [work(), work()];
  const [page, other] = [show(slow.start), show(quick.start)];
  await page.press();
  // Dropped, because the first run is still going; the count of 1 below proves it.
  await page.press();
  await other.press();
  expect(slow.start).toHaveBeenCalledTimes(1);
  await quick.end(0);
  // The end of the quick run closes its own spinner only, so the store stays open for the slow
  // one.
  expect([other.busy(), page.busy(), LoadingStore.store.isOpen]).toEqual([false, true, true]);
  await slow.end(0);
  expect([page.busy(), LoadingStore.store.isOpen]).toEqual([false, false]);
  await page.press();
  expect(slow.start).toHaveBeenCalledTimes(2);
  // Ends the second run too, so that no spinner stays open in the shared store.
  await slow.end(1);
});

it('gives the app free after 20 seconds and stays busy itself', async () => {
  const long = work();
  const page = show(long.start);
  await page.press();
  act(() => jest.advanceTimersByTime(20_000));
  // The work hasn't ended, so the hook hasn't closed its spinner yet: the store has let go by
  // itself, while `busy` turns to 'long' and still blocks a second press.
  expect([LoadingStore.store.isOpen, page.busy()]).toEqual([false, 'long']);
  await page.press();
  expect(long.start).toHaveBeenCalledTimes(1);
  await long.end(0);
  expect(page.busy()).toBe(false);
});

it('keeps the way on and a failure for the return to the screen, and forgets them with it', async () => {
  const [goOn, onFailure, task] = [jest.fn(), jest.fn(), work()];
  const page = show(task.start, onFailure);
  await page.press();
  page.cover();
  await task.end(0, goOn);
  // The work is done, but the run isn't: it waits for the screen to return and stays busy until
  // then.
  expect([goOn.mock.calls.length, page.busy()]).toEqual([0, true]);
  await page.uncover();
  expect([goOn.mock.calls.length, page.busy()]).toEqual([1, false]);

  await page.press();
  page.cover();
  await task.fail(1, 'Wrong code');
  expect(onFailure).not.toHaveBeenCalled();
  await page.uncover();
  expect(onFailure).toHaveBeenCalledTimes(1);

  await page.press();
  await page.leave();
  // Ends after the screen is gone for good, so `goOn` keeps the one call from the first part.
  await task.end(2, goOn);
  expect(goOn).toHaveBeenCalledTimes(1);
});

it('says in words what went wrong, wherever it did', async () => {
  const add = jest.spyOn(ToastStore, 'add');
  // Here the work succeeds and the way on throws. Both lie in the same `try`, so this failure
  // reaches the toast as well.
  const page = show(async () => () => {
    throw new Error('The storage is full');
  });
  await page.press();
  expect(add.mock.calls[0][0]).toMatchObject({ props: { title: 'Error: The storage is full' } });
  expect(page.busy()).toBe(false);
});
