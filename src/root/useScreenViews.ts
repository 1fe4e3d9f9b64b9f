/*
 * Remembers the last name in a ref, so a change of params on the same screen reports nothing and
 * causes no render.
 */
import { useCallback, useRef } from 'react';

import { currentRoute } from '../navigation/navigationRef';
import { analytics } from '../platform/analytics';

/** Reports a screen whenever another route shows. */
export function useScreenViews(): () => void {
  const last = useRef<string>(undefined);
  return useCallback(() => {
    const name = currentRoute()?.name;
    if (name && name !== last.current) analytics.screen(name);
    last.current = name;
  }, []);
}
