import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState, useSyncExternalStore } from 'react';

import { appState } from '../../platform/appState';
import { useIsBare } from '../overlays/layers';

/** How long anybody needs to read an amount. */
export const READING = 1000;

/**
 * Whether the page has shown this, such as an amount, for a full second, with nothing above it. Only then may a press
 * pay: an earlier one was meant for something else. Whoever comes back reads anew.
 */
export function useSeen(what = ''): boolean {
  const isInFront = useIsFocused();
  const isBare = useIsBare();
  const isActive = useSyncExternalStore(appState.onChange, appState.isActive);
  const shown = isInFront && isBare && isActive ? what : undefined;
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
