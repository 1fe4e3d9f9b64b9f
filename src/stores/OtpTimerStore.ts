import { proxy } from 'valtio';

import { storage } from '../platform/storage';

const store = proxy({ seconds: 90 });
const KEY = 'minimizedCount';

let tick: ReturnType<typeof setInterval> | undefined;
/** Up to here the time has been taken off. */
let counted = 0;

const note = () => storage.set(KEY, JSON.stringify(new Date())).catch(() => undefined);

/** Timers rest while the phone does, so a tick may stand for more than its own second. */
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
  /** Takes off at once what the next tick would: the time in which no tick ran. */
  catchUp(): void {
    const passed = Math.floor((Date.now() - counted) / 1000);
    if (store.seconds <= 0 || passed < 1) return;
    counted += passed * 1000;
    store.seconds -= passed;
  },
};
