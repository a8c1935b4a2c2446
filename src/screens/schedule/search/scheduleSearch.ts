import { useMemo } from 'react';
import type { ScheduleRow } from '@/components/scheduleList/scheduleRows';
import { SEARCH_FOR_SESSIONS } from '@/graphql/operations/sessions';
import { useLocale } from '@/localization/LocaleContext';
import { getDeviceTimezone } from '@/services/dates';
import type { ResultOf } from '@/services/gql';
import { usePlexaConfig } from '@/shared/event/usePlexaConfig';
import { usePaginatedData } from '@/shared/refetch/usePaginatedData';
import { sortSearchResults } from '@/shared/sessions/scheduleItems';
import { formatSessionsAndAppointmentsSingleListData } from '@/shared/sessions/scheduleSections';
import { getValueFromObject, setSessionsPageValue } from '@/shared/sessions/sessionPages';

const PAGE_SIZE = 100;

export const shouldSearch = (term: string): boolean => term.length > 2;

/**
 * Returns the found sessions and appointments. Appointments are included only if the event has them and its attendee
 * web product is published.
 */
function getScheduleSearchResults(
  { event }: ResultOf<typeof SEARCH_FOR_SESSIONS>,
  timezone: string,
  isPlexaWebEnabled: boolean,
) {
  const sessions = event?.sessionsPaginated.sessions ?? [];
  const appointments =
    isPlexaWebEnabled && event?.appointmentEvent?.id ? event.user.attendeeAppointments : null;
  const items: ScheduleRow[] = appointments
    ? [...sessions, ...appointments].sort(sortSearchResults)
    : sessions;
  return {
    schedule: formatSessionsAndAppointmentsSingleListData(items, timezone),
    areAllSessionsIncluded: Boolean(event?.areAllSessionsIncluded),
  };
}

export function useScheduleSearch(eventId: string, searchTerm: string) {
  const { locale, selectedTimezone = getDeviceTimezone() } = useLocale();
  const { isPlexaWebEnabled } = usePlexaConfig(eventId);
  const { data: result, ...query } = usePaginatedData({
    query: SEARCH_FOR_SESSIONS,
    documentType: 'Session',
    variables: { eventId, locale, searchTerm, limit: PAGE_SIZE },
    skip: !shouldSearch(searchTerm),
    getValueFromObject,
    setValue: setSessionsPageValue,
  });
  const data = useMemo(
    () => result && getScheduleSearchResults(result, selectedTimezone, isPlexaWebEnabled),
    [result, selectedTimezone, isPlexaWebEnabled],
  );
  return { ...query, data };
}
