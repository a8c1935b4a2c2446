import { useApolloClient } from '@apollo/client/react';
import { useEventContext } from '@/database/eventContext';
import { OPT_IN_USER_TO_GAME } from '@/graphql/operations/game';
import { localGql } from '@/services/gql';
import { useUserInfo } from '@/shared/people/useUserInfo';

const UPDATE_PLAYER = localGql(`
  mutation UpdatePlayer($eventId: ID!, $attendeeId: ID!, $player: PlayerInput!) {
    updatePlayer(eventId: $eventId, attendeeId: $attendeeId, player: $player) @client(always: true) {
      id leaderboardOptOut
    }
  }
`);

/**
 * Returns `saveOptOut`, which joins or leaves the game. It rejects unless both the service and the phone have saved the
 * choice.
 */
export function useGameOptIn() {
  const client = useApolloClient();
  const { environment, eventId } = useEventContext();
  const { attendeeId, error } = useUserInfo();

  async function saveOptOut({ optOut }: { optOut: boolean }): Promise<void> {
    if (!attendeeId) throw new Error('Nobody is logged in');
    const result = await client.mutate({
      mutation: OPT_IN_USER_TO_GAME,
      variables: { eventId, environment, optOut },
      fetchPolicy: 'no-cache',
    });
    const id = result.data?.optInToGame?.id;
    if (!id) throw new Error('The service returned no player');
    const { data } = await client.mutate({
      mutation: UPDATE_PLAYER,
      variables: { eventId, attendeeId, player: { id, leaderboardOptOut: optOut } },
    });
    if (!data?.updatePlayer) throw new Error('The player was not stored');
  }

  return { saveOptOut, error };
}
