import { useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { useFocusCheck } from '../navigationHooks';

/**
 * Handles the phone's back button while the caller's screen has the focus. If the handler returns true, the phone
 * doesn't go back itself.
 */
export function useBackHandler(handler: () => boolean): void {
  const isInFront = useFocusCheck();
  const handleBack = () => isInFront() && handler();
  const latest = useRef(handleBack);
  latest.current = handleBack;
  useEffect(() => {
    if (operatingSystem === 'web') return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => latest.current());
    return () => subscription.remove();
  }, []);
}
