import type { TimeRange } from './timeRanges';

/** A built-in section to which the organiser has given a position and times. */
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

/** Returns the sections of the event guide from top to bottom, without the chips and the banner above them. */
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
