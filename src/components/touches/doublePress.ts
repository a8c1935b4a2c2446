import type { GestureResponderEvent } from 'react-native';

/** In milliseconds, from one touch to the next. */
const SOON = 600;
const FINGER = 44;

let latest = { x: 0, y: 0, startedAt: 0 };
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

/**
 * Whether the current press repeats one in the same place. Some people press everything twice, or three times, and then
 * press what the first one has brought under the finger. There, what can't be taken back must not happen. Whoever goes
 * on pressing means it, as after a first touch that has missed the button.
 */
export function isSecondPress(): boolean {
  // Keyboards and screen readers press without a touch.
  return (repeated === 1 || repeated === 2) && Date.now() - latest.startedAt < SOON;
}
