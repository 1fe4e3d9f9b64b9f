import { useEffect, useEffectEvent } from 'react';

import { retryAlert } from './retryAlert';

/** Says each new failure of a page's request once. */
export function useRetryAlert(failure: unknown, retry: () => unknown): void {
  const tell = useEffectEvent(() => retryAlert(failure, retry));
  useEffect(() => {
    if (failure) tell();
  }, [failure]);
}
