import { useCallback, useEffect, useRef } from 'react';

/** Tells whether the screen is still there: an answer that comes too late must not move whoever has gone on. */
export function useIsMounted(): () => boolean {
  const mounted = useRef(true);
  useEffect(() => {
    mounted.current = true;
    return () => void (mounted.current = false);
  }, []);
  return useCallback(() => mounted.current, []);
}
