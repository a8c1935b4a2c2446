import type { ViewStyle } from 'react-native';
import { operatingSystem } from '@/platform/device/operatingSystem';

/** Lets a horizontal list scroll in browsers even if its content may overflow its edges. */
export const WEB_HORIZONTAL_SCROLL =
  operatingSystem === 'web' ? ({ overflowX: 'auto', overflowY: 'hidden' } as ViewStyle) : undefined;
