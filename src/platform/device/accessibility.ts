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

/** What has the keyboard, in the browser. */
export const getFocusedElement = (): View | null => null;

/**
 * Brings the keyboard into a view. Calling the answer gives it back to who had it, or to the opener, if a field of
 * the view has taken it already. Phones do so wherever a view is modal.
 */
export const moveFocusInto = (_view: View, _opener: View | null) => () => undefined;

export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text);
