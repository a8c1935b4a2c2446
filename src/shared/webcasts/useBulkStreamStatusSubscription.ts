/*
 * Keeps the shared map of webcasts by session id current from three sources: searches, pushed
 * statuses and the clock. A search around the present fills the map. From then on, a pushed status
 * updates a session in the map, or starts a search for one that isn't there, while an interval
 * recomputes the phase of live sessions. After a failed search or an interruption, `catchUp`
 * searches again.
 */
import { useApolloClient } from '@apollo/client/react';
import { useCallback, useContext, useEffect, useState } from 'react';
import { useInterval } from '@/components/useInterval';
import {
  STREAM_STATUS,
  STREAMING_SESSION_STATUS_REFRESH_RATE,
  WEBCAST_FORMAT,
} from '@/components/video/videoConstants';
import { SEARCH_SESSIONS } from '@/graphql/operations/webcasts';
import type { ResultOf, VariablesOf } from '@/services/gql';
import { getServerTime } from '@/services/serverTime';
import { tryFetch } from '../refetch/tryFetch';
import { useRetryAfterFailure } from '../refetch/useRetryAfterFailure';
import { getSessionStatus } from './sessionStatus';
import { type LiveStatus, useLiveStatusSubscription } from './useLiveStatusSubscription';
import { isStreaming } from './webcast';
import { WebcastStreamStatusContext, type WebcastsBySession } from './webcastStreamStatusContext';

const FOUR_HOURS_MS = 4 * 3_600_000;

type Criteria = VariablesOf<typeof SEARCH_SESSIONS>['criteria'];
type Session = NonNullable<NonNullable<ResultOf<typeof SEARCH_SESSIONS>['searchSessions']>['data']>[number];

interface Options {
  eventId: string;
  /** Refetches the calling screen's own data. */
  refetchData: () => unknown;
  isLoggedIn?: boolean;
}

/**
 * Computed anew for each search, from the server's time: at 12:00, the window runs from 08:00 to
 * 16:00.
 */
function aroundNow(): Criteria {
  const fromNow = (time: number) => new Date(getServerTime() + time).toISOString();
  return {
    pageCriteria: { limit: 50 },
    timeframes: [{ start: fromNow(-FOUR_HOURS_MS), end: fromNow(FOUR_HOURS_MS) }],
  };
}

/**
 * Returns a copy, so that React notices the change. Sessions that the search didn't return keep
 * their entries.
 */
function withWebcastsOf(sessions: Session[], held: WebcastsBySession): WebcastsBySession {
  const webcasts = { ...held };
  for (const { id: sessionId, start, end, webcast } of sessions) {
    if (!webcast) continue;
    const { id, solutionType, format, playerType, player } = webcast;
    // If the result has no stream status, the one already held stays, so a search can't reset a
    // running stream to standby.
    const status = player?.stream?.status ?? held[sessionId]?.player?.stream?.status ?? STREAM_STATUS.STANDBY;
    webcasts[sessionId] = {
      id,
      sessionId,
      solutionType,
      format,
      playerType,
      sessionStatus: getSessionStatus(getServerTime(), start, end),
      player: { id: player?.id, playerTypeProvider: player?.playerTypeProvider, stream: { status } },
    };
  }
  return webcasts;
}

/** Keeps the status of the event's live streams current while the calling list of sessions is mounted. */
export function useBulkStreamStatusSubscription({ eventId, refetchData, isLoggedIn = false }: Options): void {
  const client = useApolloClient();
  const {
    updatedWebcastsBySession: webcasts,
    setUpdatedWebcastsBySession: setWebcasts,
    updateWebcastStreamStatus,
  } = useContext(WebcastStreamStatusContext);
  // Filled in place and never replaced, so `search` keeps its identity. Adding a session doesn't
  // render by itself; the `setWebcasts` call that follows in `search` does, and the interval's
  // condition is then read again.
  const [liveSessions] = useState(() => new Map<string, Session>());
  /** Session ids of the failed searches, which `catchUp` repeats. Undefined if none has failed. */
  const [missed, setMissed] = useState<string[]>();

  const search = useCallback(
    async (criteria: Criteria) => {
      const hasCome = await tryFetch(async () => {
        // The subscription's statuses aren't written to Apollo's cache, so a cached result would replace them with
        // older ones.
        const { data } = await client.query({
          query: SEARCH_SESSIONS,
          variables: { criteria },
          fetchPolicy: 'no-cache',
        });
        const sessions = data?.searchSessions?.data?.filter(({ webcast }) => webcast) ?? [];
        for (const session of sessions) {
          if (session.webcast?.format === WEBCAST_FORMAT.LIVE) liveSessions.set(session.id, session);
        }
        // Uses the updater form because `catchUp` runs two searches at once, and each must build
        // on the other's result.
        if (sessions.length > 0) setWebcasts((held) => withWebcastsOf(sessions, held));
      });
      // A failed search around now has no ids, but still turns undefined into an empty list. That
      // is truthy, so it is enough to bring about a retry.
      if (!hasCome) setMissed((before = []) => [...before, ...(criteria.sessionIds ?? [])]);
    },
    [client, liveSessions, setWebcasts],
  );

  useEffect(() => {
    // `search` must stay stable between renders, or this effect would search again after each one.
    if (isLoggedIn) search(aroundNow());
  }, [isLoggedIn, search]);

  function followTheClock() {
    for (const { id: sessionId, start, end } of liveSessions.values()) {
      const sessionStatus = getSessionStatus(getServerTime(), start, end);
      // Updates the context only when a session enters another phase, not at every tick.
      if (sessionStatus !== webcasts?.[sessionId]?.sessionStatus) {
        updateWebcastStreamStatus?.({ sessionId, sessionStatus });
      }
    }
  }
  useInterval(followTheClock, STREAMING_SESSION_STATUS_REFRESH_RATE, liveSessions.size > 0);

  function onStatus({ sessionId, webcastId, playerId, streamStatus }: LiveStatus) {
    if (!sessionId) return;
    const player = { id: playerId, stream: { status: streamStatus } };
    // A session that isn't in the map needs a search, since its entry also holds the format and a
    // phase derived from its start and end.
    if (webcasts?.[sessionId]) updateWebcastStreamStatus?.({ id: webcastId, sessionId, eventId, player });
    else search({ sessionIds: [sessionId] });
  }

  /**
   * Searches again for the sessions around now, and for those that were streaming: the guide may stay open for days, so
   * their streams may have ended long ago.
   */
  function catchUp() {
    const streaming = Object.keys(webcasts ?? {}).filter((id) => isStreaming(webcasts?.[id]));
    // The set removes duplicates: streaming `a` and `b` with missed `b` and `c` gives `a`, `b` and
    // `c`.
    const sessionIds = [...new Set([...streaming, ...(missed ?? [])])];
    // Cleared once the ids have been read and before the searches start, so that the list then
    // holds only what fails this time.
    setMissed(undefined);
    search(aroundNow());
    if (sessionIds.length > 0) search({ sessionIds });
  }
  useRetryAfterFailure(missed && isLoggedIn, catchUp);

  useLiveStatusSubscription({
    variables: { eventId },
    skip: !isLoggedIn,
    onStatus,
    onRecovered: () => {
      catchUp();
      tryFetch(refetchData);
    },
  });
}
