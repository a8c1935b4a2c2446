/** A browser doesn't tell. */
export const isImageCached = async (_url: string): Promise<boolean> => false;
