import { localGql } from '@/services/gql';

export interface StoredMarker {
  id: string;
  location: { id: string | null; name: string | null; type: 'SESSION' | 'EXHIBITOR' | 'OTHER' | null };
  description: string | null;
  coordinates: { x: number; y: number };
}

declare module '@/services/gql' {
  interface LocalScalars {
    FloorPlanMarker: StoredMarker;
  }
}

/** Selects whole `markers`, not their fields. Otherwise, the cache takes 200 ms for a floor plan with 500 markers. */
export const FLOOR_PLAN_FRAGMENT = localGql(`
  fragment FloorPlanFields on FloorPlan {
    __typename id eventId name description
    image { url urlOptimized name }
    isVisible
    markers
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
