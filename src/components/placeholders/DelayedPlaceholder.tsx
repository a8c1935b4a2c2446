import { type ReactNode, useEffect, useState } from 'react';

const PLACEHOLDER_DELAY_MS = 400;

interface Props {
  /**
   * When loading began, as returned by `Date.now()`. All skeletons of one loading process share this time, so that no
   * gap opens between them.
   */
  since: number;
  children: ReactNode;
}

/**
 * Shows a skeleton only if loading takes long. During a short wait, the skeleton would only flash and delay the
 * content.
 */
export function DelayedPlaceholder({ since, children }: Props) {
  const [isSlow, setIsSlow] = useState(() => Date.now() - since >= PLACEHOLDER_DELAY_MS);
  useEffect(() => {
    const timer = setTimeout(() => setIsSlow(true), since + PLACEHOLDER_DELAY_MS - Date.now());
    return () => clearTimeout(timer);
  }, [since]);
  return isSlow ? children : null;
}
