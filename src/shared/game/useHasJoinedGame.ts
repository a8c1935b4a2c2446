import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { useQuery } from '@/graphql/client';
import { localGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { tryFetch } from '../refetch/tryFetch';
import { useRefetch } from '../refetch/useRefetch';
import { useLogError } from '../tracking/useLogError';

const GET_USER_PLAYER = localGql(`
  query getUserPlayer($eventId: ID!) {
    user(eventId: $eventId) @client {
      id attendeeId
      player @client { id leaderboardOptOut }
    }
  }
`);

const logger = new Logger('useHasJoinedGame');

/**
 * Returns whether the attendee has joined the event's game. `hasJoinedGame` is also false while loading and after an
 * error.
 */
export function useHasJoinedGame(eventId: string, attendeeId?: string | null) {
  const { data, loading, error, refetch } = useQuery(GET_USER_PLAYER, {
    variables: { eventId },
    fetchPolicy: 'no-cache',
    skip: !attendeeId,
  });
  const hasJoinedGame = Boolean(attendeeId) && !error && data?.user?.player?.leaderboardOptOut === false;
  // A player may opt out on another phone, so changes of their document cause a refetch. Before they have joined, this
  // isn't needed: `useOnJoinGame` opens the game itself.
  useRefetch(refetch, !attendeeId, hasJoinedGame ? 'Player' : undefined);
  // The attendee may have joined or opted out on another screen.
  const wasLeft = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (!attendeeId) return;
      if (wasLeft.current) tryFetch(refetch);
      return () => {
        wasLeft.current = true;
      };
    }, [attendeeId, refetch]),
  );
  useLogError(logger, 'Error fetching attendee data', error);
  return { hasJoinedGame, loading, error };
}
