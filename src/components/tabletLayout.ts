/** The maximum width of cards and forms in points. They stay about as wide on tablets as on phones. */
export const MAX_COLUMN_WIDTH = 534;

export const centeredColumn = { width: '100%', maxWidth: MAX_COLUMN_WIDTH, alignSelf: 'center' } as const;

/** The column for cards with a margin of 16 points on either side. */
export const cardColumn = { ...centeredColumn, maxWidth: MAX_COLUMN_WIDTH + 2 * 16 } as const;
