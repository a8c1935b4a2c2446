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

/** The attendees that match the user's search and stored filters, and what there is to filter by. */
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
    // An earlier search would go out without the stored filters.
    skip: !user || awaitsQuestions,
  });
  const probe = useAttendeeSearch({
    currentUserId: user?.attendeeId,
    recommended: true,
    limit: 1,
    skip: !isMatchmakingOn,
  });

  // The service lists somebody who goes visible only from then on.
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

  /** What fails comes back as its query's error. */
  const refresh = () =>
    Promise.allSettled([
      userData.refetch(),
      user && search.refetch(),
      filterConfig.error && filterConfig.refetch(),
      probe.error && probe.refetch(),
    ]);
  useNetworkState({ didComeBackOnline: () => error && refresh() });
  // Without them the filters would stay away, and nothing on the screen says why.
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
    // A filter that is on keeps its chip, or it could never be turned off.
    offersRecommended: recommended || probe.formattedData.length > 0,
    refresh,
  };
}
