import { getDateTimeOverride } from './dates';

/** How far the services' clocks are ahead of the phone's: 0 until a response proves the phone's clock wrong. */
let clockOffsetMs = 0;

/**
 * Corrects the clock offset by a response's `Date` header, which has a resolution of one second. `requestedAt` is the
 * phone's time when the request was sent. The response must not come from a cache.
 */
export function syncServerTime(date: string | null, requestedAt: number): void {
  const serverTime = Date.parse(date ?? '');
  if (Number.isNaN(serverTime)) return;
  const [minOffset, maxOffset] = [serverTime - Date.now(), serverTime + 1000 - requestedAt];
  clockOffsetMs = Math.min(Math.max(clockOffsetMs, minOffset), maxOffset);
}

/** Returns the current time by the services' clocks, for comparison with times that the services have set. */
export const getServerTime = (): number => Date.now() + clockOffsetMs;

/**
 * Returns the current time for the app, by the services' clocks: the phone's may be hours wrong. A developer may have
 * set another time.
 */
export const getNow = (): Date => getDateTimeOverride() ?? new Date(getServerTime());
