import { remoteGql } from '@/services/gql';

export const GET_ATTENDEE_ON_DEMAND_CATALOG = remoteGql(`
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
`);
