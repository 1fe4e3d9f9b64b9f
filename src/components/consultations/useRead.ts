import { useIsFocused } from '@react-navigation/native';
import { useEffect, useSyncExternalStore } from 'react';

import { appState } from '../../platform/appState';
import { markRead } from '../../services/purchases/judge';
import { READING } from '../checkout/useSeen';

/** Notes that the person has read what came of a consultation, also below its bill. `eventId`: absent until that shows. */
export function useRead(eventId: string | undefined): void {
  const isInFront = useIsFocused();
  const isActive = useSyncExternalStore(appState.onChange, appState.isActive);
  useEffect(() => {
    if (!eventId || !isInFront || !isActive) return undefined;
    const timer = setTimeout(() => void markRead(eventId), READING);
    return () => clearTimeout(timer);
  }, [eventId, isInFront, isActive]);
}
