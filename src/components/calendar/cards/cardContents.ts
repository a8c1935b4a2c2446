import { CARD_HEIGHTS, getCardHeight } from '../dayGeometry';

const MAX_NAME_LINES = 3;
const LINE_HEIGHT = 15;

/** Returns which texts fit into an item's card, and how many lines its name can have. */
export function getCardContents(height: number, fontScale: number) {
  const size = getCardHeight(height);
  const isTall = size === CARD_HEIGHTS.MEDIUM_HEIGHT_2 || size === CARD_HEIGHTS.LARGE_HEIGHT;
  const isMedium = size === CARD_HEIGHTS.MEDIUM_HEIGHT_1;
  const showsTimeRange = isTall || (isMedium && fontScale <= 1);
  // Low cards centre their texts, so a line too many would also cut off the first one.
  const lines = Math.floor(height / (LINE_HEIGHT * fontScale)) - (showsTimeRange ? 1 : 0);
  return {
    isTall,
    isMedium,
    showsTimeRange,
    showsLocation: size === CARD_HEIGHTS.LARGE_HEIGHT || (isTall && fontScale <= 1),
    nameLines: Math.max(1, Math.min(lines, MAX_NAME_LINES)),
  };
}

export const getCardContentAccessibilityLabel = ({
  name,
  location,
  track,
  timeRange,
}: Partial<Record<'name' | 'location' | 'track' | 'timeRange', string | null>>): string =>
  [name, location, track, timeRange].filter(Boolean).join(', ');
