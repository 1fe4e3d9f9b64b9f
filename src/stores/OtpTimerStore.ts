import { proxy } from 'valtio';

import { storage } from '../platform/storage';

const store = proxy({ seconds: 90 });
const KEY = 'minimizedCount';

let tick: ReturnType<typeof setInterval> | undefined;
/** The moment up to which `seconds` has been counted down. */
let counted = 0;

const note = () => storage.set(KEY, JSON.stringify(new Date())).catch(() => undefined);

/** A sleeping phone runs no timers: the first tick afterwards takes off all the time since the last one. */
function onTick() {
  const passed = Math.max(1, Math.round((Date.now() - counted) / 1000));
  counted = Date.now();
  store.seconds -= passed;
  if (store.seconds < 0) clearInterval(tick);
}

/** The one countdown behind every "Resend New Code" and the MPIN lock-out. A new start replaces the old one. */
export const OtpTimerStore = {
  store,
  start(seconds = 90): void {
    clearInterval(tick);
    store.seconds = seconds;
    counted = Date.now();
    tick = setInterval(onTick, 1000);
    note();
  },
  set: (seconds: number): void => void (store.seconds = seconds),
  removedMinizedCount: () => storage.remove(KEY).catch(() => undefined),
  minimize: note,
  /** Called when the app comes back to the front, so that the old count doesn't show until the next tick. */
  catchUp(): void {
    const passed = Math.floor((Date.now() - counted) / 1000);
    if (store.seconds <= 0 || passed < 1) return;
    counted += passed * 1000;
    store.seconds -= passed;
  },
};
