/** The event's features on which pages depend. */
export interface EventFeatures {
  onsite?: { leadRetrieval?: boolean } | null;
  planning?: { speakers?: boolean } | null;
}

/** Whether the event's features include the page. */
export function eventFeatureFilter(
  pageId: string,
  eventFeatures: EventFeatures | null | undefined,
  isGameEnabled = false,
  isAttendeeListEnabled = true,
): boolean {
  if (!eventFeatures) return false;
  switch (pageId) {
    case 'attendees':
      return isAttendeeListEnabled;
    case 'exhibitors':
    case 'sponsors':
      return Boolean(eventFeatures.onsite?.leadRetrieval);
    case 'speakers':
      return Boolean(eventFeatures.planning?.speakers);
    case 'games':
      return isGameEnabled;
    case 'onDemand':
      return false;
    default:
      return true;
  }
}

type Pages<Page> = Readonly<Record<string, Page>> | null | undefined;

export interface PageRoute<Page> {
  routeName: string;
  optionalRouteInfo: Page | Record<string, never>;
}

/** Returns the route of a configured page, with the record that a custom page or a floor plan needs to open. */
export function getRouteInfoAndRouteName<CustomPage, FloorPlan>(
  pageKey: string,
  customPages: Pages<CustomPage>,
  floorPlans: Pages<FloorPlan>,
): PageRoute<CustomPage | FloorPlan> {
  const customPage = customPages?.[pageKey];
  if (customPage) return { routeName: 'custom', optionalRouteInfo: customPage };
  const floorPlan = floorPlans?.[pageKey];
  if (floorPlan) return { routeName: 'venueMap', optionalRouteInfo: floorPlan };
  return { routeName: pageKey, optionalRouteInfo: {} };
}
