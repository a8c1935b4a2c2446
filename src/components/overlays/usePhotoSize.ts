import { useEffect, useState } from 'react';
import { getImageSize } from '@/platform/images/imageSize';
import type { Size } from './photoGeometry';

export type PhotoSize = { is: 'loading' } | { is: 'failed' } | { is: 'known'; size: Size };

const LOADING: PhotoSize = { is: 'loading' };

/** Loads the size of a remote photo. If `uri` changes meanwhile, the result for the previous photo is ignored. */
export function usePhotoSize(uri: string): PhotoSize {
  const [result, setResult] = useState<{ uri: string; photo: PhotoSize }>();
  useEffect(() => {
    let isAwaited = true;
    const report = (photo: PhotoSize) => isAwaited && setResult({ uri, photo });
    getImageSize(uri).then(
      (size) => report({ is: 'known', size }),
      () => report({ is: 'failed' }),
    );
    return () => {
      isAwaited = false;
    };
  }, [uri]);
  return result?.uri === uri ? result.photo : LOADING;
}
