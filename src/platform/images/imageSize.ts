import { Image } from 'expo-image';

/**
 * Returns the image's original size in pixels. Rejects if the file is no image. React Native's `Image.getSize` would
 * download an image again that expo-image has already shown, and on iOS, it returns 0 × 0 for files that are no image.
 */
export async function getImageSize(uri: string): Promise<{ width: number; height: number }> {
  const image = await Image.loadAsync(uri);
  const size = { width: image.width * image.scale, height: image.height * image.scale };
  image.release();
  return size;
}
