import type { GestureResponderEvent } from 'react-native';

/** In milliseconds, from one touch to the next. */
const MAX_REPEAT_DELAY_MS = 600;
const MAX_REPEAT_DISTANCE = 44;

const NONE = { x: 0, y: 0, startedAt: 0, repeats: 0 };
/** `repeats` counts the touches that have come before it in the same place, each soon after the other. */
let latest = NONE;
/** Nothing has taken the touch that is under way. */
let isMissed = false;

export function recordTouch({ nativeEvent }: GestureResponderEvent): void {
  const touch = nativeEvent.changedTouches[0];
  if (!touch) return;
  const { pageX: x, pageY: y } = touch;
  const startedAt = Date.now();
  const isRepeated =
    startedAt - latest.startedAt < MAX_REPEAT_DELAY_MS &&
    Math.hypot(x - latest.x, y - latest.y) < MAX_REPEAT_DISTANCE;
  latest = { x, y, startedAt, repeats: isRepeated ? latest.repeats + 1 : 0 };
}

/**
 * For a touch that presses nothing, such as one that stops a gliding list. Phones tell of it before they report the
 * touch, browsers afterwards.
 */
export function recordMissedTouch(): void {
  isMissed = true;
}

/** Of a view that is asked only where nothing in it takes the touch. */
export function declineTouch(): boolean {
  recordMissedTouch();
  return false;
}

/** For a touch that a list has taken over to scroll, which is no press. */
export function resetTouch(): void {
  latest = NONE;
  isMissed = false;
}

/** iPhones report the touch that scrolls a list to its end. */
export function recordTouchEnd({ nativeEvent }: GestureResponderEvent): void {
  const touch = nativeEvent.changedTouches[0];
  const isDrag = touch && Math.hypot(touch.pageX - latest.x, touch.pageY - latest.y) > MAX_REPEAT_DISTANCE;
  // Who misses a button presses it right away. A later touch may have met one that was busy.
  const hasChangedNothing = isMissed && latest.repeats === 0;
  isMissed = false;
  if (isDrag || hasChangedNothing) resetTouch();
}

/**
 * Whether the current press repeats one in the same place. Some people press everything twice, or three times, and then
 * press what the first one has brought under the finger. There, what can't be taken back must not happen. Whoever goes
 * on pressing means it. It is to be asked as the press comes: later there may have been another touch.
 */
export function isAccidentalRepeatPress(): boolean {
  // Keyboards and screen readers press without a touch.
  return (
    (latest.repeats === 1 || latest.repeats === 2) && Date.now() - latest.startedAt < MAX_REPEAT_DELAY_MS
  );
}
