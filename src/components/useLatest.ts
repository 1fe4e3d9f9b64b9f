import { useCallback, useEffect, useRef } from 'react';

/**
 * For questions that overtake each other. `begin()` gives the way to ask, once an answer is there, whether its question
 * is still the latest one, on a screen that is still open.
 */
export function useLatest(): () => () => boolean {
  const latest = useRef<object>(undefined);
  useEffect(() => () => void (latest.current = undefined), []);
  return useCallback(() => {
    const mine = {};
    latest.current = mine;
    return () => latest.current === mine;
  }, []);
}
