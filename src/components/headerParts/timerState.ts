import type { OperatingSystem } from '@/platform/device/operatingSystem';
import { getServerTime } from '@/services/serverTime';

export interface Countdown {
  startDateTime: string;
  endDateTime: string;
  priorHeaderMessage?: string;
  duringHeaderMessage?: string;
  expiredHeaderMessage?: string;
  /** A fixed time to use instead of the current one. */
  currentDateTime?: string;
}

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** Returns the time until the start, and after the start, the time until the end. */
export function formatDateTime({
  startDateTime,
  endDateTime,
  currentDateTime,
  priorHeaderMessage = '',
  duringHeaderMessage = '',
  expiredHeaderMessage = '',
}: Countdown) {
  const now = currentDateTime ? Date.parse(currentDateTime) : getServerTime();
  const phase = [
    { until: Date.parse(startDateTime), hasReachStartTime: false, headerText: priorHeaderMessage },
    { until: Date.parse(endDateTime), hasReachStartTime: true, headerText: duringHeaderMessage },
  ].find(({ until }) => now < until);
  const left = phase ? Math.floor((phase.until - now) / 1000) : 0;
  return {
    hasReachStartTime: phase?.hasReachStartTime ?? true,
    hasReachEndTime: !phase,
    showTimer: !!phase,
    headerText: phase?.headerText ?? expiredHeaderMessage,
    days: Math.floor(left / DAY),
    hours: Math.floor((left % DAY) / HOUR),
    minutes: Math.floor((left % HOUR) / MINUTE),
    seconds: left % MINUTE,
  };
}

export type TimerState = ReturnType<typeof formatDateTime>;

type Words = Record<'days' | 'hours' | 'minutes' | 'seconds' | 'lessThan', string>;

/**
 * Returns the text for screen readers. Android's screen reader starts again whenever the text changes, so the seconds
 * are left out there.
 */
export function getTimerAccessibilityLabel(state: TimerState, words: Words, system: OperatingSystem): string {
  if (!state.showTimer) return state.headerText;
  const units = (['days', 'hours', 'minutes', 'seconds'] as const).filter(
    (unit) => state[unit] > 0 && !(unit === 'seconds' && system === 'android'),
  );
  const amounts = units.map((unit) => `${state[unit]} ${words[unit]}`);
  if (amounts.length === 0 && system === 'android') amounts.push(`${words.lessThan} 1 ${words.minutes}`);
  return [state.headerText, ...amounts].join(' ');
}
