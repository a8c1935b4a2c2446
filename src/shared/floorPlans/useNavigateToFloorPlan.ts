import { track } from '@/account/analytics';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_EVENT_FLOOR_PLANS } from '@/graphql/operations/floorPlans';
import { useLocale } from '@/localization/localeContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useUserInfo } from '../useUserInfo';

/** The way to the first visible floor plan that marks a session's room. */
export function useNavigateToFloorPlan({ id }: { id?: string | null }) {
  const { environment, eventId } = useEventContext();
  const { locale } = useLocale();
  const { attendeeId = null } = useUserInfo();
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
    if (!floorPlan || !marker) return;
    const click = { environment, attendeeId, entity_id: floorPlan.id, markerId: marker.id };
    track({ id: 'session_detail_page_location_click', ...click, sessionId: id ?? null }, eventId);
    track({ id: 'marker_click', ...click, markerType: marker.location?.type ?? null }, eventId);
    NavigationActions.openVenueMap(environment, eventId, floorPlan.id, marker.id, true);
  }

  return { loading: loading && !data, locationExistOnMap: Boolean(marker), navigateToFloorPlan };
}
