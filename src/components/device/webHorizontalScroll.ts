import type { ViewStyle } from 'react-native';
import { operatingSystem } from '@/platform/device/operatingSystem';

/** There, a row whose content may stand over its edges doesn't scroll. */
export const WEB_HORIZONTAL_SCROLL =
  operatingSystem === 'web' ? ({ overflowX: 'auto', overflowY: 'hidden' } as ViewStyle) : undefined;
