import { localGql } from '@/services/gql';

export const OPT_IN_USER_TO_GAME = localGql(`
  mutation optInUserToGame($eventId: ID!, $environment: String!, $optOut: Boolean!) {
    optInToGame(eventId: $eventId, environment: $environment, optOut: $optOut) @client {
      id
    }
  }
`);

export const GAME_FRAGMENT = localGql(`
  fragment GameFields on Game {
    id __typename eventId name icon description validEnd validStart rules lastRecalcTs
  }
`);

export const PLAYER_FRAGMENT = localGql(`
  fragment PlayerFields on Player {
    id __typename attendeeId eventId leaderboardOptOut lastRecalcTs
  }
`);
