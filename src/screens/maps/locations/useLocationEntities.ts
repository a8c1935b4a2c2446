import { useState } from 'react';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { localGql, type ResultOf, type VariablesOf } from '@/services/gql';
import { usePaginatedData } from '@/shared/refetch/usePaginatedData';

const GET_LOCATION_ENTITIES = localGql(`
  query getFloorPlanLocationEntities(
    $eventId: ID!
    $id: ID!
    $locale: String
    $filters: LocationEntityFilters
    $pageSize: Int
    $cursor: String
  ) {
    event(eventId: $eventId) @client {
      id
      floorPlan(id: $id, locale: $locale) @client {
        id
        paginatedLocationEntities(
          locale: $locale
          id: $id
          filters: $filters
          pageSize: $pageSize
          cursor: $cursor
        ) @client {
          id
          locationEntities { entityId markerId name locationName type }
          pageInfo { id cursor hasNextPage }
        }
      }
    }
  }
`);

type EntitiesResult = ResultOf<typeof GET_LOCATION_ENTITIES>;

function getValueFromObject(data: EntitiesResult | undefined) {
  const page = data?.event?.floorPlan?.paginatedLocationEntities;
  return { paginatedData: page?.locationEntities ?? [], pageInfo: page?.pageInfo };
}

export type ListedLocationEntity = ReturnType<typeof getValueFromObject>['paginatedData'][number];

function setValue(data: EntitiesResult, locationEntities: ListedLocationEntity[]): EntitiesResult {
  const { event } = data;
  if (!event?.floorPlan) return data;
  const paginatedLocationEntities = { ...event.floorPlan.paginatedLocationEntities, locationEntities };
  return { event: { ...event, floorPlan: { ...event.floorPlan, paginatedLocationEntities } } };
}

/** Returns the sessions, exhibitors and other places that have a marker on a floor plan, page by page. */
export function useLocationEntities(
  id: string,
  filters: VariablesOf<typeof GET_LOCATION_ENTITIES>['filters'],
  skip: boolean,
) {
  const { eventId } = useEventContext();
  const { locale } = useLocale();
  const pages = usePaginatedData({
    query: GET_LOCATION_ENTITIES,
    variables: { eventId, id, locale, filters, pageSize: 100 },
    getValueFromObject,
    setValue,
    skip,
  });
  // Keeps the current rows while another search term or sort order loads.
  const searchTerm = filters?.searchTerm ?? '';
  const [shown, setShown] = useState({ data: pages.data, searchTerm });
  if (pages.data && (pages.data !== shown.data || searchTerm !== shown.searchTerm))
    setShown({ data: pages.data, searchTerm });
  return {
    ...pages,
    entities: shown.data && getValueFromObject(shown.data).paginatedData,
    answeredTerm: shown.searchTerm,
  };
}
