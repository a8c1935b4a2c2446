import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { useQuery } from '@/graphql/client';
import { ATTENDEE_APPOINTMENT_FRAGMENT } from '@/graphql/operations/appointments';
import { SESSION_ROW_FRAGMENT } from '@/graphql/operations/sessions';
import { useLocale } from '@/localization/LocaleContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { localGql, type ResultOf } from '@/services/gql';
import { toLoadable } from '@/services/loadable';
import type { AuthStatus } from '@/shared/gates/withAuthStatus';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { withScheduleAccess } from '@/shared/sessions/scheduleAccess';
import { compareCalendarListItems } from '@/shared/sessions/scheduleItems';
import { TimeSlotScreen } from './TimeSlotScreen';

const GET_CONFLICTING_ITEMS = localGql(
  `
  query getConflictingItems(
    $eventId: ID!
    $locale: String
    $sessionIds: [String]
    $appointmentFilters: AppointmenetFiltersInput
    $shouldFetchConflictingSessions: Boolean!
    $shouldFetchConflictingAppointments: Boolean!
  ) {
    event(eventId: $eventId) @client {
      id
      sessions(sessionIds: $sessionIds, locale: $locale, alwaysFetchEnrolledSessions: true)
        @client @include(if: $shouldFetchConflictingSessions) {
        ...SessionRowFields
      }
      user @client {
        id
        attendeeAppointments(filters: $appointmentFilters) @client @include(if: $shouldFetchConflictingAppointments) {
          __typename
          ...AttendeeAppointmentFields
        }
      }
    }
  }
`,
  [SESSION_ROW_FRAGMENT, ATTENDEE_APPOINTMENT_FRAGMENT],
);

const stillInSchedule = ({ event }: ResultOf<typeof GET_CONFLICTING_ITEMS>) =>
  [
    ...(event?.user.attendeeAppointments ?? []),
    ...(event?.sessions?.filter(({ isInSchedule }) => isInSchedule) ?? []),
  ]
    .map((item) => ({
      ...item,
      name: item.name ?? '',
      startTime: item.startTime ?? '',
      endTime: item.endTime ?? '',
    }))
    .sort(compareCalendarListItems);

function ConflictingSessions({ eventId, isLoggedIn }: AuthStatus) {
  const { conflicts = [] } = useNavigationParams('ScheduleConflicts');
  const { translate, locale } = useLocale();
  const idsOf = (type: string) =>
    conflicts.filter(({ __typename }) => __typename === type).map(({ id }) => id);
  const [sessionIds, appointmentIds] = [idsOf('Session'), idsOf('AttendeeAppointment')];
  const query = useQuery(GET_CONFLICTING_ITEMS, {
    variables: {
      eventId,
      locale,
      sessionIds,
      appointmentFilters: { appointmentIds },
      shouldFetchConflictingSessions: sessionIds.length > 0,
      shouldFetchConflictingAppointments: appointmentIds.length > 0,
    },
    fetchPolicy: 'cache-and-network',
  });
  useRefetch(query.refetch, query.loading);

  return (
    <TimeSlotScreen
      title={translate('MySchedule-Conflicts-Title')}
      items={toLoadable(query, stillInSchedule)}
      enrollment={{ isLoggedIn, refetch: query.refetch }}
      whenEmpty={
        <EmptyStateFull
          testID="ScheduleScreen-Error"
          illustrationKey="calendar_placeholder"
          title={translate('Overlapping-Empty-Header')}
          subtitle={translate('MySchedule-EmptyResult-Body')}
        />
      }
    />
  );
}

export const ConflictingSessionsScreen = withScheduleAccess(ConflictingSessions);
