import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';

import { appState } from '../../platform/appState';
import type { ConsultationEvent } from '../../graphql/ConsultationQueries';
import { markConsultationRead } from '../../services/purchases/markRead';
import { READING } from '../checkout/useSeen';

/** Notes that the person has read what came of a consultation, also below its bill. `event`: absent until that shows. */
export function useRead(event: Pick<ConsultationEvent, '_id' | 'status' | 'transactionId'> | undefined): void {
  const read = useEffectEvent(() => event && markConsultationRead(event).catch(console.warn));
  const { _id, status } = event ?? {};
  const isInFront = useIsFocused();
  const isActive = useSyncExternalStore(appState.onChange, appState.isActive);
  useEffect(() => {
    if (!_id || !isInFront || !isActive) return undefined;
    const timer = setTimeout(() => void read(), READING);
    return () => clearTimeout(timer);
  }, [_id, status, isInFront, isActive]);
}
