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

export function rememberFocus(): () => void {
  const holder = document.activeElement as HTMLElement | null;
  return () => holder?.focus();
}

export function takeFocus(view: View): void {
  const element = view as unknown as HTMLElement;
  element.style.outline = 'none';
  if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });
}

export const announce = (_text: string): void => undefined;
