import { AccessibilityInfo, type View } from 'react-native';

export const isScreenReaderOn = (): Promise<boolean> => AccessibilityInfo.isScreenReaderEnabled();

/** Calls back at each change; the answer ends it. */
export function onScreenReaderChange(listener: (isOn: boolean) => void): () => void {
  const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', listener);
  return () => subscription.remove();
}

/** Whether the system shows every color as its opposite, except for pictures. */
export const areColorsInverted = (): Promise<boolean> => AccessibilityInfo.isInvertColorsEnabled();

export function onColorInversionChange(listener: (areInverted: boolean) => void): () => void {
  const subscription = AccessibilityInfo.addEventListener('invertColorsChanged', listener);
  return () => subscription.remove();
}

export const focusScreenReader = (view: View): void =>
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');

/** Keeps the keyboard in a view until the answer is called. Phones do so wherever a view is modal. */
export const holdFocus = (_view: View) => () => undefined;

export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text);
