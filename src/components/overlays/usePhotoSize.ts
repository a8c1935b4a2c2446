import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import type { Size } from './photoGeometry';

export type PhotoSize = { is: 'loading' } | { is: 'failed' } | { is: 'known'; size: Size };

const LOADING: PhotoSize = { is: 'loading' };

/** Asks for the size of a remote photo. Answers that come after another address are dropped. */
export function usePhotoSize(uri: string): PhotoSize {
  const [answer, setAnswer] = useState<{ uri: string; photo: PhotoSize }>();
  useEffect(() => {
    let isAwaited = true;
    const tell = (photo: PhotoSize) => isAwaited && setAnswer({ uri, photo });
    Image.getSize(
      uri,
      (width, height) => tell({ is: 'known', size: { width, height } }),
      () => tell({ is: 'failed' }),
    );
    return () => {
      isAwaited = false;
    };
  }, [uri]);
  return answer?.uri === uri ? answer.photo : LOADING;
}
