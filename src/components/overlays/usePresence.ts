import { useEffect, useState } from 'react';

/** How long a dialog takes to leave the screen. */
export const CLOSING = 220;

/** Whether something must be drawn: while it is open, and until its closing movement is over. */
export function usePresence(open: boolean): boolean {
  const [present, setPresent] = useState(open);
  if (open && !present) setPresent(true);
  useEffect(() => {
    if (open || !present) return undefined;
    const timer = setTimeout(() => setPresent(false), CLOSING);
    return () => clearTimeout(timer);
  }, [open, present]);
  return present;
}
