import { useEffect, useRef } from 'react';

/** Calls back at each interval while the caller is mounted and `isEnabled` holds. */
export function useInterval(callback: () => unknown, delay: number, isEnabled = true): void {
  const latest = useRef(callback);
  latest.current = callback;
  useEffect(() => {
    if (!isEnabled) return;
    const timer = setInterval(() => latest.current(), delay);
    return () => clearInterval(timer);
  }, [delay, isEnabled]);
}
