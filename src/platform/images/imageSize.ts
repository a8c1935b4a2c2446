import { Image as CachedImage } from 'expo-image';
import { Image, Platform } from 'react-native';

/**
 * Returns the image's original size in pixels. Rejects if the file is no image. React Native's `Image.getSize` would
 * download an image again that expo-image has already shown.
 */
export async function getImageSize(uri: string): Promise<{ width: number; height: number }> {
  try {
    const image = await CachedImage.loadAsync(uri);
    const size = { width: image.width * image.scale, height: image.height * image.scale };
    image.release();
    return size;
  } catch (error) {
    if (Platform.OS !== 'ios') throw error;
    // On iOS, expo-image 57 rejects a URL until the app restarts if it has led to something else once, such as the
    // login page of a Wi-Fi. React Native tries again, but returns 0 × 0 for files that are no image.
    const size = await Image.getSize(uri);
    if (size.width === 0) throw error;
    return size;
  }
}
