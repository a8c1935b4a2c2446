import { useEffect, useState } from 'react';
import { getImageSize } from '@/platform/images/imageSize';
import { useImageRetryKey } from '../images/useImageRetryKey';
import type { Size } from './photoGeometry';

export type PhotoSize = { is: 'loading' } | { is: 'failed' } | { is: 'known'; size: Size };

const LOADING: PhotoSize = { is: 'loading' };

/** Loads the size of a remote photo. If `uri` changes meanwhile, the result for the previous photo is ignored. */
export function usePhotoSize(uri: string): PhotoSize {
  const [result, setResult] = useState<{ uri: string; photo: PhotoSize }>();
  const photo = result?.uri === uri ? result.photo : LOADING;
  const retryKey = useImageRetryKey(photo.is === 'known');
  // biome-ignore lint/correctness/useExhaustiveDependencies: another key is the reason to try again
  useEffect(() => {
    let isAwaited = true;
    const report = (next: PhotoSize) => isAwaited && setResult({ uri, photo: next });
    getImageSize(uri).then(
      (size) => report({ is: 'known', size }),
      () => report({ is: 'failed' }),
    );
    return () => {
      isAwaited = false;
    };
  }, [uri, retryKey]);
  return photo;
}
