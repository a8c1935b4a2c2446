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
