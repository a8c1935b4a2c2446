import type { GestureResponderEvent } from 'react-native';

/** In milliseconds, from one touch to the next. */
const SOON = 600;
const FINGER = 44;
const SHAKE = 10;

const NONE = { x: 0, y: 0, startedAt: 0 };
let latest = NONE;
/** How many touches have come before it in the same place, each soon after the other. */
let repeated = 0;

export function noteTouch({ nativeEvent }: GestureResponderEvent): void {
  const touch = nativeEvent.changedTouches[0];
  if (!touch) return;
  const next = { x: touch.pageX, y: touch.pageY, startedAt: Date.now() };
  const isRepeated =
    next.startedAt - latest.startedAt < SOON && Math.hypot(next.x - latest.x, next.y - latest.y) < FINGER;
  repeated = isRepeated ? repeated + 1 : 0;
  latest = next;
}

/** For a touch that a list has taken over to scroll, which is no press. */
export function dropTouch(): void {
  latest = NONE;
}

/** iPhones report the touch that scrolls a list to its end. */
export function dropDrag({ nativeEvent }: GestureResponderEvent): void {
  const touch = nativeEvent.changedTouches[0];
  if (touch && Math.hypot(touch.pageX - latest.x, touch.pageY - latest.y) > SHAKE) dropTouch();
}

/**
 * Whether the current press repeats one in the same place. Some people press everything twice, or three times, and then
 * press what the first one has brought under the finger. There, what can't be taken back must not happen. Whoever goes
 * on pressing means it, as after a first touch that has missed the button.
 */
export function isSecondPress(): boolean {
  // Keyboards and screen readers press without a touch.
  return (repeated === 1 || repeated === 2) && Date.now() - latest.startedAt < SOON;
}
