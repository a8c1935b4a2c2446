import { useCallback, useRef, useState } from 'react';
import { SHEET_POSITIONS, useBottomSheetSlide } from './animations';
import type { Point } from './geometry';

interface Selection {
  markerId: string;
  /** The pin's position in the window if it was selected by touch. */
  touchedAt?: Point;
  isZoomedIn: boolean;
  sheet: 'summary' | 'list' | 'closing';
}

/**
 * Returns the selected marker and the state of its bottom sheet. `select` and `close` are memoized, so that the pins
 * don't render again.
 */
export function useMarkerSelection(heights: { contentHeight: number; viewHeight: number }) {
  const { slideAnimation, slide, modalAnimatedStyle } = useBottomSheetSlide(heights);
  const [selection, setSelection] = useState<Selection>();
  const isOpen = useRef(false);

  const select = useCallback(
    (markerId: string, touchedAt?: Point, isZoomedIn = false) => {
      isOpen.current = true;
      setSelection({ markerId, touchedAt, isZoomedIn, sheet: 'summary' });
      slideAnimation.setValue(SHEET_POSITIONS.HIDDEN);
      slide(SHEET_POSITIONS.CONTENT);
    },
    [slideAnimation, slide],
  );

  const close = useCallback(() => {
    if (!isOpen.current) return;
    isOpen.current = false;
    setSelection((current) => current && { ...current, sheet: 'closing' });
    slide(SHEET_POSITIONS.HIDDEN, () => setSelection(undefined));
  }, [slide]);

  return {
    selection,
    sheetStyle: modalAnimatedStyle,
    select,
    close,
    closeAtOnce() {
      slideAnimation.setValue(SHEET_POSITIONS.HIDDEN);
      isOpen.current = false;
      setSelection(undefined);
    },
    toggleList() {
      if (!selection || selection.sheet === 'closing') return;
      const opens = selection.sheet === 'summary';
      setSelection({ ...selection, sheet: opens ? 'list' : 'summary' });
      slide(opens ? SHEET_POSITIONS.FULL : SHEET_POSITIONS.CONTENT);
    },
  };
}
