import { logger } from './actions/openEventScreen';
import { NavigationActions } from './navigationActions';

/** Of a custom page or a floor plan, what it takes to open it. */
interface PageRecord {
  pageId?: string;
  id?: string;
  markerId?: string | null;
  showOnlyFocusedMarker?: boolean;
}

/** Opens a page that the planner has configured, by its kind. */
export function navigateToPage(
  environment: string,
  eventId: string,
  kind: string,
  page: PageRecord = {},
): void {
  const open = new Map<string, () => void>([
    ['speakers', () => NavigationActions.openSpeakers(eventId)],
    ['attendees', () => NavigationActions.openAttendees(eventId)],
    ['onDemand', () => NavigationActions.openOnDemand(eventId)],
    ['exhibitors', () => NavigationActions.openExhibitors(eventId)],
    ['sponsors', () => NavigationActions.openSponsors(eventId)],
    ['schedule', () => NavigationActions.openSchedule(environment, eventId)],
    ['games', () => NavigationActions.openGames(environment, eventId)],
    [
      'venueMap',
      () =>
        NavigationActions.openVenueMap(
          environment,
          eventId,
          page.id,
          page.markerId,
          page.showOnlyFocusedMarker,
        ),
    ],
    ['custom', () => NavigationActions.openCustomPage(environment, eventId, page.pageId ?? '')],
    ['floorPlans', () => NavigationActions.openInteractiveFloorPlanList(environment, eventId)],
    ['community', () => NavigationActions.openCommunity(environment, eventId)],
  ]).get(kind);
  if (open) open();
  else {
    logger.warn('Navigation not implemented', kind);
    // The planner may have deleted it, and the page says so.
    NavigationActions.openCustomPage(environment, eventId, kind);
  }
}
