import { useQuery } from '@/graphql/client';
import { localGql } from '@/services/gql';
import { useRefetch } from '../refetch/useRefetch';

const GET_USER_PLAYER = localGql(`
  query getUserPlayer($eventId: ID!) {
    user(eventId: $eventId) @client {
      id attendeeId
      player @client { id leaderboardOptOut }
    }
  }
`);

export function useHasJoinedGame(eventId: string, attendeeId?: string | null) {
  const { data, loading, refetch } = useQuery(GET_USER_PLAYER, {
    variables: { eventId },
    fetchPolicy: 'no-cache',
    skip: !attendeeId,
  });
  useRefetch(refetch, !attendeeId);
  return { hasJoinedGame: Boolean(attendeeId) && data?.user?.player?.leaderboardOptOut === false, loading };
}
