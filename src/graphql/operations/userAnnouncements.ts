import { localGql } from '@/services/gql';
import { ANNOUNCEMENT_FRAGMENT } from './announcements';

export const GET_ANNOUNCEMENTS = localGql(
  `
  query getAnnouncements($eventId: ID!, $filters: AnnouncementFilters) {
    event(eventId: $eventId) @client {
      user @client {
        id attendeeId
        announcements(filters: $filters) @client {
          ...AnnouncementFields
        }
      }
    }
  }
`,
  [ANNOUNCEMENT_FRAGMENT],
);

export const GET_ANNOUNCEMENTS_WITH_APP_CONFIG = localGql(
  `
  query getAnnouncementsAppConfig($eventId: ID!, $filters: AnnouncementFilters) {
    event(eventId: $eventId) @client {
      user @client {
        id attendeeId
        announcements(filters: $filters) @client {
          ...AnnouncementFields
        }
      }
      appConfig @client {
        id features
      }
    }
  }
`,
  [ANNOUNCEMENT_FRAGMENT],
);

export const GET_ANNOUNCEMENTS_WITH_READ_FILTER = localGql(
  `
  query getAnnouncementsWithReadFilter($eventId: ID!, $filters: AnnouncementFilters) {
    event(eventId: $eventId) @client {
      user @client {
        id
        announcements(filters: $filters) @client {
          ...AnnouncementFields
        }
      }
    }
  }
`,
  [ANNOUNCEMENT_FRAGMENT],
);

export const CREATE_ANNOUNCEMENTS = localGql(`
  mutation createAnnouncements($eventId: ID!, $attendeeId: ID, $announcements: [AnnouncementInput!]!) {
    createAnnouncements(eventId: $eventId, attendeeId: $attendeeId, announcements: $announcements) @client {
      id channelName
    }
  }
`);

export const MARK_ANNOUNCEMENTS_AS_READ = localGql(`
  mutation markAnnouncementsAsRead(
    $eventId: ID!
    $notificationIds: [ID!]!
    $attendeeId: ID
    $channelNames: [String]
  ) {
    markAnnouncementsAsRead(
      eventId: $eventId
      notificationIds: $notificationIds
      attendeeId: $attendeeId
      channelNames: $channelNames
    ) @client {
      id channelName
    }
  }
`);

export const DELETE_USER_ANNOUNCEMENTS = localGql(`
  mutation deleteAnnouncementsForAttendee($eventId: ID!, $attendeeId: ID!) {
    deleteAnnouncementsForAttendee(eventId: $eventId, attendeeId: $attendeeId) @client
  }
`);

export const DELETE_ANNOUNCEMENTS = localGql(`
  mutation deleteAnnouncements($notificationIds: [ID!]!, $eventId: ID!, $attendeeId: ID) {
    deleteAnnouncements(
      notificationIds: $notificationIds
      eventId: $eventId
      attendeeId: $attendeeId
    ) @client
  }
`);
