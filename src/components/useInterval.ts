import { useEffect, useRef } from 'react';

/** Calls back at each interval while the caller is mounted and `enabled` holds; a count of 0 doesn't. */
export function useInterval(callback: () => unknown, delay: number, enabled: unknown = true): void {
  const latest = useRef(callback);
  latest.current = callback;
  const isEnabled = Boolean(enabled);
  useEffect(() => {
    if (!isEnabled) return;
    const timer = setInterval(() => latest.current(), delay);
    return () => clearInterval(timer);
  }, [delay, isEnabled]);
}
