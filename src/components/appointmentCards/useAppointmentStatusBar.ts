import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { ATTENDEE_APPOINTMENT_STATUS } from '../constants';

/**
 * Returns the properties of a card's `AppointmentStatusBar`, and the `onLayout` handler that measures the card's
 * content. The bar is `overhang` points higher than the content at its first layout.
 */
export function useAppointmentStatusBar(status: string, overhang: number) {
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
