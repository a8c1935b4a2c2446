/** On a tablet, cards and forms keep about the width that they have on a phone. */
export const WIDEST_COLUMN = 534;

export const centeredColumn = { width: '100%', maxWidth: WIDEST_COLUMN, alignSelf: 'center' } as const;

/** For cards that keep 16 points from each side. */
export const cardColumn = { ...centeredColumn, maxWidth: WIDEST_COLUMN + 2 * 16 } as const;
