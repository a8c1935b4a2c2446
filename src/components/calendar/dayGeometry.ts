import { formatDate, getUtcOffest } from '@/services/dates';
import type { useStylesContext } from '@/theme';
import type { ItemSection, RowRange } from './dayLayout';

type Styles = ReturnType<typeof useStylesContext>['styles'];

export const SCHEDULE_TIMELINE_WIDTH = 56;

/** Classes of a card's height, which decide what the card can show. */
export const CARD_HEIGHTS = {
  EXTRA_SMALL_HEIGHT: 'empty-height',
  SMALL_HEIGHT: 'small-height',
  MEDIUM_HEIGHT_1: 'medium-height-1',
  MEDIUM_HEIGHT_2: 'medium-height-2',
  LARGE_HEIGHT: 'large-height',
} as const;

const MIN_SMALL_HEIGHT = 26;
const MIN_MEDIUM_HEIGHT_1 = 41;
const MIN_MEDIUM_HEIGHT_2 = 86;
const MIN_LARGE_HEIGHT = 131;

const HOUR = 60 * 60_000;

export function getCardHeight(height: number) {
  if (height >= MIN_LARGE_HEIGHT) return CARD_HEIGHTS.LARGE_HEIGHT;
  if (height >= MIN_MEDIUM_HEIGHT_2) return CARD_HEIGHTS.MEDIUM_HEIGHT_2;
  if (height >= MIN_MEDIUM_HEIGHT_1) return CARD_HEIGHTS.MEDIUM_HEIGHT_1;
  return height >= MIN_SMALL_HEIGHT ? CARD_HEIGHTS.SMALL_HEIGHT : CARD_HEIGHTS.EXTRA_SMALL_HEIGHT;
}

/** Returns how many minutes a card must span to have room for a name. */
export const getMinimumMinutes = ({ cards: { schedule } }: Styles): number =>
  Math.ceil((MIN_SMALL_HEIGHT + schedule.cardContainer.marginVertical) / schedule.minuteHeight);

export const getHourHeight = ({ cards }: Styles): number => 60 * cards.schedule.minuteHeight;

/** Returns how far below the start of the day a time is, in points. */
export const getTimeOffset = (styles: Styles, dayStart: string, time: string): number =>
  ((Date.parse(time) - Date.parse(dayStart)) / HOUR) * getHourHeight(styles);

/** Returns a date whose UTC fields are the local date and time in the time zone. */
export const toWallClock = (time: string, timezone: string): Date =>
  new Date(Date.parse(time) - getUtcOffest(timezone, time) * HOUR);

/**
 * Returns when the hours of the day start in the time zone. In some zones, that is not when the hours of UTC start.
 */
export function getScheduleHours(dayStart: string, dayEnd: string, timezone: string): string[] {
  const first = Date.parse(dayStart) - (toWallClock(dayStart, timezone).getTime() % HOUR);
  const length = Math.floor((Date.parse(dayEnd) - first) / HOUR) + 1;
  return Array.from({ length }, (_, hour) => formatDate(first + hour * HOUR));
}

const getAreaWidth = ({ cards }: Styles, windowWidth: number) =>
  windowWidth - SCHEDULE_TIMELINE_WIDTH - 2 * cards.schedule.container.horizontalMargin;

function getBox({ cards }: Styles, { startRowIndex, endRowIndex }: RowRange) {
  const { minuteHeight, cardContainer } = cards.schedule;
  return {
    position: 'absolute',
    top: startRowIndex * minuteHeight,
    height: (endRowIndex - startRowIndex + 1) * minuteHeight - cardContainer.marginVertical,
    borderRadius: cardContainer.borderRadius,
    overflow: cardContainer.overflow,
  } as const;
}

export type CardBox = ReturnType<typeof getBox>;

export const getFreeTimeCardStyles = (styles: Styles, windowWidth: number, section: RowRange) => ({
  ...getBox(styles, section),
  left: 0,
  width: getAreaWidth(styles, windowWidth),
});

export function getItemCardStyles(styles: Styles, windowWidth: number, section: ItemSection) {
  const whole = getFreeTimeCardStyles(styles, windowWidth, section);
  if (section.conflictingItemIds.size === 0) return whole;
  const { marginHorizontal, truncatedCard } = styles.cards.schedule.cardContainer;
  const shared = whole.width - (section.affectedByTruncation ? truncatedCard.width + marginHorizontal : 0);
  const width = (shared - marginHorizontal) / 2;
  return { ...whole, width, left: (width + marginHorizontal) * section.columnIndex };
}

export const getTruncatedCardStyles = (styles: Styles, section: RowRange) => ({
  ...getBox(styles, section),
  right: 0,
  width: styles.cards.schedule.cardContainer.truncatedCard.width,
  marginLeft: 4,
});

/** Returns the style of the area for the cards, to the right of the hours. */
export const getCalendarListStyles = (
  styles: Styles,
  windowWidth: number,
  dayStart: string,
  dayEnd: string,
  timezone: string,
) =>
  ({
    position: 'absolute',
    right: styles.cards.schedule.container.horizontalMargin,
    width: getAreaWidth(styles, windowWidth),
    height: getHourHeight(styles) * getScheduleHours(dayStart, dayEnd, timezone).length,
  }) as const;
