import type { EventDatabase } from '@/database/eventDatabase';
import { logAndRethrow } from '@/database/logAndRethrow';
import { makeCursor, resolveCursorString } from '@/database/paging/pagination';
import { getLocations, type LocationRow } from '@/database/venue/locationQueries';
import { Logger } from '@/services/logging/logger';
import { getCacheMonitor, getFieldEvictionMonitor } from '../../cache/cacheMonitors';
import { ENTITY_LOCATION_FRAGMENT } from '../../operations/floorPlans';
import { getLocation } from '../../resolverFramework/models';
import type { ResolverContext, ResolverModule } from '../../resolverFramework/resolverContext';
import { createResolverDefinition } from '../../resolverFramework/resolverDefinition';

interface LocationPageArgs {
  limit?: number | null;
  /** The cursor that the previous page returned. */
  cursor?: string | null;
  locationIds?: string[] | null;
  hasSessions?: boolean | null;
}

const logger = new Logger('gqlLocationsResolver');

const SORT_FIELDS = ['name', 'id'];

const locationResolverDefinition = createResolverDefinition({
  gqlType: 'Location',
  cbType: 'Location',
  fragment: ENTITY_LOCATION_FRAGMENT,
  subscriptionType: 'documentChanges',
  getEventIdAndIdFromResolverArgs: (event: { id: string }, { id }: { id: string }) => ({
    eventId: event.id,
    id,
  }),
  loadFromRemote: (_eventId, id, { eventDatabase }) => eventDatabase.getDocument<LocationRow>('Location', id),
  getDataFromRemoteResponse: (location) => getLocation(location),
});

async function loadPage(
  database: EventDatabase,
  { limit, cursor, locationIds, hasSessions }: LocationPageArgs,
) {
  const { data, hasNextPage } = await getLocations({
    database,
    limit: limit ?? undefined,
    cursor: cursor ? resolveCursorString(cursor) : null,
    sortBy: SORT_FIELDS,
    locationIds: locationIds ?? [],
    hasSessions,
  });
  const pageKey = data.length === 0 ? '0' : cursor || 'First Page';
  return {
    id: `LocationsPaginated::${pageKey}`,
    __typename: 'LocationsPaginated',
    locations: data.map(getLocation),
    pageInfo: {
      id: `PageInfo::${pageKey}`,
      __typename: 'PageInfo',
      cursor: hasNextPage ? makeCursor(data, SORT_FIELDS) : null,
      hasNextPage,
    },
  };
}

const locationsResolver = (
  event: { id: string },
  args: LocationPageArgs,
  { eventDatabase }: ResolverContext,
) =>
  logAndRethrow(
    loadPage(eventDatabase, args),
    logger,
    `error resolver session locations for event ${event.id}`,
  );

export const locationResolvers: ResolverModule = {
  Event: { locations: locationsResolver },
  monitors: [
    getCacheMonitor(locationResolverDefinition),
    getFieldEvictionMonitor({ Event: ['locations'] }, 'Location'),
  ],
};
