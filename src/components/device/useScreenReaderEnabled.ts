import { useEffect, useState } from 'react';
import { isScreenReaderOn, onScreenReaderChange } from '@/platform/device/accessibility';

/** Returns whether a screen reader is on. Returns false until the phone has answered. */
export function useScreenReaderEnabled(): boolean {
  const [isEnabled, setIsEnabled] = useState(false);
  useEffect(() => {
    let isMounted = true;
    const stop = onScreenReaderChange(setIsEnabled);
    isScreenReaderOn().then((isOn) => isMounted && setIsEnabled(isOn));
    return () => {
      isMounted = false;
      stop();
    };
  }, []);
  return isEnabled;
}
