import type { IconName } from '@/components/icons/Icon';
import type { TextKey } from '@/localization/textKey';
import type { EventScreenRoute } from '@/navigation/routes';
import { filterStrings } from '@/services/lists';
import {
  type ContentVisibility,
  type Features,
  isContentVisibleForUser,
  type VisibilityUser,
} from '@/shared/contentVisibility/visibilityRules';
import { type EventFeatures, eventFeatureFilter } from '@/shared/event/eventPages';
import type { AppConfigSettings, PageGroup } from '@/theme/appConfig';

/** A custom page, or the page with the venue's image. */
interface PlannersPage {
  name?: string | null;
  pageIcon?: string | null;
}

export interface PageEntry {
  pageId: string;
  name?: string | null;
  /** The key of a translated title, which is shown instead of `name`. */
  cardTitle?: TextKey;
  pageIcon?: string | null;
  /** The page is shown as locked if the event restricts access to this route. */
  routeName?: EventScreenRoute;
}

/** What decides which pages the More tab lists. */
export interface EventWithPages {
  appConfig?: {
    settings?: AppConfigSettings | null;
    customPages?: Record<string, PlannersPage> | null;
    venueMap?: PlannersPage | null;
    features?: Features | null;
    contentVisibility?: ContentVisibility | null;
  } | null;
  floorPlans?: readonly { id: string; name?: string | null; isVisible?: boolean | null }[] | null;
  eventFeatures?: EventFeatures | null;
  game?: object | null;
  user?: VisibilityUser | null;
}

export type MoreGroup = Omit<PageGroup, 'pages'> & { pages: PageEntry[] };

const systemPages: (PageEntry & { pageIcon: IconName })[] = [
  {
    pageId: 'speakers',
    cardTitle: 'SpeakerList-Title',
    pageIcon: 'speakers',
    routeName: 'SpeakerListScreen',
  },
  { pageId: 'games', cardTitle: 'GamesScreen-Title', pageIcon: 'game', routeName: 'AttendeeAchievements' },
  { pageId: 'attendees', cardTitle: 'AttendeeList-Title', pageIcon: 'attendees', routeName: 'Attendees' },
  { pageId: 'onDemand', cardTitle: 'OnDemandList-Title', pageIcon: 'video_play', routeName: 'OnDemand' },
  {
    pageId: 'exhibitors',
    cardTitle: 'ExhibitorList-Title',
    pageIcon: 'exhibitors',
    routeName: 'ExhibitorListScreen',
  },
  {
    pageId: 'sponsors',
    cardTitle: 'Sponsorship-Levels-Header-Sponsors',
    pageIcon: 'sponsor_medium',
    routeName: 'SponsorListScreen',
  },
];

const floorPlanList: PageEntry = {
  pageId: 'floorPlans',
  cardTitle: 'FloorPlan-List-Header',
  pageIcon: 'map',
  routeName: 'FloorPlanList',
};

const VENUE_MAP = 'venueMap';

const toEntry = (pageId: string, page: PlannersPage | null): PageEntry => ({
  pageId,
  name: page?.name,
  pageIcon: page?.pageIcon,
});

export const findVisibleFloorPlans = ({ floorPlans }: EventWithPages) =>
  (floorPlans ?? []).filter(({ isVisible }) => isVisible);

/**
 * Returns the page that the venue map's link opens. If the event has floor plans, that is the only visible one, or the
 * list if there are several, or none if all are hidden.
 */
function findMapPage(event: EventWithPages): PageEntry | undefined {
  const venueMap = event.appConfig?.venueMap;
  if (!event.floorPlans?.length) {
    return venueMap ? { ...toEntry(VENUE_MAP, venueMap), routeName: 'InteractiveVenueMap' } : undefined;
  }
  const [first, ...others] = findVisibleFloorPlans(event);
  if (others.length > 0) return floorPlanList;
  return first && { pageId: first.id, name: first.name, pageIcon: 'map' };
}

/** Returns the event's pages that the user may see, by the IDs that the organiser's groups contain. */
function findPages(event: EventWithPages): Map<string, PageEntry | undefined> {
  const { features, contentVisibility, customPages } = event.appConfig ?? {};
  const gameEnabled = Boolean(features?.GAME?.isEnabled && event.game);
  const attendeeListEnabled = Boolean(features?.ATTENDEE_LIST?.isEnabled);

  const restrictable = [
    ...systemPages,
    ...Object.entries(customPages ?? {}).map(([id, page]) => toEntry(id, page)),
  ];
  const pages = [
    ...restrictable.filter(({ pageId }) => isContentVisibleForUser(pageId, contentVisibility, event.user)),
    ...(event.floorPlans?.length ? [floorPlanList] : []),
    ...findVisibleFloorPlans(event).map(({ id, name }) => ({ pageId: id, name, pageIcon: 'map' })),
  ];
  const entries = [
    ...pages.map((page) => [page.pageId, page] as const),
    [VENUE_MAP, findMapPage(event)] as const,
  ];
  return new Map(
    entries.filter(([id]) => eventFeatureFilter(id, event.eventFeatures, gameEnabled, attendeeListEnabled)),
  );
}

/**
 * Returns the organiser's groups, without empty ones. Standard pages that are in no group are added to the end of the
 * first one.
 */
export function findMoreGroups(event: EventWithPages): MoreGroup[] {
  const configured = event.appConfig?.settings?.moreTab?.pageGroups;
  const groups = Array.isArray(configured) ? configured.filter(Boolean) : [];
  const named = groups.flatMap(({ pages }) => filterStrings(pages));
  const unnamed = systemPages.map(({ pageId }) => pageId).filter((id) => !named.includes(id));
  const pages = findPages(event);

  return groups
    .map((group, position) => {
      const ids = [...filterStrings(group.pages), ...(position === 0 ? unnamed : [])];
      return { ...group, pages: [...new Set(ids.flatMap((id) => pages.get(id) ?? []))] };
    })
    .filter((group) => group.pages.length > 0);
}
