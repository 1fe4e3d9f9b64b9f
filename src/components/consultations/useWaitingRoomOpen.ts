import { useEffect, useState } from 'react';

const EARLY = 15 * 60_000;
const DAY = 24 * 3_600_000;

/** Whether a patient may enter: from 15 minutes before the start. */
export function useWaitingRoomOpen(start: string | null): boolean {
  const opensAt = Date.parse(start ?? '') - EARLY;
  const [now, setNow] = useState(Date.now);
  const isOpen = now >= opensAt;
  useEffect(() => {
    // Longer timers overflow; the card is drawn anew before that.
    if (isOpen || !(opensAt - Date.now() < DAY)) return undefined;
    const timer = setTimeout(() => setNow(Date.now()), Math.max(0, opensAt - Date.now()) + 50);
    return () => clearTimeout(timer);
  }, [isOpen, opensAt]);
  return isOpen;
}
