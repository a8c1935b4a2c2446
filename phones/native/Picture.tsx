import { useEffect, useEffectEvent } from 'react';
import { View, type ViewProps } from 'react-native';

interface Props extends ViewProps {
  source: { uri?: string }[];
  onLoad: (event: { nativeEvent: object }) => void;
}

/** Reports that it has loaded, without loading anything. */
export function Picture({ source, onLoad, ...view }: Props) {
  const url = source[0]?.uri;
  const report = useEffectEvent(onLoad);
  useEffect(() => {
    if (!url) return;
    const loading = setTimeout(() => report({ nativeEvent: { source: { url, width: 400, height: 300 } } }));
    return () => clearTimeout(loading);
  }, [url]);
  return <View {...view} />;
}

export const pictures = {
  Image: class {},
  getCachePathAsync: async () => null,
  loadAsync: async () => ({ width: 400, height: 300, scale: 1, release: () => undefined }),
};
