import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

/** Calls whenever the screen has the focus again; not when it opens. */
export function useOnReturn(work: () => void): void {
  const isFocused = useIsFocused();
  const left = useRef(false);
  const run = useEffectEvent(work);
  useEffect(() => {
    if (isFocused && left.current) run();
    left.current = !isFocused;
  }, [isFocused]);
}
