import type { OperatingSystem } from '@/platform/device/operatingSystem';
import { getServerTime } from '@/services/serverTime';

export interface Countdown {
  startDateTime: string;
  endDateTime: string;
  priorHeaderMessage?: string;
  duringHeaderMessage?: string;
  expiredHeaderMessage?: string;
  /** Holds the clock still. */
  currentDateTime?: string;
}

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** Counts down to the start, and from there to the end. */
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

/** What a screen reader says. Android's starts anew at every change, so it isn't told the seconds. */
export function getTimerAccessibilityLabel(state: TimerState, words: Words, system: OperatingSystem): string {
  if (!state.showTimer) return state.headerText;
  const units = (['days', 'hours', 'minutes', 'seconds'] as const).filter(
    (unit) => state[unit] > 0 && !(unit === 'seconds' && system === 'android'),
  );
  const amounts = units.map((unit) => `${state[unit]} ${words[unit]}`);
  if (amounts.length === 0 && system === 'android') amounts.push(`${words.lessThan} 1 ${words.minutes}`);
  return [state.headerText, ...amounts].join(' ');
}
