/*
 * Reads and writes the user's attendee filters for the current event through Apollo. Reading gives
 * a loadable value, and writing replaces the whole set, so callers must merge their change into
 * the stored filters first.
 */
import { useApolloClient } from '@apollo/client/react';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import {
  type ActiveAttendeeFilters,
  GET_ACTIVE_ATTENDEE_FILTERS,
  UPDATE_ACTIVE_ATTENDEE_FILTERS,
} from '@/graphql/operations/attendeeFilters';
import { toLoadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';

const logger = new Logger('AttendeeFilters');

export function useAttendeeFilters() {
  const { eventId } = useEventContext();
  const query = useQuery(GET_ACTIVE_ATTENDEE_FILTERS, { variables: { eventId } });
  // A missing event or an unset value becomes an empty object, so screens can look up questions
  // without a null check.
  return toLoadable(query, ({ event }): ActiveAttendeeFilters => event?.user.activeAttendeeFilters ?? {});
}

/**
 * Returns the function that stores all filters. If that fails, the list of attendees and its chips stay as they were.
 */
export function useSaveAttendeeFilters() {
  const client = useApolloClient();
  const { eventId } = useEventContext();
  return async (activeAttendeeFilters: ActiveAttendeeFilters): Promise<void> => {
    try {
      // Errors end in the catch below, so the promise resolves either way and callers can't tell a
      // failure from a success.
      await client.mutate({
        mutation: UPDATE_ACTIVE_ATTENDEE_FILTERS,
        variables: { eventId, user: { activeAttendeeFilters } },
      });
    } catch (error) {
      logger.error('Could not store the filters', error);
    }
  };
}
