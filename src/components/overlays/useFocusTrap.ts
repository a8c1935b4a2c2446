import { useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import { getFocusedElement, moveFocusInto } from '@/platform/device/accessibility';
import { operatingSystem } from '@/platform/device/operatingSystem';

interface KeyPress {
  key: string;
  stopPropagation: () => void;
}

/** What a view needs to take the keyboard while it lies over the others, and to answer Escape. */
export function useFocusTrap(onEscape?: () => unknown) {
  const ref = useRef<View>(null);
  // Asked before a field inside takes the focus.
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
