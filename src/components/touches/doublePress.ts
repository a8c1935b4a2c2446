import type { GestureResponderEvent } from 'react-native';

interface Touch {
  x: number;
  y: number;
  startedAt: number;
}

/** In milliseconds, from the first touch to the end of the second. */
const DOUBLE_PRESS = 600;
const FINGER = 44;

let before: Touch | undefined;
let latest: Touch | undefined;

export function noteTouch({ nativeEvent }: GestureResponderEvent): void {
  const touch = nativeEvent.changedTouches[0];
  before = latest;
  latest = touch && { x: touch.pageX, y: touch.pageY, startedAt: Date.now() };
}

/**
 * Whether the current press is the second of two in the same place. Some people press everything twice, and the second
 * press then falls on what the first one has brought under the finger. There, what can't be taken back must not happen.
 */
export function isSecondPress(): boolean {
  if (!before || !latest || Date.now() - before.startedAt >= DOUBLE_PRESS) return false;
  if (Math.hypot(latest.x - before.x, latest.y - before.y) >= FINGER) return false;
  // Whoever presses once more means it, as after a first touch that has missed the button.
  latest = undefined;
  return true;
}
