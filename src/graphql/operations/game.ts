import { gql } from '@apollo/client';

export const OPT_IN_USER_TO_GAME = gql`
  mutation optInUserToGame($eventId: ID!, $environment: String!, $optOut: Boolean!) {
    optInToGame(eventId: $eventId, environment: $environment, optOut: $optOut) @client {
      id
    }
  }
`;
