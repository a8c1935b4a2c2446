import { localGql } from '@/services/gql';

export const LOGOUT = localGql(`
  mutation logout($environment: String!, $eventId: ID!) {
    logout(environment: $environment, eventId: $eventId) @client
  }
`);
