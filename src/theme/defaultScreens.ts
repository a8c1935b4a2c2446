import type { TextKey } from '@/localization/textKey';

export interface DefaultScreen {
  /** The page's title, which an event may have reworded. */
  name: TextKey;
  pageId: string;
  pageIcon: string;
  /** Whether the event guide links to the page when the event configures no quick links. */
  displayOnMoreTab: boolean;
}

/** The pages that every event has, in the order in which the More tab lists them. */
export const defaultScreens: readonly DefaultScreen[] = [
  { name: 'SpeakerList-Title', pageId: 'speakers', pageIcon: 'speakers', displayOnMoreTab: true },
  { name: 'AttendeeList-Title', pageId: 'attendees', pageIcon: 'attendees', displayOnMoreTab: true },
  { name: 'ExhibitorList-Title', pageId: 'exhibitors', pageIcon: 'exhibitors', displayOnMoreTab: true },
  {
    name: 'Sponsorship-Levels-Header-Sponsors',
    pageId: 'sponsors',
    pageIcon: 'sponsor_medium',
    displayOnMoreTab: true,
  },
  { name: 'GamesScreen-Title', pageId: 'games', pageIcon: 'game', displayOnMoreTab: true },
  { name: 'OnDemandList-Title', pageId: 'onDemand', pageIcon: 'video_play', displayOnMoreTab: true },
  // Few events have a map, and nothing keeps its link off the guides of the others.
  { name: 'Home-VenueMap-Title', pageId: 'venueMap', pageIcon: 'map', displayOnMoreTab: false },
];
