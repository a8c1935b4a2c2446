/** A page has no say in how its window is turned. */
export const setFullScreen = async (_isFullScreen: boolean): Promise<void> => undefined;
