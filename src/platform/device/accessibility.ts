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

/** Calling the answer gives the keyboard back to who had it. Phones do so when a modal view goes. */
export const rememberFocus = () => () => undefined;

/** Brings the keyboard into a view, unless a field there has it. Phones do so wherever a view is modal. */
export const takeFocus = (_view: View): void => undefined;

export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text);
