import { useEffect } from 'react';

import { backKey } from '../../../platform/backKey';
import { logEvent } from '../../../services/AnalyticsLogger';

/** Of a page that ends a migration: it is noted, and the phone's back key doesn't lead away from it or from what it opens. */
export function useLanding(event: string, definition: string): void {
  useEffect(() => void logEvent(event, { event_definition: definition }), [event, definition]);
  useEffect(() => backKey.add(() => true), []);
}
