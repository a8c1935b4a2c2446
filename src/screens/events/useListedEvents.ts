import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useAppState } from '@/components/device/useAppState';
import { useQuery } from '@/graphql/client';
import { GET_MY_EVENTS } from '@/graphql/operations/myEvents';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import { Logger } from '@/services/logging/logger';
import { tryFetch } from '@/shared/refetch/tryFetch';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';
import { type BrandedEventsInfo, getBrandedEventsInfo } from './eventSearch';
import { combineDownloadedAndVisibleEvents } from './eventsByTime';

/** What the service has listed last. People leave the screen for an event, and may come back without a network. */
let latestList: Required<BrandedEventsInfo> = { hasHiddenEvents: false, visibleEvents: {} };

const logger = new Logger('EventSearchScreen');

/** What the directory lists while nobody searches. It is read anew after each search. */
export function useListedEvents(isDefaultApp: boolean, isSearchActive: boolean) {
  const { data, previousData, error, refetch } = useQuery(GET_MY_EVENTS, { fetchPolicy: 'no-cache' });
  const result = data ?? previousData;
  const downloaded = result?.myEvents ?? undefined;
  const isPhoneRead = Boolean(result ?? error);
  const [{ hasHiddenEvents, visibleEvents }, setBrandedList] = useState(latestList);
  const [listStatus, setListStatus] = useState<'here' | 'failed'>();

  /** Says whether the list has come. Otherwise the last one stays. */
  const fetchBrandedList = useCallback(async () => {
    const { hasHiddenEvents, visibleEvents } = await getBrandedEventsInfo();
    const isHere = hasHiddenEvents !== undefined;
    if (isHere) {
      latestList = { hasHiddenEvents, visibleEvents };
      setBrandedList(latestList);
    }
    setListStatus(isHere ? 'here' : 'failed');
    return isHere;
  }, []);

  // Also on the way back from an event, which a code or a login may have brought onto the phone.
  useFocusEffect(
    useCallback(() => {
      if (!isSearchActive) refetch().catch((error) => logger.error('Error: ', error));
    }, [isSearchActive, refetch]),
  );

  useEffect(() => {
    if (!isDefaultApp && !isSearchActive) void fetchBrandedList();
  }, [isDefaultApp, isSearchActive, fetchBrandedList]);

  useEffect(() => {
    if (listStatus && isPhoneRead) broadcaster.send(broadcastEvents.RECEIVED_BRANDED_EVENTS_LIST);
  }, [listStatus, isPhoneRead]);

  const refetchEvents = useCallback(async () => {
    await refetch();
    if (!isDefaultApp && !(await fetchBrandedList()))
      throw new Error('The events of this app did not arrive');
  }, [isDefaultApp, refetch, fetchBrandedList]);

  const hasFailed = listStatus === 'failed';
  useRetryAfterFailure(hasFailed, refetchEvents);
  // Events may have begun or ended meanwhile.
  useAppState({
    didBecomeActive() {
      if (!isSearchActive && !hasFailed) void tryFetch(refetchEvents);
    },
  });

  const myEvents = useMemo(() => {
    if (isDefaultApp) return downloaded;
    // Until then those on the phone would look as if they weren't.
    return isPhoneRead ? combineDownloadedAndVisibleEvents(downloaded, visibleEvents) : undefined;
  }, [isDefaultApp, isPhoneRead, downloaded, visibleEvents]);

  return {
    myEvents,
    refetchEvents,
    hasHiddenEvents,
    hasVisibleEvents: Object.keys(visibleEvents).length > 0,
  };
}
