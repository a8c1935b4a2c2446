import { useMemo } from 'react';
import { useEventContext } from '@/database/eventContext';
import { onAnyChange } from '@/graphql/cache/cacheMonitors';
import { useEventCacheMonitors } from '@/graphql/cache/useEventCacheMonitors';
import { useQuery } from '@/graphql/client';
import { ENTITY_LOCATION_FRAGMENT, type StoredMarker } from '@/graphql/operations/floorPlans';
import { useLocale } from '@/localization/LocaleContext';
import { localGql } from '@/services/gql';
import { type Loadable, toLoadable } from '@/services/loadable';
import { type FloorPlanMarker, getEntityIds, nameMarkers } from './namedMarkers';

const GET_MARKED_ENTITIES = localGql(
  `
  query getMarkedEntities(
    $eventId: ID!
    $locale: String
    $locationIds: [ID!]
    $limit: Int
    $filters: ExhibitorsFilters
    $hasRooms: Boolean!
    $hasExhibitors: Boolean!
  ) {
    event(eventId: $eventId) @client {
      id
      locations(locationIds: $locationIds, limit: $limit) @client @include(if: $hasRooms) {
        id
        locations { ...EntityLocationFields }
      }
      exhibitors(locale: $locale, filters: $filters) @client @include(if: $hasExhibitors) { id name location }
    }
  }
`,
  [ENTITY_LOCATION_FRAGMENT],
);

/**
 * Returns the floor plan's markers with the names of their rooms and exhibitors. When the markers change, the previous
 * data stays until the new names have loaded.
 */
export function useNamedMarkers(markers: readonly StoredMarker[]): Loadable<FloorPlanMarker[]> {
  const { eventId } = useEventContext();
  const { locale } = useLocale();
  const locationIds = getEntityIds(markers, 'SESSION');
  const exhibitorIds = getEntityIds(markers, 'EXHIBITOR');
  const { data, previousData, error, refetch } = useQuery(GET_MARKED_ENTITIES, {
    variables: {
      eventId,
      locale,
      locationIds,
      limit: locationIds.length,
      filters: { exhibitorIds },
      // An empty list of IDs would select all rooms or exhibitors.
      hasRooms: locationIds.length > 0,
      hasExhibitors: exhibitorIds.length > 0,
    },
    // For hundreds of exhibitors, Apollo's cache takes longer than the database.
    fetchPolicy: 'no-cache',
  });
  useEventCacheMonitors(
    useMemo(
      () => [
        onAnyChange(['Location', 'Exhibitor', 'ExhibitorTranslation'], async () => {
          await refetch();
        }),
      ],
      [refetch],
    ),
  );
  const entities = data ?? (error ? undefined : previousData);
  const named = useMemo(
    () =>
      entities &&
      nameMarkers(markers, entities.event?.locations?.locations ?? [], entities.event?.exhibitors ?? []),
    [markers, entities],
  );
  return toLoadable({ data: named, error, refetch }, (ready) => ready);
}
