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

export const PLAYER_QUERY = localGql(
  `query getPlayer($eventId: ID!) {
    event(eventId: $eventId) @client {
      user @client { player @client { ...PlayerFields } }
    }
  }`,
  [PLAYER_FRAGMENT],
);

export const GAME_QUERY = localGql(
  `query getGame($eventId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      id
      game(locale: $locale) @client { ...GameFields }
    }
  }`,
  [GAME_FRAGMENT],
);

export const GAME_BY_PLAYER_QUERY = localGql(
  `query getGames($eventId: ID!) {
    event(eventId: $eventId) @client {
      user @client { player @client { game @client { ...GameFields } } }
    }
  }`,
  [GAME_FRAGMENT],
);
