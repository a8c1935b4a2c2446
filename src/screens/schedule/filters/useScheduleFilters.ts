import { useApolloClient } from '@apollo/client/react';
import { useCallback, useMemo } from 'react';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import {
  getDeviceTimezone,
  hasPostEventDates,
  hasPreEventDates,
  isBetween,
  isValidDate,
} from '@/services/dates';
import { localGql, type ResultOf } from '@/services/gql';
import { toLoadable } from '@/services/loadable';
import type { ScheduleFilters } from '@/shared/sessions/scheduleFilters';

const GET_EVENT_AND_SESSION_DATES = localGql(`
  query getEventAndSessionDates($eventId: ID!, $selectedTimezone: String!, $locale: String) {
    event(eventId: $eventId, locale: $locale) @client {
      id startDate endDate
      sessionDates(timezone: $selectedTimezone) @client
      user @client {
        id activeScheduleFilters
      }
    }
  }
`);

const UPDATE_USER_DATA = localGql(`
  mutation UpdateUser($eventId: ID!, $user: UserInput!) {
    updateUser(eventId: $eventId, user: $user) @client(always: true) {
      id activeScheduleFilters
    }
  }
`);

function describe({ event }: ResultOf<typeof GET_EVENT_AND_SESSION_DATES>, timezone: string) {
  const sessionDates = event?.sessionDates ?? [];
  const filters: ScheduleFilters = event?.user.activeScheduleFilters ?? {};
  // Events without their own dates last from the first to the last session.
  const firstDate = (...dates: (string | null | undefined)[]) =>
    dates.find((date) => date && isValidDate(date)) ?? new Date(0).toISOString();
  const eventStartDate = firstDate(event?.startDate, sessionDates[0]);
  const eventEndDate = firstDate(event?.endDate, sessionDates.at(-1));
  return {
    filters,
    timezone,
    sessionDates,
    eventStartDate,
    eventEndDate,
    dateOptions: {
      dates: sessionDates.filter((date) => isBetween(date, eventStartDate, eventEndDate, timezone)),
      showBefore: hasPreEventDates(sessionDates, eventStartDate, timezone),
      showAfter: hasPostEventDates(sessionDates, eventEndDate, timezone),
    },
  };
}

/** The user's filters, and the days that can be selected. */
export type FilteredSchedule = ReturnType<typeof describe>;

export function useScheduleFilters() {
  const { eventId } = useEventContext();
  const { locale, selectedTimezone = getDeviceTimezone() } = useLocale();
  const { data, error, refetch } = useQuery(GET_EVENT_AND_SESSION_DATES, {
    variables: { eventId, selectedTimezone, locale },
    fetchPolicy: 'cache-and-network',
  });
  return useMemo(
    () => toLoadable({ data, error, refetch }, (result) => describe(result, selectedTimezone)),
    [data, error, refetch, selectedTimezone],
  );
}

/** Returns a function that saves the filters, which replace all stored ones. */
export function useSaveScheduleFilters() {
  const client = useApolloClient();
  const { eventId } = useEventContext();
  return useCallback(
    (activeScheduleFilters: ScheduleFilters) =>
      client.mutate({ mutation: UPDATE_USER_DATA, variables: { eventId, user: { activeScheduleFilters } } }),
    [client, eventId],
  );
}
