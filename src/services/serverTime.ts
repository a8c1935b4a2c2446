import { getDateTimeOverride } from './dates';

/** How far the services' clocks are ahead of the phone's, as far as their answers show that it is wrong. */
let clockOffsetMs = 0;

/** Takes in the date that an answer bears, in full seconds. It must not come from a cache. */
export function syncServerTime(date: string | null, askedAt: number): void {
  const second = Date.parse(date ?? '');
  if (Number.isNaN(second)) return;
  const [least, most] = [second - Date.now(), second + 1000 - askedAt];
  clockOffsetMs = Math.min(Math.max(clockOffsetMs, least), most);
}

/** The time now by the services' clocks, to compare with theirs. */
export const getServerTime = (): number => Date.now() + clockOffsetMs;

/** What the app takes as now, also where the phone's clock is hours wrong. A developer may have set another time. */
export const getNow = (): Date => getDateTimeOverride() ?? new Date(getServerTime());
