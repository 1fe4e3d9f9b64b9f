import { useEffect, useState } from 'react';

const SECOND = 1000;

const two = (count: number) => String(count).padStart(2, '0');

/** How long the way out stays locked, as "mm:ss"; nothing once it is open. It goes by the clock, also while the app rests. */
export function useExitLock(minutes: number): string | undefined {
  const [end] = useState(() => Date.now() + minutes * 60 * SECOND);
  const [left, setLeft] = useState(minutes * 60);
  const isOpen = left <= 0;
  useEffect(() => {
    if (isOpen) return undefined;
    const timer = setInterval(() => setLeft(Math.max(0, Math.ceil((end - Date.now()) / SECOND))), SECOND);
    return () => clearInterval(timer);
  }, [end, isOpen]);
  return isOpen ? undefined : `${two(Math.floor(left / 60))}:${two(left % 60)}`;
}
