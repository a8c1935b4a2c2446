import { useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';
import { operatingSystem } from '@/platform/device/operatingSystem';

/** Answers the phone's back button while mounted. True keeps the phone from going back itself. */
export function useBackHandler(handler?: () => boolean): void {
  const latest = useRef(handler);
  latest.current = handler;
  useEffect(() => {
    if (operatingSystem === 'web') return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => latest.current?.() ?? false);
    return () => subscription.remove();
  }, []);
}
