import { useCallback, useEffect, useMemo, useRef } from 'react';
import { isOnDay } from '@/components/calendar/dayLayout';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { ATTENDEE_APPOINTMENT_FRAGMENT } from '@/graphql/operations/appointments';
import { GET_SESSIONS_IN_RANGE, PLANNED_SESSIONS_FRAGMENT } from '@/graphql/operations/sessions';
import { useLocale } from '@/localization/LocaleContext';
import { formatDate } from '@/services/dates';
import { localGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { tryFetch } from '@/shared/refetch/tryFetch';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { isTimedItem } from '@/shared/sessions/scheduleItems';
import { useLogErrorMessage } from '@/shared/tracking/useLogErrorMessage';

/** Screens that change the schedule refetch this query by its name. */
const GET_SCHEDULE_DAY = localGql(
  `
  query getAttendeeSchedule(
    $eventId: ID!
    $locale: String
    $startOfDay: String!
    $endOfDay: String!
    $attendeeAppointmentFilters: AppointmenetFiltersInput
  ) {
    event(eventId: $eventId) @client {
      id
      user @client {
        ...PlannedSessions
        attendeeAppointments(filters: $attendeeAppointmentFilters) @client {
          __typename
          ...AttendeeAppointmentFields
        }
      }
      scheduleDates(startTime: $startOfDay, endTime: $endOfDay) @client { startTime endTime }
    }
  }
`,
  [PLANNED_SESSIONS_FRAGMENT, ATTENDEE_APPOINTMENT_FRAGMENT],
);

const MAX_APPOINTMENTS = 300;

const logger = new Logger('CalendarDay');

interface Day {
  startTime: string;
  endTime: string;
  showsAppointments: boolean;
  /** Whether the schedule's tab is selected. */
  activeRoute: boolean;
}

/** Returns the attendee's sessions and appointments on a day, and the period in which free time is shown. */
export function useScheduleDay({ startTime, endTime, showsAppointments, activeRoute }: Day) {
  const { eventId } = useEventContext();
  const { locale } = useLocale();
  const { data, previousData, error, refetch, client } = useQuery(GET_SCHEDULE_DAY, {
    variables: {
      eventId,
      locale,
      startOfDay: startTime,
      endOfDay: endTime,
      attendeeAppointmentFilters: { startTime, endTime, limit: MAX_APPOINTMENTS },
    },
    fetchPolicy: 'cache-and-network',
  });
  const event = (data ?? previousData)?.event;
  const isFirstLoad = !event && !error;
  useRefetch(refetch, !activeRoute || isFirstLoad);

  const wasActive = useRef(activeRoute);
  useEffect(() => {
    if (activeRoute && !wasActive.current) tryFetch(refetch);
    wasActive.current = activeRoute;
  }, [activeRoute, refetch]);

  useLogErrorMessage(logger, 'Error in getAttendeeSchedule query', error);

  const sessions = event?.user?.schedule;
  const appointments = showsAppointments ? event?.user?.attendeeAppointments : undefined;
  const items = useMemo(
    () =>
      [...(sessions ?? []), ...(appointments ?? [])]
        .filter(isTimedItem)
        .map((item) => ({ ...item, name: item.name ?? '' }))
        // Checks the day, since sessions that are included in the admission item are returned for every day.
        .filter((item) => isOnDay(item, startTime, endTime)),
    [sessions, appointments, startTime, endTime],
  );

  const getSessionsInRange = useCallback(
    (start: string, end: string) =>
      client.query({
        query: GET_SESSIONS_IN_RANGE,
        // One session is enough to know that the gap has any.
        variables: { eventId, locale, startDate: formatDate(start), endDate: formatDate(end), limit: 1 },
        fetchPolicy: 'no-cache',
      }),
    [client, eventId, locale],
  );

  return {
    items,
    freeTimeStart: event?.scheduleDates[0]?.startTime ?? undefined,
    freeTimeEnd: event?.scheduleDates.at(-1)?.endTime ?? undefined,
    getSessionsInRange,
    isFirstLoad,
    hasFailed: Boolean(error) && !data,
    retry: () => tryFetch(refetch),
  };
}
