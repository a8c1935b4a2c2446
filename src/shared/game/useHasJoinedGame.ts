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

/** False also while the player is read, and when that has failed. */
export function useHasJoinedGame(eventId: string, attendeeId?: string | null) {
  const { data, loading, error, refetch } = useQuery(GET_USER_PLAYER, {
    variables: { eventId },
    fetchPolicy: 'no-cache',
    skip: !attendeeId,
  });
  const hasJoinedGame = Boolean(attendeeId) && !error && data?.user?.player?.leaderboardOptOut === false;
  // Players may opt out on another phone. Joining leads them on by itself.
  useRefetch(refetch, !attendeeId, hasJoinedGame ? 'Player' : undefined);
  // The attendee may have joined or opted out while another screen was in front.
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
