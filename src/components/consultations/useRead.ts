import { useEffect, useEffectEvent } from 'react';

import type { ConsultationEvent } from '../../graphql/ConsultationQueries';
import { useIsInSight } from '../../navigation/useIsInSight';
import { markConsultationRead } from '../../services/purchases/markRead';
import { READING } from '../checkout/useSeen';

/** Notes that the person has read what came of a consultation, also below its bill. `event`: absent until that shows. */
export function useRead(event: Pick<ConsultationEvent, '_id' | 'status' | 'transactionId'> | undefined): void {
  const read = useEffectEvent(() => event && markConsultationRead(event).catch(console.warn));
  const { _id, status } = event ?? {};
  const isInSight = useIsInSight();
  useEffect(() => {
    if (!_id || !isInSight) return undefined;
    const timer = setTimeout(() => void read(), READING);
    return () => clearTimeout(timer);
  }, [_id, status, isInSight]);
}
