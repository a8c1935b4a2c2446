import { useCallback, useEffect, useRef } from 'react';

/** Tells callbacks that come late whether people have left the caller's screen meanwhile. */
export function useIsMounted(): () => boolean {
  const isThere = useRef(true);
  useEffect(() => {
    isThere.current = true;
    return () => {
      isThere.current = false;
    };
  }, []);
  return useCallback(() => isThere.current, []);
}
