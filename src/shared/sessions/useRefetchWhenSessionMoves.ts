/*
 * Compares a session's times and the event's app features with those seen last, and calls
 * `refetch` when they differ. The values are serialised to one string, on which the effect
 * depends, so a new result object with equal contents triggers nothing.
 */
import { useEffect, useRef } from 'react';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import { localGql } from '@/services/gql';
import { tryFetch } from '../refetch/tryFetch';

const GET_SESSION_TIMES = localGql(`
  query getSessionTimes($eventId: ID!, $sessionId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      id
      eventFeatures @client { id mobileApp }
      session(id: $sessionId, locale: $locale) @client { id startTime endTime }
    }
  }
`);

/**
 * Refetches a query that cache monitors don't update, after organisers have moved the session or changed the event's
 * features for the app.
 */
export function useRefetchWhenSessionMoves(sessionId: string, refetch: () => unknown, skip: boolean): void {
  const { eventId } = useEventContext();
  const { locale } = useLocale();
  const { data } = useQuery(GET_SESSION_TIMES, { variables: { eventId, sessionId, locale }, skip });
  const { session, eventFeatures } = data?.event ?? {};
  const plan = session && JSON.stringify([session.startTime, session.endTime, eventFeatures?.mobileApp]);

  const last = useRef<{ sessionId: string; plan: string }>(undefined);
  const latestRefetch = useRef(refetch);
  latestRefetch.current = refetch;
  useEffect(() => {
    // Without data, the last plan is kept, so a change during the gap is still noticed.
    if (!plan) return;
    // The first plan of a session only serves as the baseline. Without the comparison of ids,
    // switching to another session would look like a move.
    const hasChanged = last.current?.sessionId === sessionId && last.current.plan !== plan;
    last.current = { sessionId, plan };
    if (hasChanged) tryFetch(latestRefetch.current);
  }, [sessionId, plan]);
}
