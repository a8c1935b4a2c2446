import { useApolloClient } from '@apollo/client/react';
import type { FilterOption } from '@/components/filters/useSelection';
import { MARKER_TYPES, type MarkerType } from '@/components/maps/markerTypes';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import {
  GET_USER_DATA_FLOOR_PLAN_FILTERS,
  UPDATE_USER_DATA_FLOOR_PLAN_FILTERS,
} from '@/graphql/operations/users';
import { toLoadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { useIsScheduleLocked } from '@/shared/sessions/scheduleAccess';
import { getFilterOptions } from '@/shared/sessions/scheduleFilters';

const logger = new Logger('FloorPlanLocationFilters');

/**
 * Returns the marker types that the user may see in the list. Markers of type `SESSION` are rooms, whose entries show
 * their sessions, so this type is left out while the schedule is locked.
 */
export function useListedMarkerTypes(): MarkerType[] {
  const isScheduleLocked = useIsScheduleLocked();
  return MARKER_TYPES.filter((type) => type !== 'SESSION' || !isScheduleLocked);
}

/**
 * Returns the marker types that the user has selected as a filter for a floor plan's list, and a function to store
 * them. Without a selection, the list shows all types.
 */
export function useLocationFilters(floorPlanId: string) {
  const { eventId } = useEventContext();
  const client = useApolloClient();
  const query = useQuery(GET_USER_DATA_FLOOR_PLAN_FILTERS, { variables: { eventId } });
  const byPlan = query.data?.event?.user.activeFloorPlanLocationFilters;
  return {
    chosen: toLoadable(query, () => getFilterOptions(byPlan?.[floorPlanId])),
    store(selection: readonly FilterOption[]) {
      const user = { activeFloorPlanLocationFilters: { ...byPlan, [floorPlanId]: selection } };
      client
        .mutate({ mutation: UPDATE_USER_DATA_FLOOR_PLAN_FILTERS, variables: { eventId, user } })
        .catch((error) => logger.error('Could not store the filters', error));
    },
  };
}
