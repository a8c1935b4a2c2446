import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { AppointmentEventStatus } from '@/graphql/enums/appointments';
import { APPOINTMENT_EVENT_FRAGMENT } from '@/graphql/operations/appointments';
import { localGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { DEFAULT_CONTENT_TYPES, isContentVisibleForUser } from '@/shared/contentVisibility/visibilityRules';
import { usePlexaConfig } from '@/shared/event/usePlexaConfig';
import { tryFetch } from '@/shared/refetch/tryFetch';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { useLogErrorMessage } from '@/shared/tracking/useLogErrorMessage';

const DOCUMENT_TYPES = {
  ALL_SCHEDULE_DOCUMENTS: ['Session', 'AttendeeAppointment'],
  SESSION_DOCUMENT_TYPE: ['Session'],
};

const GET_SCHEDULE_DATES = localGql(
  `
  query getEventWithSessionAndAppointmentDatesMySchedule(
    $eventId: ID!
    $selectedTimezone: String!
    $documentTypes: [String!]
  ) {
    event(eventId: $eventId) @client {
      id
      uniqueScheduleDates(timezone: $selectedTimezone, documentTypes: $documentTypes) @client
      appointmentEvent @client { ...AppointmentEventFields }
      appConfig @client { features contentVisibility }
    }
    user(eventId: $eventId) @client {
      profile @client { id isGuest admissionItemId registrationTypeId attendeeSegmentIds }
    }
  }
`,
  [APPOINTMENT_EVENT_FRAGMENT],
);

const logger = new Logger('MyScheduleScreen');

/** Returns the days on which sessions or appointments start, and what the attendee may do in the schedule. */
export function useScheduleDates(selectedTimezone: string, isLoggedIn: boolean) {
  const { eventId } = useEventContext();
  const { isPlexaWebEnabled } = usePlexaConfig(eventId);
  const documentTypes =
    DOCUMENT_TYPES[isPlexaWebEnabled ? 'ALL_SCHEDULE_DOCUMENTS' : 'SESSION_DOCUMENT_TYPE'];
  const { data, previousData, error, refetch } = useQuery(GET_SCHEDULE_DATES, {
    variables: { eventId, selectedTimezone, documentTypes },
    fetchPolicy: 'cache-and-network',
    skip: !isLoggedIn,
  });
  const result = data ?? previousData;
  const isFirstLoad = isLoggedIn && !result && !error;
  useRefetch(refetch, !isLoggedIn || isFirstLoad);

  useLogErrorMessage(logger, 'Error fetching event session and attendee appointment dates', error);

  const { uniqueScheduleDates, appointmentEvent, appConfig } = result?.event ?? {};
  return {
    dates: uniqueScheduleDates ?? [],
    /**
     * Whether the dates are up to date. After a change of the time zone, they are those of the previous one until the
     * query has finished.
     */
    isCurrent: Boolean(data),
    isFirstLoad,
    hasFailed: Boolean(error) && !data,
    retry: () => tryFetch(refetch),
    showsAppointments: isPlexaWebEnabled,
    isAllSessionsVisible: isContentVisibleForUser(
      DEFAULT_CONTENT_TYPES.ALL_SESSIONS,
      appConfig?.contentVisibility,
      result?.user,
    ),
    canCreateAppointment: Boolean(
      isPlexaWebEnabled &&
        appConfig?.features?.APPOINTMENTS?.isEnabled &&
        !result?.user?.profile?.isGuest &&
        appointmentEvent?.status === AppointmentEventStatus.Active &&
        !appointmentEvent.readOnly,
    ),
  };
}
