import type { TimeRange } from './timeRanges';

/** A section of the app's own, which the planner has given a place and times. */
export interface SystemCard {
  id: string;
  cardType?: string;
  range?: TimeRange[];
}

export type PlacedSection =
  | { is: 'fixed'; id: string }
  | { is: 'scheduled'; id: string; section: string; range?: TimeRange[] }
  | { is: 'custom'; id: string };

const HEAD = ['digitalBadge', 'happeningNow', 'upNext'];

const USUAL_ORDER = [
  'game',
  'featuredSessions',
  'featuredSpeakers',
  'appointments',
  'featuredSponsors',
  'links',
  'venueMap',
];

const fixed = (id: string): PlacedSection => ({ is: 'fixed', id });

/** What stands below the chips and the banner, from top to bottom. */
export function placeSections(
  cardsOrder: readonly string[],
  systemCards?: readonly SystemCard[],
): PlacedSection[] {
  if (!systemCards) return [...HEAD, ...USUAL_ORDER].map(fixed);
  const planned = cardsOrder.map((id): PlacedSection => {
    const { cardType, range } = systemCards.find((card) => card.id === id) ?? {};
    return cardType ? { is: 'scheduled', id, section: cardType, range } : { is: 'custom', id };
  });
  return [...HEAD.map(fixed), ...planned];
}
