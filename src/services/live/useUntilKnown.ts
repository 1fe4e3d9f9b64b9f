import { useEffect } from 'react';

import { useIsInSight } from '../../navigation/useIsInSight';
import { wait } from '../../utils/wait';
import type { useFreshQuery } from './useFreshQuery';

type Request = Pick<ReturnType<typeof useFreshQuery>, 'error' | 'askUnseen'>;

/**
 * For what a page goes without when it couldn't be read: nobody reads of the failure, so nobody tries again. It is asked
 * for some more times, ever more slowly, and so again whenever the page comes back into sight.
 */
export function useUntilKnown({ error, askUnseen }: Request): void {
  const isInSight = useIsInSight();
  const isWanted = isInSight && error !== undefined;
  useEffect(() => {
    if (!isWanted) return undefined;
    let isStill = true;
    async function keepAsking() {
      for (let pause = 1000; isStill && pause < 20_000; pause *= 2) {
        await askUnseen();
        await wait(pause);
      }
    }
    void keepAsking();
    return () => void (isStill = false);
  }, [isWanted, askUnseen]);
}
