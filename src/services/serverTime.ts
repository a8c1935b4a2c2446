import { getDateTimeOverride } from './dates';

/** How far the services' clocks are ahead of the phone's, as far as their answers show that it is wrong. */
let clockOffsetMs = 0;

/** Takes in the date that an answer bears, in full seconds. It must not come from a cache. */
export function syncServerTime(date: string | null, requestedAt: number): void {
  const serverTime = Date.parse(date ?? '');
  if (Number.isNaN(serverTime)) return;
  const [minOffset, maxOffset] = [serverTime - Date.now(), serverTime + 1000 - requestedAt];
  clockOffsetMs = Math.min(Math.max(clockOffsetMs, minOffset), maxOffset);
}

/** The time now by the services' clocks, to compare with theirs. */
export const getServerTime = (): number => Date.now() + clockOffsetMs;

/** What the app takes as now, also where the phone's clock is hours wrong. A developer may have set another time. */
export const getNow = (): Date => getDateTimeOverride() ?? new Date(getServerTime());
