import { useIsFocused } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';

import { appState } from '../platform/appState';

/** Whether the screen is the one that shows, and the app isn't in the background. */
export function useIsInSight(): boolean {
  const isInFront = useIsFocused();
  const isActive = useSyncExternalStore(appState.onChange, appState.isActive);
  return isInFront && isActive;
}
