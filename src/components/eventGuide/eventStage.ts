import { toDate } from '@/services/dates';

/** The names are also those under which an event overrides the styles of its guide. */
export const EventStage = {
  Before: 'EventGuideBefore',
  During: 'EventGuideDuring',
  After: 'EventGuideAfter',
} as const;

export type EventStage = (typeof EventStage)[keyof typeof EventStage];

export function getEventStage(now: Date, start: string | null = null, end: string | null = null): EventStage {
  if (now < toDate(start)) return EventStage.Before;
  // An event whose end isn't known is not called past.
  return now >= toDate(end) ? EventStage.After : EventStage.During;
}
