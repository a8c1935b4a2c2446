/** On a tablet, cards and forms keep about the width that they have on a phone. */
export const MAX_COLUMN_WIDTH = 534;

export const centeredColumn = { width: '100%', maxWidth: MAX_COLUMN_WIDTH, alignSelf: 'center' } as const;

/** For cards that keep 16 points from each side. */
export const cardColumn = { ...centeredColumn, maxWidth: MAX_COLUMN_WIDTH + 2 * 16 } as const;
