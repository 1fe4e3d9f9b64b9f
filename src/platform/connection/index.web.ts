/*
 * Keeps one online flag, fed by the browser's events and by phone.online, and passes each report
 * on to the watchers.
 */
import { listeners, phone } from '../phone.web';

const changes = listeners<boolean>();
let online = navigator.onLine;

function report(now: boolean) {
  online = now;
  changes.emit(now);
}

phone.online = report;
window.addEventListener('online', () => report(true));
window.addEventListener('offline', () => report(false));

export const connection = {
  isOnline: () => online,
  watch(listener: (online: boolean) => void): () => void {
    // A new watcher hears the current state without waiting for a change.
    listener(online);
    return changes.add(listener);
  },
  refresh: async (): Promise<boolean> => online,
};
