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

/** "01:05", and from an hour on "01:01:05". */
export function formatTime(totalSeconds: number): string {
  const { hours, minutes, seconds } = splitTime(Math.round(totalSeconds));
  const parts = hours > 0 ? [hours, minutes, seconds] : [minutes, seconds];
  return parts.map((part) => String(part).padStart(2, '0')).join(':');
}

export const clampTime = (time: number, duration: number): number => Math.min(Math.max(time, 0), duration);

/** In percent. */
export const getCurrentPosition = (position: number, duration: number): number =>
  duration > 0 ? (position / duration) * 100 : 0;

/** The time under a finger on a track of that width. */
export const getNewPosition = (x: number, duration: number, width: number): number =>
  clampTime((x * duration) / width, duration);
