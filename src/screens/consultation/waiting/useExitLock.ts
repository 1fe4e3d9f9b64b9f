import { useEffect, useState } from 'react';

import { toMMSS } from '../../../utils/GeneralUtils';

const SECOND = 1000;

/** How long the way out stays locked, as "mm:ss"; nothing once it is open. It goes by the clock, also while the app rests. */
export function useExitLock(minutes: number): string | undefined {
  const [end] = useState(() => Date.now() + minutes * 60 * SECOND);
  const [left, setLeft] = useState(minutes * 60);
  const isOpen = left <= 0;
  useEffect(() => {
    if (isOpen) return undefined;
    const timer = setInterval(() => setLeft(Math.max(0, Math.ceil((end - Date.now()) / SECOND))), SECOND);
    return () => clearInterval(timer);
  }, [end, isOpen]);
  return isOpen ? undefined : toMMSS(left);
}
