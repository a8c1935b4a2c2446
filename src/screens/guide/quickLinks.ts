import type { TextKey } from '@/localization/textKey';
import {
  type ContentVisibility,
  DEFAULT_CONTENT_TYPES,
  isContentVisibleForUser,
  type VisibilityUser,
} from '@/shared/contentVisibility/visibilityRules';
import { type EventFeatures, eventFeatureFilter } from '@/shared/event/eventPages';
import { defaultScreens } from '@/theme/defaultScreens';
import type { FloorPlan } from './floorPlans';

export interface QuickLink {
  id: string;
  name?: string;
  icon?: string;
}

/** What decides which quick links the guide shows. */
export interface LinkedPages {
  eventFeatures?: EventFeatures | null;
  isGameShown: boolean;
  isAttendeeListEnabled: boolean;
  contentVisibility?: ContentVisibility | null;
  user?: VisibilityUser;
  /** Sorted by date of creation, the oldest first. */
  floorPlans: readonly FloorPlan[];
}

const MAP = 'map';

const getDefaultLinks = (translate: (key: TextKey) => string): QuickLink[] =>
  defaultScreens
    .filter(({ displayOnMoreTab }) => displayOnMoreTab)
    .map(({ pageId, name, pageIcon }) => ({ id: pageId, name: translate(name), icon: pageIcon }));

/**
 * Turns links to the venue map or a floor plan into links to that floor plan, and removes them if it is hidden. Returns
 * all other links as they are.
 */
function toFloorPlanLink(link: QuickLink, floorPlans: readonly FloorPlan[]): QuickLink[] {
  const plan =
    link.id === 'venueMap' ? floorPlans[0] : floorPlans.find(({ id }) => id === link.id && link.icon === MAP);
  if (!plan) return [link];
  return plan.isVisible ? [{ id: plan.id, name: link.name, icon: MAP }] : [];
}

/**
 * Returns the organiser's quick links that the user may open, or the default ones if the organiser hasn't configured
 * any.
 */
export function findQuickLinks(
  configured: readonly QuickLink[] | undefined,
  pages: LinkedPages,
  translate: (key: TextKey) => string,
): QuickLink[] {
  const exists = ({ id }: QuickLink) =>
    eventFeatureFilter(id, pages.eventFeatures, pages.isGameShown, pages.isAttendeeListEnabled);
  const isVisible = ({ id }: QuickLink) =>
    isContentVisibleForUser(
      id === 'schedule' ? DEFAULT_CONTENT_TYPES.ALL_SESSIONS : id,
      pages.contentVisibility,
      pages.user,
    );
  if (!configured) return getDefaultLinks(translate).filter(exists);
  const links = configured
    .filter((link) => exists(link) && isVisible(link))
    .flatMap((link) => toFloorPlanLink(link, pages.floorPlans));
  return links.filter(({ id }, position) => links.findIndex((link) => link.id === id) === position);
}
