/** Does nothing, because a page can't turn its window. */
export const setFullScreen = async (_isFullScreen: boolean): Promise<void> => undefined;
