/**
 * Where a photo stands in a window while people zoom and move it. The photo is laid out in its own size around
 * the window's middle, and its offset counts in its unscaled points. Gestures run this on the UI thread.
 */

export interface Size {
  width: number;
  height: number;
}

const MAX_SCALE_DIVISOR = 800;

/** The largest scale at which all of the photo shows. */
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

/** Moves a photo back that leaves a gap: its edge may come in as far as the window's, or stays in the middle. */
export function clampOffset(offset: number, scale: number, photoLength: number, windowLength: number) {
  'worklet';
  const reach = Math.max(0, photoLength * scale - windowLength) / 2 / scale;
  return Math.min(reach, Math.max(-reach, offset));
}
