import type { ValueOf } from './valueOf';

export const EventSurveyAvailability = {
  AfterEventEnd: 'AfterEventEnd',
  AfterEventStart: 'AfterEventStart',
  BeforeEventEnd: 'BeforeEventEnd',
  BeforeEventStart: 'BeforeEventStart',
  OnEventEnd: 'OnEventEnd',
  OnEventStart: 'OnEventStart',
} as const;
export type EventSurveyAvailability = ValueOf<typeof EventSurveyAvailability>;

export const SessionSurveyAvailability = { Always: 'Always', Limited: 'Limited' } as const;
export type SessionSurveyAvailability = ValueOf<typeof SessionSurveyAvailability>;

export const SurveyAudience = {
  AllEventRegistrants: 'AllEventRegistrants',
  EventParticipants: 'EventParticipants',
  EventRegistrants: 'EventRegistrants',
  SessionParticipants: 'SessionParticipants',
  SessionRegistrants: 'SessionRegistrants',
} as const;
export type SurveyAudience = ValueOf<typeof SurveyAudience>;

export const SurveyTimeUnit = { Days: 'DAYS', Hours: 'HOURS', Minutes: 'MINUTES' } as const;
export type SurveyTimeUnit = ValueOf<typeof SurveyTimeUnit>;
