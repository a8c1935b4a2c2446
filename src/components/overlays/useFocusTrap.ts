import { useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import { getFocusedElement, moveFocusInto } from '@/platform/device/accessibility';
import { operatingSystem } from '@/platform/device/operatingSystem';

interface KeyPress {
  key: string;
  stopPropagation: () => void;
}

/**
 * Returns the props for a view that covers others. In browsers, the view takes the keyboard focus when it mounts, and
 * calls `onEscape` on Escape.
 */
export function useFocusTrap(onEscape?: () => unknown) {
  const ref = useRef<View>(null);
  // Read in the first render, before a field inside the view takes the focus.
  const [opener] = useState(() => (operatingSystem === 'web' ? getFocusedElement() : null));
  useEffect(() => (ref.current ? moveFocusInto(ref.current, opener) : undefined), [opener]);
  if (operatingSystem !== 'web') return undefined;
  return {
    ref,
    tabIndex: -1 as const,
    onKeyDown: (event: KeyPress) => {
      if (event.key !== 'Escape' || !onEscape) return;
      event.stopPropagation();
      onEscape();
    },
  };
}
