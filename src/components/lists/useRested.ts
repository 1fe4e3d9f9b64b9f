import { useEffect, useState } from 'react';

const REST = 200;

/**
 * Whether a part of a row that the list uses again and again has kept its record for a moment. One that only flies past
 * loads no picture and asks the backend for nothing; a new row shows its texts first.
 */
export function useRested(key: string | null): boolean {
  const [rested, setRested] = useState<string | null>();
  const isNew = rested === undefined;
  useEffect(() => {
    const timer = setTimeout(() => setRested(key), isNew ? 0 : REST);
    return () => clearTimeout(timer);
  }, [key, isNew]);
  return rested === key;
}
