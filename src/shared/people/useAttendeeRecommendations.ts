import type { WatchQueryFetchPolicy } from '@apollo/client';
import { useCallback, useEffect, useMemo } from 'react';
import { useQuery } from '@/graphql/client';
import { GET_ATTENDEE_RECOMMENDATIONS } from '@/graphql/operations/attendeeDirectory';
import { GET_EVENT_CONFIG } from '@/graphql/operations/events';
import { Logger } from '@/services/logging/logger';
import { tryFetch } from '../refetch/tryFetch';

const CONFIG_POLL_INTERVAL_MS = 12 * 60 * 60 * 1000;

const logger = new Logger('useAttendeeRecommendations');

/**
 * Returns the attendees whom the service recommends to the user, without those that the user has dismissed. If a
 * refetch fails, the list keeps its entries.
 */
export function useAttendeeRecommendations(
  eventId: string,
  fetchPolicy: WatchQueryFetchPolicy = 'cache-and-network',
  poll = false,
  isLoggedIn = true,
  withConnectionStatus = false,
) {
  const config = useQuery(GET_EVENT_CONFIG, {
    variables: { eventId },
    pollInterval: poll ? CONFIG_POLL_INTERVAL_MS : 0,
  });
  const features = config.data?.event?.appConfig?.features;
  const skip = !isLoggedIn || !features?.MATCHMAKING?.isEnabled || !features.ATTENDEE_LIST?.isEnabled;
  const query = useQuery(GET_ATTENDEE_RECOMMENDATIONS, { fetchPolicy, skip });
  const { refetch, observable } = query;

  const error = config.error ?? query.error;
  useEffect(() => {
    if (error) logger.error(`error fetching recommendations message: ${error}`);
  }, [error]);

  const records = skip ? undefined : (query.data ?? query.previousData)?.getAttendeeRecommendations?.data;
  const attendeeRecommendations = useMemo(
    () =>
      (records ?? [])
        .filter(({ dismissed }) => dismissed === false)
        .map((record) => ({
          ...record,
          connectionStatus: withConnectionStatus ? record.connectionStatus : undefined,
        })),
    [records, withConnectionStatus],
  );

  return {
    attendeeRecommendations,
    totalRecommendations: attendeeRecommendations.length,
    appConfigNetworkStatus: config.networkStatus,
    refetchAppConfig: config.refetch,
    recommendationsNetworkStatus: query.networkStatus,
    refetchRecommendations: useCallback(async () => {
      if (!skip) await refetch();
    }, [skip, refetch]),
    /** Waits for the running request, if there is one. Its result lacks what the user has changed since it was sent. */
    async settleRead() {
      if (observable.getCurrentResult().loading) await tryFetch(refetch);
    },
    queryLoading: query.loading,
    /** Whether the request has failed and no earlier data exist. */
    hasFailed: !!query.error && !records,
  };
}

export type Recommendation = ReturnType<typeof useAttendeeRecommendations>['attendeeRecommendations'][number];
