/*
 * Turns the callbacks of React Native's `Image.getSize` into a promise, whose error keeps the
 * original one as `cause`.
 */
import { Image } from 'react-native';

export const getImageSize = (uri: string): Promise<{ width: number; height: number }> =>
  new Promise((resolve, reject) =>
    Image.getSize(
      uri,
      (width, height) => resolve({ width, height }),
      (cause) => reject(new Error('Error occurred while fetching size', { cause })),
    ),
  );
