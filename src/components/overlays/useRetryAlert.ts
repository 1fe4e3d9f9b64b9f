import { useEffect, useEffectEvent } from 'react';

import { QuestionStore } from '../../stores/QuestionStore';
import { errorText } from '../../utils/errorText';

const AGAIN = 'Try again';

/** Says each new failure of a page's request once, as long as it stands. */
export function useRetryAlert(failure: unknown, retry: () => unknown): void {
  const tell = useEffectEvent(async (signal: AbortSignal) => {
    const question = { title: 'Something went wrong', message: errorText(failure), answers: [AGAIN, 'Go back'] } as const;
    if ((await QuestionStore.ask(question, signal)) !== AGAIN) return;
    try {
      // A second failure is the request's own to tell.
      await retry();
    } catch {}
  });
  useEffect(() => {
    if (!failure) return undefined;
    const stands = new AbortController();
    void tell(stands.signal);
    return () => stands.abort();
  }, [failure]);
}
