import type { SessionSummary } from '@/components/scheduleList/scheduleRows';
import type { ValueOf } from '@/graphql/enums/valueOf';

/** The screen on which an attendee adds a session, for analytics. */
export const SESSION_INTERACTION_ORIGINS = {
  SESSION_DETAIL: 'session_detail',
  FEATURED_SESSIONS: 'featured_sessions',
  ALL_SESSIONS: 'all_sessions',
  SCHEDULE_SEARCH: 'schedule_search',
} as const;
export type SessionInteractionOrigin = ValueOf<typeof SESSION_INTERACTION_ORIGINS>;

export const ENROLLMENT_ENTITY_TYPES = { GUEST: 'Guest', INVITEE: 'Invitee' } as const;

export interface EnrollmentPayload {
  eventId: string;
  /** The attendee's id. */
  entityId: string;
  entityType: ValueOf<typeof ENROLLMENT_ENTITY_TYPES>;
  sessionRegistrations: string[];
  sessionCancellations: string[];
}

/** Adds the session to the schedule or removes it, and cancels the others in the same request. */
export type EnrollmentAction = (session: SessionSummary, idsToCancel?: readonly string[]) => Promise<void>;
