import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { ATTENDEE_APPOINTMENT_STATUS } from '../constants';

/** What a card's status bar shows, and how far: `overhang` beyond the first height of the content. */
export function useStatusBar(status: string, overhang: number) {
  const [height, setHeight] = useState(0);
  return {
    bar: {
      isConfirmed: status.toLowerCase() === ATTENDEE_APPOINTMENT_STATUS.CONFIRMED,
      containerHeight: height ? height + overhang : undefined,
    },
    onContentLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      setHeight((first) => first || layout.height),
  };
}
