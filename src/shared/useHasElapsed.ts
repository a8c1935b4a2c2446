import { useEffect, useState } from 'react';

/** True once the caller has been shown for so many milliseconds. One that no longer waits isn't drawn for it. */
export function useHasElapsed(delayMs: number, isWaiting = true): boolean {
  const [shownAt] = useState(Date.now);
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setIsLate(true), shownAt + delayMs - Date.now());
    return () => clearTimeout(timer);
  }, [delayMs, isWaiting, shownAt]);
  return isLate;
}
