import { PAGE_INFO_FRAGMENT } from '@/database/paging/pagination';
import { localGql } from '@/services/gql';

export const SESSION_FRAGMENT = localGql(`
  fragment SessionFields on Session {
    id __typename scheduleId eventId name startTime endTime description richTextDescription
    locationName locationId code categoryName categoryId speakerIds isIncluded isFeaturedSession
    isInSchedule associatedRegistrationTypes displayOnAgenda hasFees isOpenForPlexa isCapacityFull
    remainingCapacityInPercentage attachmentCount enrollmentPermissions participant
    inviteeSessionStatus
  }
`);

/** What a row of a long list shows. Every further field costs the time of all rows. */
export const SESSION_ROW_FRAGMENT = localGql(`
  fragment SessionRowFields on Session {
    id __typename name startTime endTime locationName isInSchedule
  }
`);

export const GET_SESSIONS_IN_RANGE = localGql(`
  query getSessionsInRange(
    $eventId: ID!
    $startDate: String!
    $endDate: String!
    $limit: Int
    $locale: String!
  ) {
    event(eventId: $eventId) @client {
      sessions(startOfDay: $startDate, endOfDay: $endDate, limit: $limit, locale: $locale) @client {
        id name startTime endTime
      }
    }
  }
`);

export const GET_SESSIONS_BY_IDS = localGql(
  `
  query getSessionsByIds($eventId: ID!, $sessionIds: [String], $locale: String!) {
    event(eventId: $eventId) @client {
      id zoneId
      sessions(sessionIds: $sessionIds, locale: $locale, alwaysFetchEnrolledSessions: true) @client {
        ...SessionFields
      }
    }
  }
`,
  [SESSION_FRAGMENT],
);

/** What is on now, and when and where it all is. */
export const GET_EVENT_GUIDE = localGql(
  `
  query getEventGuide($eventId: ID!, $timezone: String!, $locale: String) {
    event(eventId: $eventId) @client {
      id title description startDate endDate location zoneId
      eventGuideSessions(timezone: $timezone, locale: $locale) @client {
        ...SessionFields
      }
    }
  }
`,
  [SESSION_FRAGMENT],
);

export const GET_SESSION_PAGE = localGql(
  `
  query getSessionPage($eventId: ID!, $cursor: String, $limit: Int, $locale: String, $searchTerm: String) {
    event(eventId: $eventId) @client {
      id
      sessionsPaginated(cursor: $cursor, limit: $limit, locale: $locale, searchTerm: $searchTerm) @client {
        id
        sessions {
          ...SessionRowFields
        }
        pageInfo {
          ...PageInfoFields
        }
      }
    }
  }
`,
  [SESSION_ROW_FRAGMENT, PAGE_INFO_FRAGMENT],
);

export const GET_SESSION_DETAIL = localGql(
  `
  query getSessionDetail($eventId: ID!, $sessionId: ID!) {
    event(eventId: $eventId) @client {
      id
      session(id: $sessionId) @client {
        ...SessionFields
      }
    }
  }
`,
  [SESSION_FRAGMENT],
);
