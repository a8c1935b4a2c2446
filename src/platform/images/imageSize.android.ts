import { Image } from 'expo-image';

/**
 * Returns the image's original size in pixels. On Android, React Native's `Image.getSize` returns the size to which the
 * system has shrunk a large image.
 */
export async function getImageSize(uri: string): Promise<{ width: number; height: number }> {
  const image = await Image.loadAsync(uri);
  const size = { width: image.width * image.scale, height: image.height * image.scale };
  image.release();
  return size;
}
