import { useApolloClient } from '@apollo/client/react';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppState } from '@/components/device/useAppState';
import { useNowAt } from '@/components/useNowAt';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { DISCUSSION_DETAIL } from '@/graphql/operations/discussions';
import { EVENT_QUERY } from '@/graphql/operations/events';
import { useLocale } from '@/localization/LocaleContext';
import { tryFetch } from '@/shared/refetch/tryFetch';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';
import { getClosingTime, getTextDate } from './chatTimes';
import { DISCUSSIONS_SERVICE } from './discussionsService';

/** Returns a discussion, and the start and end of its chat. */
export function useDiscussion(id: string, fetchPolicy: 'network-only' | 'cache-first') {
  const { eventId } = useEventContext();
  const { locale } = useLocale();
  const event = useQuery(EVENT_QUERY, { variables: { eventId } });
  const { data, error, refetch } = useQuery(DISCUSSION_DETAIL, {
    variables: { id, locale },
    context: DISCUSSIONS_SERVICE,
    fetchPolicy,
    nextFetchPolicy: 'cache-first',
  });
  const detail = data?.discussionDetail;
  const ownHours = {
    isCustom: detail?.textCustomTimeFrameEnabled,
    startDate: detail?.textStartDate,
    endDate: detail?.textEndDate,
  };
  return {
    detail,
    timeRange: getTextDate(ownHours, event.data?.event ?? {}),
    isLoading: !data || (event.loading && !event.data),
    error,
    refetch,
  };
}

const MINUTE = 60_000;

/**
 * Loads the discussion again a minute before its chat closes, when it closes, and when the user returns to the app,
 * since the organiser may have changed the times.
 */
export function useRefetchAtClosingTime(id: string, endDate: string): void {
  const graphql = useApolloClient();
  const { locale } = useLocale();
  const closingTime = getClosingTime(endDate);
  const times = [closingTime - MINUTE, closingTime];
  const now = useNowAt(times);
  const passed = times.filter((time) => time <= now).length;

  const [hasFailed, setHasFailed] = useState(false);
  // This is a separate query, so that an error doesn't replace the chat.
  const ask = async () => {
    const variables = { id, locale };
    const query = { query: DISCUSSION_DETAIL, variables, context: DISCUSSIONS_SERVICE };
    const hasCome = await tryFetch(() => graphql.query({ ...query, fetchPolicy: 'network-only' }));
    setHasFailed(!hasCome);
  };
  useRetryAfterFailure(hasFailed, ask);
  useAppState({ didBecomeActive: ask });

  const passedBefore = useRef(passed);
  const askAnew = useEffectEvent(ask);
  useEffect(() => {
    if (passed > passedBefore.current) void askAnew();
    passedBefore.current = passed;
  }, [passed]);
}
