/** Returns false, because browsers don't tell pages whether an image is cached. */
export const isImageCached = async (_url: string): Promise<boolean> => false;
