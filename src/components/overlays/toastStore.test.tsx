/*
 * Checks with fake timers that toasts expire one by one and can be cleared together.
 */
import { ToastStore } from './toastStore';

const bodies = () => ToastStore.store.shown.map(({ body }) => body.key);

it('takes each toast away after its own time, and all of them at once when asked', () => {
  jest.useFakeTimers();
  ToastStore.add(<i key="short" />, 2000);
  ToastStore.add(<i key="long" />, 3000);
  jest.advanceTimersByTime(2000);
  expect(bodies()).toEqual(['long']);

  ToastStore.closeAll();
  expect(bodies()).toEqual([]);

  ToastStore.add(<i key="next" />, 3000);
  // Passes the moment when the cleared long toast would have expired; the new one stays.
  jest.advanceTimersByTime(1500);
  expect(bodies()).toEqual(['next']);
});
