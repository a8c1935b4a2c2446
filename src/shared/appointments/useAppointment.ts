import { useCallback } from 'react';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_APPOINTMENT_EVENT } from '@/graphql/operations/appointments';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { usePlexaConfig } from '../event/usePlexaConfig';

/** Returns whether the user can request appointments with attendees, and the handler that opens the page to do so. */
export function useAppointment(
  enabled: boolean,
  trackFact?: (factId: 'clicked_schedule_appointment', attendeeId: string) => void,
) {
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const { isPlexaWebEnabled } = usePlexaConfig(eventId);
  const { data } = useQuery(GET_APPOINTMENT_EVENT, {
    variables: { eventId },
    fetchPolicy: 'cache-and-network',
    skip: !enabled,
  });
  const { id, status } = (enabled ? data?.event?.appointmentEvent : null) ?? {};

  const onPressAppointment = useCallback(
    (attendeeId: string, factOrigin?: string) => {
      trackFact?.('clicked_schedule_appointment', attendeeId);
      const name = translate('Universal-Create');
      NavigationActions.openAppointmentWebView(eventId, {
        name,
        operation: 'create',
        attendeeId,
        factOrigin,
      });
    },
    [eventId, translate, trackFact],
  );
  return { appointmentEnabled: status === 'ACTIVE' && Boolean(id) && isPlexaWebEnabled, onPressAppointment };
}
