import { Image } from 'expo-image';

export const isImageCached = async (address: string): Promise<boolean> =>
  Boolean(await Image.getCachePathAsync(address));
