/** A browser doesn't tell. */
export const isImageCached = async (_address: string): Promise<boolean> => false;
