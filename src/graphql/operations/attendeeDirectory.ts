import { remoteGql } from '@/services/gql';
import { ATTENDEE_ONLINE_FRAGMENT } from './attendeeProfiles';

export const ATTENDEE_CONNECTION_FRAGMENT = remoteGql(`
  fragment AttendeeConnectionFields on AttendeeConnection {
    id createdDate requestedDate connectedDate contactId salutation firstName lastName designation title
    company profileImageUrl attendeeId
  }
`);

/** A connection of another attendee. `mutual` tells whether the user has the same connection. */
export const ATTENDEE_MUTUAL_CONNECTION_FRAGMENT = remoteGql(`
  fragment AttendeeMutualConnectionFields on AttendeeMutualConnection {
    id createdDate contactId salutation firstName lastName designation title company profileImageUrl
    attendeeId mutual
  }
`);

export const GET_ATTENDEES_ONLINE = remoteGql(
  `
  query SEARCH_ATTENDEES($criteria: AttendeeSearchCriteria) {
    searchAttendees(criteria: $criteria) {
      pagination { limit totalCount currentToken nextToken }
      data {
        ...OnlineAttendeeDetails
      }
    }
  }
`,
  [ATTENDEE_ONLINE_FRAGMENT],
);

export const GET_FILTER_CONFIG = remoteGql(`
  query GET_FILTER_CONFIG($locale: String) {
    getRegQuestionFilters(locale: $locale) {
      questionId filterName filterOrder questionType questionServiceEntityType
      choices { id text value }
    }
  }
`);

export const GET_ATTENDEE_RECOMMENDATIONS = remoteGql(`
  query GET_ATTENDEE_RECOMMENDATIONS {
    getAttendeeRecommendations {
      data {
        id contactId firstName lastName title company profilePicture canMeet dismissed connectionStatus
      }
    }
  }
`);

export const DISMISS_ATTENDEE_RECOMMENDATION = remoteGql(`
  mutation DISMISS_ATTENDEE_RECOMMENDATION($input: DismissAttendeeRecommendationInput) {
    dismissAttendeeRecommendation(input: $input)
  }
`);

export const SEARCH_ATTENDEE_CONNECTIONS = remoteGql(
  `
  query SEARCH_ATTENDEE_CONNECTIONS($criteria: AttendeeConnectionSearchCriteria) {
    searchAttendeeConnections(criteria: $criteria) {
      paging { limit totalCount currentToken nextToken }
      data {
        ...AttendeeConnectionFields
      }
    }
  }
`,
  [ATTENDEE_CONNECTION_FRAGMENT],
);

export const SEARCH_ATTENDEE_MUTUAL_CONNECTIONS = remoteGql(
  `
  query SEARCH_ATTENDEE_MUTUAL_CONNECTIONS(
    $attendeeId: ID!
    $criteria: AttendeeMutualConnectionSearchCriteria
  ) {
    searchAttendeeMutualConnections(attendeeId: $attendeeId, criteria: $criteria) {
      paging { currentToken nextToken previousToken limit totalCount }
      data {
        ...AttendeeMutualConnectionFields
      }
    }
  }
`,
  [ATTENDEE_MUTUAL_CONNECTION_FRAGMENT],
);
