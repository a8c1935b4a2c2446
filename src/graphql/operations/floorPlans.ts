import { localGql } from '@/services/gql';

export const FLOOR_PLAN_FRAGMENT = localGql(`
  fragment FloorPlanFields on FloorPlan {
    __typename id eventId name description
    image { url urlOptimized name }
    isVisible
    markers {
      id
      location { id name type }
      description
      coordinates { x y }
    }
    isFeatured floorPlanOrder createdDate
  }
`);

export const ENTITY_LOCATION_FRAGMENT = localGql(`
  fragment EntityLocationFields on Location {
    id __typename name code hasSessions
  }
`);

export const FLOOR_PLAN_QUERY = localGql(
  `
  query getFloorPlan($eventId: ID!, $id: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      floorPlan(id: $id, locale: $locale) @client {
        ...FloorPlanFields
      }
    }
  }
`,
  [FLOOR_PLAN_FRAGMENT],
);

export const GET_EVENT_FLOOR_PLANS = localGql(
  `
  query getFloorPlans(
    $eventId: ID!
    $floorPlanFilters: FloorPlanFilters
    $sortBy: [String]
    $locale: String
  ) {
    event(eventId: $eventId) @client {
      floorPlans(filters: $floorPlanFilters, sortBy: $sortBy, locale: $locale) @client {
        ...FloorPlanFields
      }
    }
  }
`,
  [FLOOR_PLAN_FRAGMENT],
);
