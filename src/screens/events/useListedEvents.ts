import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useQuery } from '@/graphql/client';
import { GET_MY_EVENTS } from '@/graphql/operations/myEvents';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import { Logger } from '@/services/logging/logger';
import { useIsOffline } from '@/services/network';
import { type BrandedEventsInfo, getBrandedEventsInfo } from './eventSearch';
import { combineDownloadedAndVisibleEvents } from './eventsByTime';

const NO_LIST: Required<BrandedEventsInfo> = { hasHiddenEvents: false, visibleEvents: {} };

const logger = new Logger('EventSearchScreen');

/** What the directory lists while nobody searches. It is read anew after each search. */
export function useListedEvents(isDefaultApp: boolean, isSearchActive: boolean) {
  const { data, previousData, refetch } = useQuery(GET_MY_EVENTS, { fetchPolicy: 'no-cache' });
  const downloaded = (data ?? previousData)?.myEvents ?? undefined;
  const [{ hasHiddenEvents, visibleEvents }, setBrandedList] = useState(NO_LIST);
  const isOffline = useIsOffline();

  /** Says whether the list has come. Otherwise the last one stays. */
  const fetchBrandedList = useCallback(async () => {
    const { hasHiddenEvents, visibleEvents } = await getBrandedEventsInfo();
    if (hasHiddenEvents === undefined) return false;
    setBrandedList({ hasHiddenEvents, visibleEvents });
    return true;
  }, []);

  // Also on the way back from an event, which a code or a login may have brought onto the phone.
  useFocusEffect(
    useCallback(() => {
      if (!isSearchActive) refetch().catch((error) => logger.error('Error: ', error));
    }, [isSearchActive, refetch]),
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: an app that was started offline has no list yet
  useEffect(() => {
    if (isDefaultApp || isSearchActive) return;
    fetchBrandedList().finally(() => broadcaster.send(broadcastEvents.RECEIVED_BRANDED_EVENTS_LIST));
  }, [isDefaultApp, isSearchActive, isOffline, fetchBrandedList]);

  const refetchEvents = useCallback(async () => {
    await refetch();
    if (!isDefaultApp && !(await fetchBrandedList()))
      throw new Error('The events of this app did not arrive');
  }, [isDefaultApp, refetch, fetchBrandedList]);

  const myEvents = useMemo(
    () => (isDefaultApp ? downloaded : combineDownloadedAndVisibleEvents(downloaded, visibleEvents)),
    [isDefaultApp, downloaded, visibleEvents],
  );

  return {
    myEvents,
    refetchEvents,
    hasHiddenEvents,
    hasVisibleEvents: Object.keys(visibleEvents).length > 0,
  };
}
