import type { SystemCard } from '@/components/eventGuide/sectionOrder';
import type { HomeCard, SchedulerSettings } from '@/graphql/resolvers/event/homeSchedulerConfig';
import { filterStrings } from '@/services/lists';
import { isRecord } from '@/theme/records';
import type { QuickLink } from './quickLinks';

type Flag =
  | 'showFeaturedSessions'
  | 'showFeaturedSpeakers'
  | 'showFeaturedSponsors'
  | 'showQuickLinksWidget'
  | 'showVenueMap';

export type HomeSettings = ReturnType<typeof readHomeSettings>;

const hasId = <Card extends { id: string }>(card: Card | boolean | null | undefined): card is Card =>
  typeof card === 'object' && typeof card?.id === 'string';

/** Returns the card's field if it has the expected type, otherwise undefined. `range` is validated where it is used. */
function readMember(name: string, value: unknown): unknown {
  if (name === 'displayOnHome' || name === 'range') return value ?? undefined;
  if (name === 'associatedLinks' || name === 'associatedVideos') return filterStrings(value);
  return typeof value === 'string' ? value : undefined;
}

const readCard = (card: HomeCard): HomeCard & QuickLink => ({
  id: card.id,
  ...Object.fromEntries(
    Object.entries(card)
      .map(([name, value]) => [name, readMember(name, value)])
      .filter(([, value]) => value !== undefined),
  ),
});

/** Links without a type lead to websites. */
const withType = (link: HomeCard) => ({ ...link, type: link.type || 'WEB' });

const readCards = (cards?: Record<string, HomeCard> | null) =>
  Object.values(cards ?? {})
    .filter(hasId)
    .map(readCard);

const byId = <Card extends HomeCard>(cards: Card[]) =>
  Object.fromEntries(cards.map((card) => [card.id, card]));

/**
 * Parses the organiser's settings for the guide. Cards without an ID and fields of the wrong type are dropped, since
 * nothing guarantees that the settings are valid.
 */
export function readHomeSettings(settings?: SchedulerSettings | null) {
  const { links, linkGalleries, videos, videoGalleries, systemCards, cardsOrder, quickLinksSettings } =
    settings?.scheduledCards ?? {};
  return {
    links: byId(readCards(links).map(withType)),
    otherCards: {
      linkGalleries: byId(readCards(linkGalleries)),
      videos: byId(readCards(videos)),
      videoGalleries: byId(readCards(videoGalleries)),
    },
    cardsOrder: [...new Set(filterStrings(cardsOrder))],
    systemCards: isRecord(systemCards) ? Object.values(systemCards).filter(hasId<SystemCard>) : undefined,
    quickLinks: Array.isArray(quickLinksSettings)
      ? quickLinksSettings.filter(hasId).map(readCard)
      : undefined,
    isOn: (flag: Flag): boolean => Boolean(systemCards?.[flag] ?? true),
  };
}
