import { useCallback, useEffect, useRef } from 'react';

/** Returns a function that tells late callbacks whether the caller is still mounted. */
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
