import { useEffect, useState } from 'react';

/**
 * Returns true once the calling component has been mounted for `delayMs`. A caller that no longer needs the result sets
 * `isWaiting` to false, which saves a render.
 */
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
