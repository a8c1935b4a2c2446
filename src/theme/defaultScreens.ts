export interface DefaultScreen {
  name: string;
  pageId: string;
  pageIcon: string;
  /** Whether the event guide links to the page when the event configures no quick links. */
  displayOnMoreTab: boolean;
}

/** The pages that every event has, in the order in which the More tab lists them. */
export const defaultScreens: readonly DefaultScreen[] = [
  { name: 'Speakers', pageId: 'speakers', pageIcon: 'speakers', displayOnMoreTab: true },
  { name: 'Attendees', pageId: 'attendees', pageIcon: 'attendees', displayOnMoreTab: true },
  { name: 'Exhibitors', pageId: 'exhibitors', pageIcon: 'exhibitors', displayOnMoreTab: true },
  { name: 'Sponsors', pageId: 'sponsors', pageIcon: 'sponsor_medium', displayOnMoreTab: true },
  { name: 'Games', pageId: 'games', pageIcon: 'game', displayOnMoreTab: true },
  { name: 'On Demand', pageId: 'onDemand', pageIcon: 'video_play', displayOnMoreTab: true },
  // Few events have a map, and nothing keeps its link off the guides of the others.
  { name: 'Venue Map', pageId: 'venueMap', pageIcon: 'map', displayOnMoreTab: false },
];
