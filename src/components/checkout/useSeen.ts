import { useEffect, useState } from 'react';

import { useIsInSight } from '../../navigation/useIsInSight';
import { useIsBare } from '../overlays/layers';

/** How long anybody needs to read an amount. */
export const READING = 1000;

/**
 * Whether the page has shown this, such as an amount, for a full second, with nothing above it. Only then may a press
 * pay: an earlier one was meant for something else. Whoever comes back reads anew.
 */
export function useSeen(what = ''): boolean {
  const isInSight = useIsInSight();
  const isBare = useIsBare();
  const shown = isInSight && isBare ? what : undefined;
  const [seen, setSeen] = useState<string>();
  useEffect(() => {
    if (shown === undefined) return undefined;
    const timer = setTimeout(() => setSeen(shown), READING);
    return () => {
      clearTimeout(timer);
      setSeen(undefined);
    };
  }, [shown]);
  return shown !== undefined && seen === shown;
}
