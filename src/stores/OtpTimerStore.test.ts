/*
 * Runs the countdown on a fake clock whose system time can jump without firing timers; the cases
 * share one store, so each begins with its own start.
 */
import { OtpTimerStore } from './OtpTimerStore';

const { store } = OtpTimerStore;

/** Time goes on, but no timer runs: the phone sleeps. */
const sleep = (seconds: number) => jest.setSystemTime(Date.now() + seconds * 1000);
const run = (seconds: number) => jest.advanceTimersByTime(seconds * 1000);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('counts down, and ends a second after zero', () => {
  OtpTimerStore.start();
  run(1);
  expect(store.seconds).toBe(89);
  run(100);
  expect(store.seconds).toBe(-1);
});

it('takes a look at the SMS for what it was', () => {
  OtpTimerStore.start(90);
  run(40);
  OtpTimerStore.catchUp();
  expect(store.seconds).toBe(50);
});

it.each([
  ['the app wakes before its timers', [OtpTimerStore.catchUp, () => run(0.5)]],
  ['the timers wake before the app', [() => run(0.5), OtpTimerStore.catchUp]],
])('takes off the time of a sleep once when %s', (_, wake) => {
  // Both orders end at 29: catching up first takes off 30 and the tick 1, while a first tick takes
  // off 31 and leaves less than a second to catch up.
  OtpTimerStore.start(60);
  run(0.5);
  sleep(30);
  wake.forEach((step) => step());
  expect(store.seconds).toBe(29);
});

it('ends at once when the sleep was longer than what was left, and starts afresh', () => {
  OtpTimerStore.start(20);
  sleep(45);
  OtpTimerStore.catchUp();
  expect(store.seconds).toBeLessThanOrEqual(0);
  // An old interval left running would take off a second of its own, giving 88.
  OtpTimerStore.start();
  run(1);
  expect(store.seconds).toBe(89);
});
