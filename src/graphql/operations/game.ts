import { localGql } from '@/services/gql';

export const OPT_IN_USER_TO_GAME = localGql(`
  mutation optInUserToGame($eventId: ID!, $environment: String!, $optOut: Boolean!) {
    optInToGame(eventId: $eventId, environment: $environment, optOut: $optOut) @client {
      id
    }
  }
`);
