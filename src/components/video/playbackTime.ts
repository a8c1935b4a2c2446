export type Orientation = 'unknown' | 'portrait' | 'landscapeLeft';

export const isPortraitOrUnknown = (orientation: Orientation = 'portrait'): boolean =>
  orientation === 'portrait' || orientation === 'unknown';

export function splitTime(totalSeconds: number) {
  return {
    hours: Math.floor(totalSeconds / 3600),
    minutes: Math.floor(totalSeconds / 60) % 60,
    seconds: Math.floor(totalSeconds) % 60,
  };
}

/** Returns a time such as "01:05", or "01:01:05" from one hour on. */
export function formatTime(totalSeconds: number): string {
  const { hours, minutes, seconds } = splitTime(Math.round(totalSeconds));
  const parts = hours > 0 ? [hours, minutes, seconds] : [minutes, seconds];
  return parts.map((part) => String(part).padStart(2, '0')).join(':');
}

export const clampTime = (time: number, duration: number): number => Math.min(Math.max(time, 0), duration);

/** Returns the playback position as a percentage of the duration. */
export const getCurrentPosition = (position: number, duration: number): number =>
  duration > 0 ? (position / duration) * 100 : 0;

/** Returns the time for a touch at `x` on a progress bar of this width. */
export const getNewPosition = (x: number, duration: number, width: number): number =>
  clampTime((x * duration) / width, duration);
