import { Image } from 'expo-image';

/** React Native's own reader answers the size to which Android has shrunk a large picture. */
export async function getImageSize(address: string): Promise<{ width: number; height: number }> {
  const picture = await Image.loadAsync(address);
  const size = { width: picture.width * picture.scale, height: picture.height * picture.scale };
  picture.release();
  return size;
}
