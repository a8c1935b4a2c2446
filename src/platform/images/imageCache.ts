import { Image } from 'expo-image';

export const isImageCached = async (url: string): Promise<boolean> =>
  Boolean(await Image.getCachePathAsync(url));
