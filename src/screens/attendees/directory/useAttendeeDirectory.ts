import { useEffect, useEffectEvent, useRef } from 'react';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_FILTER_CONFIG } from '@/graphql/operations/attendeeDirectory';
import type { ActiveAttendeeFilters } from '@/graphql/operations/attendeeFilters';
import { useLocale } from '@/localization/LocaleContext';
import { localGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { useNetworkState } from '@/services/network';
import type { AttendeeSortOption } from '@/shared/attendeeSearch/useAttendeeListLabels';
import { useAttendeeSearch } from '@/shared/attendeeSearch/useAttendeeSearch';
import { isCurrentUserVisible } from '@/shared/people/attendeeProfile';
import { tryFetch } from '@/shared/refetch/tryFetch';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';
import { useLogError } from '@/shared/tracking/useLogError';
import { formatActiveAttendeeFilters } from '../filters/attendeeFilters';

const GET_USER_DATA = localGql(`
  query getUserData($eventId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      id
      appConfig @client { id settings features }
      user @client {
        id attendeeId activeAttendeeFilters
        profile(locale: $locale) @client { id profileVisibility }
      }
    }
  }
`);

const logger = new Logger('AttendeeListScreen');

const isWaiting = ({ data, loading }: { data: unknown; loading: boolean }) => loading && !data;

/** Returns the attendees that match the search text and the stored filters, and the filters to choose from. */
export function useAttendeeDirectory(searchTerm: string, sortOption: AttendeeSortOption) {
  const { eventId } = useEventContext();
  const { locale } = useLocale();
  const fetchPolicy = 'cache-and-network';
  const userData = useQuery(GET_USER_DATA, { variables: { eventId, locale }, fetchPolicy });
  const filterConfig = useQuery(GET_FILTER_CONFIG, { variables: { locale }, fetchPolicy });

  const { user, appConfig } = userData.data?.event ?? {};
  const visibility = user?.profile?.profileVisibility;
  const isUserVisible = isCurrentUserVisible(
    visibility,
    appConfig?.settings?.defaultProfileVisibility === true,
  );
  const isMatchmakingOn = Boolean(appConfig?.features?.MATCHMAKING?.isEnabled);
  const activeFilters: ActiveAttendeeFilters = user?.activeAttendeeFilters ?? {};
  const questions = filterConfig.data?.getRegQuestionFilters ?? [];
  const filter = formatActiveAttendeeFilters(activeFilters, questions);
  const recommended = isMatchmakingOn && Boolean(activeFilters.recommended);
  const awaitsQuestions = isWaiting(filterConfig) && Object.values(activeFilters).some(Array.isArray);

  const search = useAttendeeSearch({
    currentUserId: user?.attendeeId,
    searchTerm,
    sortOption,
    currentUserIsVisible: isUserVisible,
    shouldFetchContectionStatus: Boolean(appConfig?.features?.ATTENDEE_CONNECTIONS?.isEnabled),
    filter,
    recommended,
    // Waits for the stored filters, without which the search would return too many attendees.
    skip: !user || awaitsQuestions,
  });
  const probe = useAttendeeSearch({
    currentUserId: user?.attendeeId,
    recommended: true,
    limit: 1,
    skip: !isMatchmakingOn,
  });

  // The service lists users only while they are visible, so the search is repeated when the user becomes visible.
  const isListed = user?.profile ? isUserVisible : undefined;
  const wasListed = useRef(isListed);
  const searchAgain = useEffectEvent(() => tryFetch(search.refetch));
  useEffect(() => {
    if (isListed && wasListed.current === false) searchAgain();
    wasListed.current = isListed;
  }, [isListed]);

  const error = search.error ?? userData.error;
  const anyError = error ?? filterConfig.error ?? probe.error;
  useLogError(logger, `Error retrieving user info for event ${eventId}`, anyError?.message);

  /** Loads the data again. Never rejects, since each query returns its own error. */
  const refresh = () =>
    Promise.allSettled([
      userData.refetch(),
      user && search.refetch(),
      filterConfig.error && filterConfig.refetch(),
      probe.error && probe.refetch(),
    ]);
  useNetworkState({ didComeBackOnline: () => error && refresh() });
  // If one of these queries fails, filters are missing without any error on the screen. So the queries are repeated.
  useRetryAfterFailure(filterConfig.error, filterConfig.refetch);
  useRetryAfterFailure(probe.error, probe.refetch);

  const isPreparing = [userData, filterConfig, probe].some(isWaiting);
  return {
    search,
    error,
    isPreparing,
    loading: isPreparing || isWaiting(search),
    visibility,
    isUserHidden: Boolean(user?.attendeeId) && !isUserVisible,
    questions,
    activeFilters,
    isFiltered: filter !== null,
    // An active filter keeps its chip, so that the user can switch it off.
    offersRecommended: recommended || probe.formattedData.length > 0,
    refresh,
  };
}
