/*
 * Loads the attendee's appointments, then the schedule for the days that they cover, and combines
 * both into the list of requests. The second query depends on the first, because its time span
 * comes from the loaded appointments. The end times also go to `useNowAt`, whose result decides
 * which requests are over.
 */
import { skipToken } from '@apollo/client/react';
import { useNowAt } from '@/components/useNowAt';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { AppointmentEventStatus } from '@/graphql/enums/appointments';
import { GET_APPOINTMENT_EVENT_AND_USER_APPOINTMENTS } from '@/graphql/operations/appointments';
import { PLANNED_SESSIONS_FRAGMENT } from '@/graphql/operations/sessions';
import { useLocale } from '@/localization/LocaleContext';
import { formatEndOfDay, formatStartOfDay, getDeviceTimezone } from '@/services/dates';
import { localGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { tryFetch } from '@/shared/refetch/tryFetch';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { isTimedItem } from '@/shared/sessions/scheduleItems';
import { useLogErrorMessage } from '@/shared/tracking/useLogErrorMessage';
import { formatAndFilterAppointments } from './appointmentRequests';

const GET_SCHEDULED_TIMES = localGql(
  `
  query getAttendeeSchedule($eventId: ID!, $locale: String, $startOfDay: String!, $endOfDay: String!) {
    event(eventId: $eventId) @client {
      id
      user @client { ...PlannedSessions }
    }
  }
`,
  [PLANNED_SESSIONS_FRAGMENT],
);

const logger = new Logger('AppointmentScreen');

/** Returns the requests that the attendee hasn't answered yet. Those that overlap with other plans are marked. */
export function useAppointmentRequests() {
  const { eventId } = useEventContext();
  const { locale, selectedTimezone = getDeviceTimezone() } = useLocale();
  const fetchPolicy = 'cache-and-network';

  const own = useQuery(GET_APPOINTMENT_EVENT_AND_USER_APPOINTMENTS, { variables: { eventId }, fetchPolicy });
  // During a new request without data, the previous result stays in use, so the list doesn't
  // vanish.
  const { event, user } = own.data ?? own.previousData ?? {};
  // A refetch with an event at hand doesn't count as loading, and an error ends the loading state
  // too.
  const loading = !event && !own.error;
  const appointments = (user?.attendeeAppointments ?? []).filter(isTimedItem);
  const now = useNowAt(appointments.map(({ endTime }) => Date.parse(endTime)));
  useRefetch(own.refetch, loading);
  useLogErrorMessage(logger, 'Error in getAttendeeAppointments query', own.error);

  // The start comes from the first appointment, so the list has to be sorted by start time. The
  // end needs the maximum, because an early appointment can end last: with 9:00–17:00 and
  // 10:00–11:00, it is the day of 17:00. Without appointments, `span` is undefined and the
  // schedule isn't queried.
  const [first] = appointments;
  const span = first && {
    startOfDay: formatStartOfDay(first.startTime, selectedTimezone),
    endOfDay: formatEndOfDay(
      Math.max(...appointments.map(({ endTime }) => Date.parse(endTime))),
      selectedTimezone,
    ),
  };
  const schedule = useQuery(
    GET_SCHEDULED_TIMES,
    span ? { variables: { eventId, locale, ...span }, fetchPolicy } : skipToken,
  );
  // Until the schedule arrives this is empty, and only conflicts between appointments are marked.
  const scheduleItems = ((schedule.data ?? schedule.previousData)?.event?.user?.schedule ?? []).filter(
    isTimedItem,
  );
  useLogErrorMessage(logger, 'Error in getAttendeeSchedule query', schedule.error);

  // If both queries have failed, `retry` repeats only the first one, as `find` stops there.
  const failed = [own, schedule].find(({ error }) => error);
  return {
    requests: formatAndFilterAppointments({ appointments, scheduleItems, now }),
    loading,
    /** Loads the data again. Undefined if nothing has failed. */
    retry: failed && (() => tryFetch(failed.refetch)),
    canCreate:
      event?.appointmentEvent?.status === AppointmentEventStatus.Active && !event.appointmentEvent.readOnly,
  };
}
