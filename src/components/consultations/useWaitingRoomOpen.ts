import { useEffect, useState } from 'react';

import { isGivenUp, opensAt } from '../../services/consultations/waiting';

const DAY = 24 * 3_600_000;

/** Whether a patient may enter: from 15 minutes before the start, for a day. */
export function useWaitingRoomOpen(start: string | null): boolean {
  const opening = opensAt(start);
  const [now, setNow] = useState(Date.now);
  const isOpen = now >= opening && !isGivenUp(start);
  useEffect(() => {
    // Longer timers overflow; the card is drawn anew before that.
    if (now >= opening || !(opening - Date.now() < DAY)) return undefined;
    const timer = setTimeout(() => setNow(Date.now()), Math.max(0, opening - Date.now()) + 50);
    return () => clearTimeout(timer);
  }, [now, opening]);
  return isOpen;
}
