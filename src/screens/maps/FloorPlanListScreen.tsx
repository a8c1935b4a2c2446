import { useEffect } from 'react';
import { track } from '@/account/analytics';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_EVENT_FLOOR_PLANS } from '@/graphql/operations/floorPlans';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { toLoadable } from '@/services/loadable';
import { useFloorPlanFactAttributes } from '@/shared/floorPlans/useFloorPlanFactAttributes';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { FloorPlanListScreenView } from './FloorPlanListScreenView';
import { preloadGestureModules } from './plan/preloadGestureModules';

export function FloorPlanListScreen() {
  const { environment, eventId } = useEventContext();
  const { locale } = useLocale();
  const about = useFloorPlanFactAttributes();
  const query = useQuery(GET_EVENT_FLOOR_PLANS, {
    variables: {
      eventId,
      sortBy: ['floorPlanOrder', 'createdDate'],
      floorPlanFilters: { limit: 50, isVisible: true },
      locale,
    },
    fetchPolicy: 'cache-and-network',
  });
  // Loaded in advance, since the first floor plan would otherwise have to wait for the gesture modules.
  useEffect(() => {
    preloadGestureModules();
  }, []);
  const refresh = () => query.refetch();
  useRefetch(refresh);

  return (
    <FloorPlanListScreenView
      floorPlans={toLoadable(query, ({ event }) => event?.floorPlans ?? [])}
      onRefresh={refresh}
      onPressFloorPlan={({ id }) => {
        track({ id: 'floor_plan_click', ...about(id) }, eventId);
        NavigationActions.openVenueMap(environment, eventId, id);
      }}
    />
  );
}
