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

/** Reads the rooms and exhibitors of a plan's markers. When markers change, the map stays meanwhile. */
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
      // An empty list would ask for all of them.
      hasRooms: locationIds.length > 0,
      hasExhibitors: exhibitorIds.length > 0,
    },
    // Hundreds of exhibitors take the cache longer than the database.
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
