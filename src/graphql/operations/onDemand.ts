import { gql } from '@apollo/client';

export const GET_ATTENDEE_ON_DEMAND_CATALOG = gql`
  query GET_ATTENDEE_ON_DEMAND_CATALOG($criteria: OnDemandPageInput) {
    getAttendeeOnDemandCatalogV2(criteria: $criteria) {
      id
      sections {
        id title videoCount sectionType
        videos {
          id displayName duration thumbnail sessionId status videoId
          session { id name start }
        }
      }
    }
  }
`;
