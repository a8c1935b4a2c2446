import { localGql, type ResultOf } from '@/services/gql';
import type { GET_FILTER_CONFIG } from './attendeeDirectory';

/** The choices by the id of their question, and under `recommended` whether only those are wanted. */
export type ActiveAttendeeFilters = Readonly<Record<string, unknown>>;

export type FilterQuestion = NonNullable<ResultOf<typeof GET_FILTER_CONFIG>['getRegQuestionFilters']>[number];

/** What a screen of filters has stored, and the questions that it offered. */
export interface FilterChange {
  prevFilters: ActiveAttendeeFilters;
  newFilters: ActiveAttendeeFilters;
  filterMapping: readonly FilterQuestion[];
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
