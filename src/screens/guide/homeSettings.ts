import type { SystemCard } from '@/components/eventGuide/sectionOrder';
import type { HomeCard, SchedulerSettings } from '@/graphql/resolvers/event/homeSchedulerConfig';
import { textsIn } from '@/services/lists';
import { isRecord } from '@/theme/records';

type Flag =
  | 'showFeaturedSessions'
  | 'showFeaturedSpeakers'
  | 'showFeaturedSponsors'
  | 'showQuickLinksWidget'
  | 'showVenueMap';

export type HomeSettings = ReturnType<typeof readHomeSettings>;

const hasId = <Card extends { id: string }>(card: Card | boolean | null | undefined): card is Card =>
  typeof card === 'object' && typeof card?.id === 'string';

/** A link that doesn't say of which kind it is leads to the web. */
const withType = (link: HomeCard) => ({ ...link, type: typeof link.type === 'string' ? link.type : 'WEB' });

/** What the planner has put on the guide. It comes from outside: what can't be read is left out. */
export function readHomeSettings(settings?: SchedulerSettings | null) {
  const { links, linkGalleries, videos, videoGalleries, systemCards, cardsOrder, quickLinksSettings } =
    settings?.scheduledCards ?? {};
  const linkCards = Object.values(links ?? {}).filter(hasId);
  return {
    links: Object.fromEntries(linkCards.map((link) => [link.id, withType(link)])),
    otherCards: { linkGalleries, videos, videoGalleries },
    cardsOrder: [...new Set(textsIn(cardsOrder))],
    systemCards: isRecord(systemCards) ? Object.values(systemCards).filter(hasId<SystemCard>) : undefined,
    quickLinks: Array.isArray(quickLinksSettings) ? quickLinksSettings.filter(hasId) : undefined,
    isOn: (flag: Flag): boolean => Boolean(systemCards?.[flag] ?? true),
  };
}
