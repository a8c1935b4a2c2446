import type { TextKey } from '@/localization/textKey';

export interface DefaultScreen {
  /** Key of the page's title. An event may have changed the text. */
  name: TextKey;
  pageId: string;
  pageIcon: string;
  /**
   * Whether the event guide links to the page when the event configures no quick links. The More tab has a list of its
   * own, `systemPages`.
   */
  displayOnMoreTab: boolean;
}

/** The pages that every event has, in the order of the More tab. */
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
  // Hidden by default: the link would also show in events without a map.
  { name: 'Home-VenueMap-Title', pageId: 'venueMap', pageIcon: 'map', displayOnMoreTab: false },
];
