import { useEffect } from 'react';

import { markRead } from '../../services/purchases/judge';
import { useSeen } from '../checkout/useSeen';

/** Notes that the person has read what came of a consultation. `eventId`: absent until that shows. */
export function useRead(eventId: string | undefined): void {
  // With its bill.
  const isSeen = useSeen(eventId, true);
  useEffect(() => {
    if (isSeen && eventId) void markRead(eventId);
  }, [isSeen, eventId]);
}
