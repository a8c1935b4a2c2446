import { Image } from 'react-native';

/** Returns the image's original size in pixels. Rejects if the file is no image. */
export const getImageSize = (uri: string): Promise<{ width: number; height: number }> =>
  new Promise((resolve, reject) =>
    Image.getSize(
      uri,
      (width, height) => resolve({ width, height }),
      (cause) => reject(new Error('Error occurred while fetching size', { cause })),
    ),
  );
