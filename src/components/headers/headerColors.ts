import { isColorLight, useStylesContext } from '@/theme';

export const getBlackOrWhite = (background: string): string => (isColorLight(background) ? 'black' : 'white');

/** Returns the color for a button in a header. */
export function useHeaderTint(styleOverrideKey?: string, isDisabled = false): string {
  const { backgroundColor } = useStylesContext(styleOverrideKey).styles.navigation.animatedHeader.container;
  const channels = isColorLight(backgroundColor) ? '0,0,0' : '255,255,255';
  return isDisabled ? `rgba(${channels},0.3)` : `rgb(${channels})`;
}
