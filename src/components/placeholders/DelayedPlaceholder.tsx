import { type ReactNode, useEffect, useState } from 'react';

/** In milliseconds. */
const PLACEHOLDER_DELAY_MS = 400;

interface Props {
  /** When the wait began. The skeletons of one wait share it, so that no gap opens between them. */
  since: number;
  children: ReactNode;
}

/** Holds a skeleton back during a short wait, where it would only flash and hold up the content. */
export function DelayedPlaceholder({ since, children }: Props) {
  const [isSlow, setIsSlow] = useState(() => Date.now() - since >= PLACEHOLDER_DELAY_MS);
  useEffect(() => {
    const timer = setTimeout(() => setIsSlow(true), since + PLACEHOLDER_DELAY_MS - Date.now());
    return () => clearTimeout(timer);
  }, [since]);
  return isSlow ? children : null;
}
