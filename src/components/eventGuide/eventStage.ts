import { toDate } from '@/services/dates';

/** The stages of an event. Events use the same names to override the styles of their guide. */
export const EventStage = {
  Before: 'EventGuideBefore',
  During: 'EventGuideDuring',
  After: 'EventGuideAfter',
} as const;

export type EventStage = (typeof EventStage)[keyof typeof EventStage];

export function getEventStage(now: Date, start: string | null = null, end: string | null = null): EventStage {
  if (now < toDate(start)) return EventStage.Before;
  // An event without a known end never counts as over.
  return now >= toDate(end) ? EventStage.After : EventStage.During;
}
