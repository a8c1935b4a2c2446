import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { areColorsInverted, onColorInversionChange } from '@/platform/device/accessibility';

interface SmartInvert {
  isSmartInvertEnabled?: boolean;
}

const SmartInvertContext = createContext<SmartInvert>({});

export const useSmartInvertIcons = (): SmartInvert => useContext(SmartInvertContext);

export function SmartInvertProvider({ children }: { children?: ReactNode }) {
  const [isSmartInvertEnabled, setIsSmartInvertEnabled] = useState(false);
  useEffect(() => {
    areColorsInverted().then(setIsSmartInvertEnabled);
    return onColorInversionChange(setIsSmartInvertEnabled);
  }, []);
  const value = useMemo(() => ({ isSmartInvertEnabled }), [isSmartInvertEnabled]);
  return <SmartInvertContext value={value}>{children}</SmartInvertContext>;
}

/**
 * Whether a light screen looks dark because iOS inverts its colors. Pictures are not inverted, so they must suit a
 * dark screen.
 */
export const getIsIOSScreenDark = (colorScheme?: string | null, isSmartInvertEnabled?: boolean): boolean =>
  Boolean(isSmartInvertEnabled) && colorScheme !== 'dark';
