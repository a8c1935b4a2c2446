import type { FilterOption } from '@/components/filters/selection';
import { localGql } from '@/services/gql';

/** The choices by the id of their question, and whether only recommended attendees are wanted. */
export interface ActiveAttendeeFilters {
  recommended?: boolean;
  [questionId: string]: readonly FilterOption[] | boolean | undefined;
}

export const GET_ACTIVE_ATTENDEE_FILTERS = localGql(`
  query getActiveAttendeeFilters($eventId: ID!) {
    event(eventId: $eventId) @client {
      user @client { id activeAttendeeFilters }
    }
  }
`);

/** Replaces the whole record. */
export const UPDATE_ACTIVE_ATTENDEE_FILTERS = localGql(`
  mutation UpdateUser($eventId: ID!, $user: UserInput!) {
    updateUser(eventId: $eventId, user: $user) @client(always: true) {
      id activeAttendeeFilters
    }
  }
`);
