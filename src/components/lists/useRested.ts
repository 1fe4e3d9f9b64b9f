import { useEffect, useState } from 'react';

const REST = 200;

/**
 * Whether a part of a row that the list uses again and again has kept its record for a moment. One that only flies past
 * loads no picture and asks the backend for nothing.
 */
export function useRested(key: string | null): boolean {
  const [rested, setRested] = useState(key);
  useEffect(() => {
    const timer = setTimeout(() => setRested(key), REST);
    return () => clearTimeout(timer);
  }, [key]);
  return rested === key;
}
