import { track } from '@/account/analytics';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { LocationType } from '@/graphql/enums/events';
import { GET_EVENT_FLOOR_PLANS } from '@/graphql/operations/floorPlans';
import { useLocale } from '@/localization/LocaleContext';
import { navigateToPage } from '@/navigation/navigateToPage';
import { useFloorPlanFactAttributes } from './useFloorPlanFactAttributes';

/**
 * Returns a function that opens the first visible floor plan with a marker for the session's room or the exhibitor's
 * booth.
 */
export function useNavigateToFloorPlan({ id }: { id?: string | null }) {
  const { environment, eventId } = useEventContext();
  const { locale } = useLocale();
  const about = useFloorPlanFactAttributes();
  const { data, loading } = useQuery(GET_EVENT_FLOOR_PLANS, {
    variables: {
      eventId,
      floorPlanFilters: { markerFilters: { locationIds: id ? [id] : [] }, limit: 50, isVisible: true },
      sortBy: ['floorPlanOrder', 'createdDate'],
      locale,
    },
    skip: !id,
    fetchPolicy: 'cache-and-network',
  });
  const floorPlan = data?.event?.floorPlans?.[0];
  const marker = floorPlan?.markers?.find(({ location }) => location?.id === id);

  function navigateToFloorPlan() {
    if (!id || !floorPlan || !marker) return;
    const click = { ...about(floorPlan.id), markerId: marker.id };
    const markerType = marker.location.type;
    track(
      markerType === LocationType.Session
        ? { id: 'session_detail_page_location_click', ...click, sessionId: id }
        : { id: 'exhibitor_detail_page_location_click', ...click, exhibitorId: id },
      eventId,
    );
    track({ id: 'marker_click', ...click, markerType }, eventId);
    const page = { id: floorPlan.id, markerId: marker.id, showOnlyFocusedMarker: true };
    navigateToPage(environment, eventId, 'venueMap', page);
  }

  return { loading: loading && !data, locationExistOnMap: Boolean(marker), navigateToFloorPlan };
}
