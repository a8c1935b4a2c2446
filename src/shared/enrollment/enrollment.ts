import type { ValueOf } from '@/graphql/enums/valueOf';
import type { Session } from '@/graphql/resolvers/sessions/session';

/** Where somebody added a session, for analytics. */
export const SESSION_INTERACTION_ORIGINS = {
  SESSION_DETAIL: 'session_detail',
  FEATURED_SESSIONS: 'featured_sessions',
  ALL_SESSIONS: 'all_sessions',
  SCHEDULE_SEARCH: 'schedule_search',
} as const;
export type SessionInteractionOrigin = ValueOf<typeof SESSION_INTERACTION_ORIGINS>;

export const ENROLLMENT_ENTITY_TYPES = { GUEST: 'Guest', INVITEE: 'Invitee' } as const;

/** What a list has to select of a session so that it can be added and removed. */
export type SessionSummary = Pick<
  Session,
  | 'id'
  | 'isInSchedule'
  | 'isIncluded'
  | 'isOpenForPlexa'
  | 'associatedRegistrationTypes'
  | 'isCapacityFull'
  | 'remainingCapacityInPercentage'
  | 'startTime'
>;

export interface EnrollmentPayload {
  eventId: string;
  /** The attendee's id. */
  entityId: string;
  entityType: ValueOf<typeof ENROLLMENT_ENTITY_TYPES>;
  sessionRegistrations: string[];
  sessionCancellations: string[];
}

/** Adds the session or removes it, and in the same request gives up the others. */
export type EnrollmentAction = (session: SessionSummary, idsToCancel?: readonly string[]) => Promise<void>;
