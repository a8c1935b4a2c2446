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

/** An inverted light screen is dark: pictures, which stay as they are, have to be those for dark screens. */
export const getIsIOSScreenDark = (colorScheme?: string | null, isSmartInvertEnabled?: boolean): boolean =>
  Boolean(isSmartInvertEnabled) && colorScheme !== 'dark';
