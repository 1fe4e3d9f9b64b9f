import { isInRoom } from '../navigation/rooms';
import { appState } from '../platform/appState';
import { FrameStore } from '../stores/FrameStore';
import { DEFAULT_INACTIVITY_TIMEOUT, InactivityStatusEnum, InactivityStore } from '../stores/InactivityStore';
import { LockStore } from '../stores/LockStore';

const COUNTDOWN = 15_000;
/** The countdown's zero stays for a second. */
const TIME_OUT = DEFAULT_INACTIVITY_TIMEOUT + COUNTDOWN + 1000;

let lastTouch = Date.now();
let timer: ReturnType<typeof setTimeout> | undefined;

const idleTime = () => Date.now() - lastTouch;

/** What is left of the countdown, in milliseconds. */
export const countdownLeft = () => Math.min(COUNTDOWN, Math.max(0, DEFAULT_INACTIVITY_TIMEOUT + COUNTDOWN - idleTime()));

/** A touch anywhere: the idle time starts anew. */
export function noteTouch(): void {
  lastTouch = Date.now();
  InactivityStore.reset();
  checkInactivity();
}

/** Does what the idle time calls for by now. Timers rest while the phone does, so the app also asks when it wakes. */
export function checkInactivity(): void {
  clearTimeout(timer);
  const { status } = InactivityStore.store;
  if (status === InactivityStatusEnum.TIMEOUT) return;

  const idle = idleTime();
  const next = (ms: number) => (timer = setTimeout(checkInactivity, ms - idle));
  if (idle < DEFAULT_INACTIVITY_TIMEOUT) {
    next(DEFAULT_INACTIVITY_TIMEOUT);
  } else if (FrameStore.store.guarded === 0 || isInRoom()) {
    // In a room people rightly watch or wait without touching.
    noteTouch();
  } else if (idle < TIME_OUT) {
    InactivityStore.setStatus(InactivityStatusEnum.COUNTDOWN);
    next(TIME_OUT);
  } else {
    LockStore.lock();
    InactivityStore.setStatus(InactivityStatusEnum.TIMEOUT);
  }
}

/** Shows testers what a person sees who left the app alone. */
export function simulateInactivity(): void {
  lastTouch = Date.now() - DEFAULT_INACTIVITY_TIMEOUT;
  InactivityStore.open();
  InactivityStore.setStatus(InactivityStatusEnum.COUNTDOWN);
  clearTimeout(timer);
  timer = setTimeout(checkInactivity, TIME_OUT - DEFAULT_INACTIVITY_TIMEOUT);
}

/** Watches for the life of the app whether a guarded screen is left alone too long. */
export function watchInactivity(): () => void {
  noteTouch();
  const stop = appState.onChange((state) => state === 'active' && checkInactivity());
  return () => {
    stop();
    clearTimeout(timer);
  };
}
