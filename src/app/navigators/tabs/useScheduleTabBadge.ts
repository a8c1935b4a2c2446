import { useState } from 'react';
import { PENDING_ATTENDEE_APPOINTMENT_STATUS_LIST } from '@/components/constants';
import { useQuery } from '@/graphql/client';
import { GET_APPOINTMENT_EVENT_AND_USER_APPOINTMENTS } from '@/graphql/operations/appointments';
import { useAppointmentCacheMonitors } from '@/shared/appointments/useAppointmentCacheMonitors';
import { useAuthStatus } from '@/shared/gates/withAuthStatus';
import { usePlexaConfig } from '@/shared/usePlexaConfig';

const currentTime = () => new Date().toISOString();

/** The dot shows while an invitation to an appointment that isn't over waits for the attendee's answer. */
export function useScheduleTabBadge(): { showBadge: boolean } {
  const { eventId, isLoggedIn } = useAuthStatus();
  const { isPlexaWebEnabled } = usePlexaConfig(eventId);
  const [now, setNow] = useState(currentTime);
  // A new time is a new question.
  useAppointmentCacheMonitors(() => setNow(currentTime()));

  const appointmentFilters = {
    attendeeAppointmentStatusList: [...PENDING_ATTENDEE_APPOINTMENT_STATUS_LIST],
    isRequester: false,
    startTime: now,
  };
  const { data, previousData } = useQuery(GET_APPOINTMENT_EVENT_AND_USER_APPOINTMENTS, {
    variables: { eventId, appointmentFilters },
    fetchPolicy: 'cache-and-network',
    skip: !isLoggedIn,
  });
  const { event, user } = data ?? previousData ?? {};
  const hasAppointments = event?.appointmentEvent?.id && event.appConfig?.features?.APPOINTMENTS?.isEnabled;
  return {
    showBadge: Boolean(
      isLoggedIn && isPlexaWebEnabled && hasAppointments && user?.attendeeAppointments?.length,
    ),
  };
}
