import { localGql } from '@/services/gql';

export const ANNOUNCEMENT_FRAGMENT = localGql(`
  fragment AnnouncementFields on Announcement {
    id channelName body title isRead publishedAt timeToken announcementType linkedContent
    metadata { entity }
  }
`);

export const GET_ANNOUNCEMENTS_FOR_EVENT = localGql(
  `
  query getAnnouncementsForEvent($eventId: ID!, $filters: AnnouncementFilters) {
    event(eventId: $eventId) @client {
      user { id attendeeId }
      announcements(filters: $filters) @client {
        ...AnnouncementFields
      }
    }
  }
`,
  [ANNOUNCEMENT_FRAGMENT],
);

export const ANNOUNCEMENT_QUERY = localGql(
  `
  query getAnnouncement($eventId: ID!, $id: ID!) {
    event(eventId: $eventId) @client {
      user @client {
        announcement(id: $id) @client {
          ...AnnouncementFields
        }
      }
    }
  }
`,
  [ANNOUNCEMENT_FRAGMENT],
);
