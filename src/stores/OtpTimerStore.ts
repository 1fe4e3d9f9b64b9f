import { proxy } from 'valtio';

import { storage } from '../platform/storage';

const store = proxy({ seconds: 90 });
const KEY = 'minimizedCount';

let tick: ReturnType<typeof setInterval> | undefined;
let lastTick = 0;

const note = (moment: number) => storage.set(KEY, JSON.stringify(new Date(moment).toISOString())).catch(() => undefined);

/** The one countdown behind every "Resend New Code" and the MPIN lock-out. A new start replaces the old one. */
export const OtpTimerStore = {
  store,
  start(seconds = 90): void {
    clearInterval(tick);
    store.seconds = seconds;
    lastTick = Date.now();
    note(lastTick);
    tick = setInterval(() => {
      lastTick = Date.now();
      store.seconds -= 1;
      if (store.seconds < 0) clearInterval(tick);
    }, 1000);
  },
  set: (seconds: number): void => void (store.seconds = seconds),
  removedMinizedCount: () => storage.remove(KEY).catch(() => undefined),
  /** Takes off the time in which no tick ran: timers rest while the phone does. */
  catchUp(): void {
    const missed = Math.round((Date.now() - lastTick) / 1000);
    if (store.seconds <= 0 || missed < 1) return;
    lastTick = Date.now();
    store.seconds -= missed;
  },
  minimize: () => note(Date.now()),
};
