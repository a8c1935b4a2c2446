import { localGql } from '@/services/gql';

export const PUB_NUB_CONFIG_QUERY = localGql(`
  query getPubNubConfig($eventId: ID!, $shouldRefetch: Boolean!, $accessCode: String) {
    event(eventId: $eventId) @client {
      user @client {
        pubNubConfig(shouldRefetch: $shouldRefetch, accessCode: $accessCode) @client
      }
    }
  }
`);

export const UPDATE_PUB_NUB_CONFIG = localGql(`
  mutation updatePubNubConfig($pubNubConfig: PubNubConfigInput!) {
    updatePubNubConfig(pubNubConfig: $pubNubConfig) @client
  }
`);

export const REMOVE_PUB_NUB_CONFIG = localGql(`
  mutation removePubNubConfig($eventId: ID!, $attendeeId: ID) {
    removePubNubConfig(eventId: $eventId, attendeeId: $attendeeId) @client
  }
`);

export const UNREAD_NOTIFICATION_COUNT = localGql(`
  query getUnreadNotificationCount($eventId: ID!) {
    event(eventId: $eventId) @client {
      user @client {
        unreadNotificationCount(eventId: $eventId) @client
      }
    }
  }
`);
