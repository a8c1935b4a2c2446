import { useEffect, useState } from 'react';

/** True once the caller has been shown for so many milliseconds. */
export function useIsLate(patience: number): boolean {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), patience);
    return () => clearTimeout(timer);
  }, [patience]);
  return isLate;
}
