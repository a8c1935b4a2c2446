import type { View } from 'react-native';

// Browsers don't tell pages whether a screen reader is on. It follows the page's focus and live regions.
export const isScreenReaderOn = async (): Promise<boolean> => false;

export const onScreenReaderChange = (_listener: (isOn: boolean) => void) => () => undefined;

export const areColorsInverted = async (): Promise<boolean> => false;

export const onColorInversionChange = (_listener: (areInverted: boolean) => void) => () => undefined;

export function focusScreenReader(view: View): void {
  const element = view as unknown as HTMLElement;
  if (!element.hasAttribute('tabindex')) element.setAttribute('tabindex', '-1');
  element.focus();
}

export function holdFocus(view: View): () => void {
  const element = view as unknown as HTMLElement;
  const opener = document.activeElement as HTMLElement | null;
  element.style.outline = 'none';
  element.focus({ preventScroll: true });
  return () => opener?.focus();
}

export const announce = (_text: string): void => undefined;
