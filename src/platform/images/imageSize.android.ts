import { Image } from 'expo-image';

/** React Native's own reader answers the size to which Android has shrunk a large picture. */
export async function getImageSize(uri: string): Promise<{ width: number; height: number }> {
  const image = await Image.loadAsync(uri);
  const size = { width: image.width * image.scale, height: image.height * image.scale };
  image.release();
  return size;
}
