import type { RefObject } from 'react';
import type { View } from 'react-native';
import { focusScreenReader } from '@/platform/device/accessibility';

type ViewReference = RefObject<View | null>;

/**
 * Moves the focus of the screen reader to a view. Screen readers tend to miss the first request after the screen has
 * changed, so there are two.
 */
export function setAccessibilityFocus({ current: view }: ViewReference): void {
  if (!view) return;
  focusScreenReader(view);
  focusScreenReader(view);
}

export function setAccessibilityFocusDelayed({ current: view }: ViewReference, delay = 500): void {
  if (view) setTimeout(() => focusScreenReader(view), delay);
}
