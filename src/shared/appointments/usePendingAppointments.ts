import { PENDING_ATTENDEE_APPOINTMENT_STATUS_LIST } from '@/components/constants';
import { useQuery } from '@/graphql/client';
import { GET_APPOINTMENT_EVENT_AND_USER_APPOINTMENTS } from '@/graphql/operations/appointments';
import { getServerTime } from '@/services/serverTime';
import { usePlexaConfig } from '../event/usePlexaConfig';
import { useAuthStatus } from '../gates/withAuthStatus';
import { tryFetch } from '../refetch/tryFetch';
import { useRetryAfterFailure } from '../refetch/useRetryAfterFailure';
import { useAppointmentCacheMonitors } from './useAppointmentCacheMonitors';

// Doesn't filter by the current time: Apollo caches a result for each set of variables, so each moment would add one.
const appointmentFilters = {
  attendeeAppointmentStatusList: [...PENDING_ATTENDEE_APPOINTMENT_STATUS_LIST],
  isRequester: false,
};

/**
 * Returns whether the attendee can have appointments, and whether an invitation to one that isn't over awaits a
 * response.
 */
export function usePendingAppointments() {
  const { eventId, isLoggedIn } = useAuthStatus();
  const { isPlexaWebEnabled } = usePlexaConfig(eventId);
  const { data, previousData, error, refetch } = useQuery(GET_APPOINTMENT_EVENT_AND_USER_APPOINTMENTS, {
    variables: { eventId, appointmentFilters },
    fetchPolicy: 'cache-and-network',
    skip: !isLoggedIn,
  });
  useRetryAfterFailure(error, refetch);
  useAppointmentCacheMonitors(() => {
    if (isLoggedIn) tryFetch(refetch);
  });

  const { event, user } = data ?? previousData ?? {};
  const isSetUp = event?.appointmentEvent?.id && event.appConfig?.features?.APPOINTMENTS?.isEnabled;
  const hasAppointments = Boolean(isLoggedIn && isPlexaWebEnabled && isSetUp);
  const isWaiting = user?.attendeeAppointments?.some(
    ({ endTime }) => !(Date.parse(endTime ?? '') < getServerTime()),
  );
  return {
    hasAppointments,
    hasPending: hasAppointments && Boolean(isWaiting),
    isGuest: Boolean(user?.profile?.isGuest),
  };
}
