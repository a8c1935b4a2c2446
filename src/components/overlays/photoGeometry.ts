/**
 * Limits for a photo that users zoom and move in a window. The photo is laid out in its original size around the centre
 * of the window, and its offset is in points before scaling. The functions are worklets, since gestures call them on
 * the UI thread.
 */

export interface Size {
  width: number;
  height: number;
}

/** The maximum scale is the photo's longer side divided by this number, but at least 3. */
const MAX_SCALE_DIVISOR = 800;

/** Returns the largest scale at which the whole photo is visible. */
export function getFitScale(photo: Size, window: Size): number {
  'worklet';
  return Math.min(window.width / photo.width, window.height / photo.height);
}

export function clampScale(scale: number, photo: Size, window: Size): number {
  'worklet';
  const smallest = Math.min(0.1, getFitScale(photo, window));
  const largest = Math.max(3, Math.max(photo.width, photo.height) / MAX_SCALE_DIVISOR);
  return Math.min(largest, Math.max(smallest, scale));
}

/**
 * Limits the offset along one axis, so that no gap opens at the window's edges. A photo that is smaller than the window
 * stays in its centre.
 */
export function clampOffset(offset: number, scale: number, photoLength: number, windowLength: number) {
  'worklet';
  const reach = Math.max(0, photoLength * scale - windowLength) / 2 / scale;
  return Math.min(reach, Math.max(-reach, offset));
}
