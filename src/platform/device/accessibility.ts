import { AccessibilityInfo, type View } from 'react-native';

export const isScreenReaderOn = (): Promise<boolean> => AccessibilityInfo.isScreenReaderEnabled();

/** Calls the listener whenever the screen reader is turned on or off. Returns a function that removes the listener. */
export function onScreenReaderChange(listener: (isOn: boolean) => void): () => void {
  const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', listener);
  return () => subscription.remove();
}

/** Whether the system inverts all colours except those of pictures. */
export const areColorsInverted = (): Promise<boolean> => AccessibilityInfo.isInvertColorsEnabled();

export function onColorInversionChange(listener: (areInverted: boolean) => void): () => void {
  const subscription = AccessibilityInfo.addEventListener('invertColorsChanged', listener);
  return () => subscription.remove();
}

export const focusScreenReader = (view: View): void =>
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');

/** Returns the element with the keyboard focus in browsers, and null on phones. */
export const getFocusedElement = (): View | null => null;

/**
 * Moves the keyboard focus into a view. Returns a function that moves it back to the previous element, or to `opener`
 * if a field in the view already had the focus. Only needed in browsers: phones keep the focus in modal views
 * themselves.
 */
export const moveFocusInto = (_view: View, _opener: View | null) => () => undefined;

export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text);
