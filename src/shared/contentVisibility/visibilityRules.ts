import { BLOCK_TYPES, CUSTOM_CARD_TYPES } from '@/components/constants';
import { filterStrings } from '@/services/lists';

export const DEFAULT_CONTENT_TYPES = {
  ATTENDEE_LIST: 'attendees',
  VIDEO_DISCUSSIONS: 'videoDiscussions',
  EXHIBITORS: 'exhibitors',
  SPONSORS: 'sponsors',
  ALL_SESSIONS: 'allSessions',
  SPEAKERS: 'speakers',
  ON_DEMAND: 'onDemand',
} as const;

type ContentType = (typeof DEFAULT_CONTENT_TYPES)[keyof typeof DEFAULT_CONTENT_TYPES];

type Ids = readonly string[] | null;

/** Lists the users who may see a page. Without any list, everybody may. With only empty lists, nobody may. */
interface VisibilityRule {
  registrationTypeIds?: Ids;
  admissionItemIds?: Ids;
  attendeeSegmentIds?: Ids;
}

/** The organiser's visibility rules for the content types and custom pages of an event. */
export type ContentVisibility = { [Type in ContentType]?: VisibilityRule | null } & {
  customPages?: readonly (VisibilityRule & { id: string })[] | null;
};

export interface VisibilityUser {
  profile?: {
    registrationTypeId?: string | null;
    admissionItemId?: string | null;
    attendeeSegmentIds?: Ids;
  } | null;
}

/** The event's feature flags by name. The service sends more of them than this app uses. */
export type Features = Readonly<Record<string, { isEnabled?: boolean } | null | undefined>>;

declare module '@/services/gql' {
  interface LocalScalars {
    Features: Features;
    ContentVisibility: ContentVisibility;
  }
}

type Maybe<Value> = Value | null | undefined;

const isContentType = (id: string): id is ContentType =>
  Object.values<string>(DEFAULT_CONTENT_TYPES).includes(id);

const isEnabled = (features: Maybe<Features>, name: string): boolean => Boolean(features?.[name]?.isEnabled);

const doesPageHaveVisibiltyRestrictions = (rule: VisibilityRule): boolean =>
  Boolean(rule.registrationTypeIds ?? rule.admissionItemIds ?? rule.attendeeSegmentIds);

/** Whether the list contains the id, in any letter case. */
function isListed(ids: Maybe<Ids>, id: Maybe<string>): boolean {
  const wanted = id?.toLowerCase();
  return Boolean(wanted && filterStrings(ids).some((listed) => listed.toLowerCase() === wanted));
}

function isPageVisibleForUser(rule: VisibilityRule, user: Maybe<VisibilityUser>): boolean {
  if (!doesPageHaveVisibiltyRestrictions(rule)) return true;
  const { registrationTypeId, admissionItemId, attendeeSegmentIds } = user?.profile ?? {};
  return (
    isListed(rule.admissionItemIds, admissionItemId) ||
    isListed(rule.registrationTypeIds, registrationTypeId) ||
    Boolean(attendeeSegmentIds?.some((id) => isListed(rule.attendeeSegmentIds, id)))
  );
}

/** Whether the user may see a content type, or a custom page by its id. Content without a rule is visible. */
export function isContentVisibleForUser(
  contentId: string,
  contentVisibility: Maybe<ContentVisibility>,
  user: Maybe<VisibilityUser>,
): boolean {
  if (isContentType(contentId)) return isPageVisibleForUser(contentVisibility?.[contentId] ?? {}, user);
  const rules = contentVisibility?.customPages ?? [];
  // Malformed rules hide all custom pages, since they may have been meant for any of them.
  return (
    Array.isArray(rules) && isPageVisibleForUser(rules.find((rule) => rule?.id === contentId) ?? {}, user)
  );
}

const { ATTENDEE_LIST, VIDEO_DISCUSSIONS } = DEFAULT_CONTENT_TYPES;

interface EventPlan {
  features?: Features | null;
  contentVisibility?: ContentVisibility | null;
}

/** Whether the event has the feature enabled, and the user may see its content. */
const isAreaShown = (
  { features, contentVisibility }: EventPlan,
  user: Maybe<VisibilityUser>,
  feature: string,
  contentType: ContentType,
): boolean => isEnabled(features, feature) && isContentVisibleForUser(contentType, contentVisibility, user);

export const isCommunityTabDisplayable = (
  features: Maybe<Features>,
  contentVisibility: Maybe<ContentVisibility>,
  user: Maybe<VisibilityUser>,
): boolean =>
  isAreaShown({ features, contentVisibility }, user, 'ATTENDEE_LIST', ATTENDEE_LIST) ||
  isAreaShown({ features, contentVisibility }, user, 'VIDEO_DISCUSSIONS', VIDEO_DISCUSSIONS);

export type BlockType = (typeof BLOCK_TYPES)[keyof typeof BLOCK_TYPES];

/** Returns the blocks of the community page, from top to bottom. */
export function displayableCommunityBlocks(
  appConfig: EventPlan,
  user: Maybe<VisibilityUser>,
  recommendations: Maybe<readonly unknown[]>,
): BlockType[] {
  const { features } = appConfig;
  const hasRecommendations = isEnabled(features, 'RECOMMENDATIONS') && Boolean(recommendations?.length);
  const blocks: [BlockType, boolean][] = [
    [BLOCK_TYPES.CONNECTIONS, isEnabled(features, 'ATTENDEE_CONNECTIONS')],
    [BLOCK_TYPES.RECOMMENDATIONS, hasRecommendations],
    [BLOCK_TYPES.DISCUSSIONS, isAreaShown(appConfig, user, 'VIDEO_DISCUSSIONS', VIDEO_DISCUSSIONS)],
    [BLOCK_TYPES.ATTENDEE, isAreaShown(appConfig, user, 'ATTENDEE_LIST', ATTENDEE_LIST)],
  ];
  return blocks.filter(([, isDisplayed]) => isDisplayed).map(([block]) => block);
}

/** A link on a card of the event guide. */
export interface CardLink {
  id: string;
  type: string;
  /** The kind of page that an internal link opens. */
  targetType?: string | null;
  targetName?: string | null;
}

const CONTENT_BY_TARGET = new Map<string, ContentType>([
  ['ATTENDEE_LIST', ATTENDEE_LIST],
  ['EXHIBITORS', DEFAULT_CONTENT_TYPES.EXHIBITORS],
  ['SESSIONS', DEFAULT_CONTENT_TYPES.ALL_SESSIONS],
  ['SPONSORS', DEFAULT_CONTENT_TYPES.SPONSORS],
  ['VIDEO_DISCUSSIONS', VIDEO_DISCUSSIONS],
]);

function isLinkVisibleForUser(
  { targetType, targetName }: CardLink,
  contentVisibility: Maybe<ContentVisibility>,
  user: Maybe<VisibilityUser>,
): boolean {
  const contentId = targetType === 'CUSTOM_PAGES' ? targetName : CONTENT_BY_TARGET.get(targetType ?? '');
  return !contentId || isContentVisibleForUser(contentId, contentVisibility, user);
}

const INTERNAL_PAGE = CUSTOM_CARD_TYPES.CARD.INTERNAL_PAGE.toUpperCase();

/** Returns the links by id, without links to pages that the user may not see. */
export function filterVisibleLinks<Link extends CardLink>(
  links: Maybe<Readonly<Record<string, Link>>>,
  contentVisibility: Maybe<ContentVisibility>,
  user: Maybe<VisibilityUser>,
): Record<string, Link> | null {
  if (!links) return null;
  const isVisible = (link: Link) =>
    link.type.toUpperCase() !== INTERNAL_PAGE || isLinkVisibleForUser(link, contentVisibility, user);
  return Object.fromEntries(
    Object.values(links)
      .filter(isVisible)
      .map((link) => [link.id, link]),
  );
}
