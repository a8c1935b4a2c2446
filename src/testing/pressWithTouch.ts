import { fireEvent } from '@testing-library/react-native';
import type { GestureResponderEvent } from 'react-native';
import { recordTouch } from '@/components/touches/repeatPress';

/** Records a touch, as `CaptureTouchesProvider` does for the whole app. */
export const startTouch = (): void =>
  recordTouch({
    nativeEvent: { changedTouches: [{ pageX: 0, pageY: 0 }] },
  } as unknown as GestureResponderEvent);

/** Presses an element with a finger. `fireEvent.press` alone presses it as a keyboard or a screen reader does. */
export function pressWithTouch(element: Parameters<typeof fireEvent.press>[0]): void {
  startTouch();
  fireEvent.press(element);
}
