import { useState } from 'react';

/** As long as two taps in a row may lie apart. */
const PAUSE = 400;

/** For what lies beside a dialog's content: the second tap of the one that has just opened it doesn't close it again. */
export function useSecondTap(close: () => void): () => void {
  const [opened] = useState(() => Date.now());
  return () => {
    if (Date.now() - opened > PAUSE) close();
  };
}
