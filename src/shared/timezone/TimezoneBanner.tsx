import { useApolloClient } from '@apollo/client/react';
import { track } from '@/account/analytics/track';
import { TimezoneHeader } from '@/components/headers/TimezoneHeader';
import { AdjustTimeZoneModal, type TimezonePreference } from '@/components/modals/AdjustTimeZoneModal';
import { useNavigationRef } from '@/components/navigationHooks';
import { useEventContext } from '@/database/eventContext';
import { GET_USER, UPDATE_USER } from '@/graphql/operations/users';
import { useLocale } from '@/localization/LocaleContext';
import { Logger } from '@/services/logging/logger';
import { useShowAlert } from '../alerts/useShowAlert';

interface Props {
  /** The key of the style tables for the screen that shows the banner. */
  styleOverrideKey?: string;
  disableTimezoneAdjust?: boolean;
}

const logger = new Logger('TimezoneBanner');

/**
 * Header for lists of sessions. It names the time zone of their times and, if the event allows it, lets the user change
 * it.
 */
export function TimezoneBanner({ styleOverrideKey, disableTimezoneAdjust = false }: Props) {
  const { eventId } = useEventContext();
  const { canAdjustTimezone = false, eventTimezone, timezonePreference, timezoneLabels } = useLocale();
  const client = useApolloClient();
  const navigation = useNavigationRef();
  const { dismissAlert } = useShowAlert();

  const storePreference = async (timezoneDisplayPreference: TimezonePreference) => {
    const variables = { eventId };
    const { data } = await client.query({ query: GET_USER, variables });
    const filters = data?.event?.user.activeScheduleFilters;
    // Removes the filters for days and times of day, which were selected in the former time zone.
    const activeScheduleFilters = { ...filters, time: [], date: [] };
    const user = { timezoneDisplayPreference, activeScheduleFilters };
    await client.mutate({ mutation: UPDATE_USER, variables: { eventId, user } });
  };

  const adjust = (preference: TimezonePreference) => {
    track({ id: `timezone_adjust_${preference}_timezone`, event_id: eventId }, eventId);
    storePreference(preference).catch((error) => logger.error('Could not change the time zone', error));
  };

  const ask = () => {
    const modalContent = (
      <AdjustTimeZoneModal
        currentPreference={timezonePreference}
        onAdjustPreference={adjust}
        dismissAlert={dismissAlert}
        styleOverrideKey={styleOverrideKey}
      />
    );
    navigation.current.navigate('ModalContent', { modalContent });
  };

  return (
    <TimezoneHeader
      canAdjustTimezone={canAdjustTimezone && !disableTimezoneAdjust}
      onAdjustPress={ask}
      eventTimezone={eventTimezone}
      timezonePreference={timezonePreference}
      timezoneLabels={timezoneLabels}
    />
  );
}
