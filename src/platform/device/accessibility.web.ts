import type { View } from 'react-native';

// Browsers don't tell pages whether a screen reader is on. Screen readers follow the page's focus and live regions, so
// they need no announcements.
export const isScreenReaderOn = async (): Promise<boolean> => false;

export const onScreenReaderChange = (_listener: (isOn: boolean) => void) => () => undefined;

export const areColorsInverted = async (): Promise<boolean> => false;

export const onColorInversionChange = (_listener: (areInverted: boolean) => void) => () => undefined;

export function focusScreenReader(view: View): void {
  const element = view as unknown as HTMLElement;
  if (!element.hasAttribute('tabindex')) element.setAttribute('tabindex', '-1');
  element.focus();
}

export const getFocusedElement = () => document.activeElement as unknown as View | null;

export function moveFocusInto(view: View, opener: View | null): () => void {
  const element = view as unknown as HTMLElement;
  const holder = document.activeElement as HTMLElement | null;
  element.style.outline = 'none';
  if (element.contains(holder)) return () => opener?.focus();
  element.focus({ preventScroll: true });
  return () => holder?.focus();
}

export const announce = (_text: string): void => undefined;
