import type { RefObject } from 'react';
import type { View } from 'react-native';
import { focusScreenReader } from '@/platform/device/accessibility';

type ViewReference = RefObject<View | null>;

/** Moves the screen reader to a view. It tends to miss the first request on a screen that just changed. */
export function setAccessibilityFocus({ current: view }: ViewReference): void {
  if (!view) return;
  focusScreenReader(view);
  focusScreenReader(view);
}

export function setAccessibilityFocusDelayed({ current: view }: ViewReference, delay = 500): void {
  if (view) setTimeout(() => focusScreenReader(view), delay);
}
