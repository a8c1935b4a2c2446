import { logger } from './actions/openEventScreen';
import { NavigationActions } from './navigationActions';

/** Identifies a custom page, or a floor plan and its marker. */
interface PageRecord {
  pageId?: string;
  id?: string;
  markerId?: string | null;
  showOnlyFocusedMarker?: boolean;
}

/** Opens a page that the organiser has configured. The kind is one of the keys below. */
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
    // The kind may be the id of a custom page that the organiser has deleted. The screen for custom pages then tells
    // the user that there is no such page.
    NavigationActions.openCustomPage(environment, eventId, kind);
  }
}
