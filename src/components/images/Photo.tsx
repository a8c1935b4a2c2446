import { Image, type ImageProps } from 'expo-image';
import { useState } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewProps } from 'react-native';
import { PlaceholderImage } from './PlaceholderImage';
import { useImageRetryKey } from './useImageRetryKey';

interface Props extends Omit<ImageProps, 'source' | 'placeholder' | 'style' | 'onLoad'> {
  uri?: string | null;
  /**
   * Key of the image in `placeholderImages` that shows until the photo has loaded, and stays if the photo can't be
   * loaded.
   */
  placeholderName?: string;
  /**
   * Keeps iOS from shrinking huge files on the main thread. Only for photos of a fixed size with
   * `contentFit="contain"`, since others would lose sharpness.
   */
  enforceEarlyResizing?: boolean;
  /** Must set the photo's size. */
  style?: StyleProp<ImageStyle>;
}

/**
 * An image from the network, with a placeholder until it has loaded. Without an `accessibilityLabel`, the image is
 * decorative.
 */
export function Photo({ uri, placeholderName, style, testID, accessibilityLabel = '', ...others }: Props) {
  const [loadedUri, setLoadedUri] = useState<string>();
  const isLoaded = !!uri && loadedUri === uri;
  const retryKey = useImageRetryKey(isLoaded);
  return (
    <View testID={testID} style={[styles.frame, style as ViewProps['style']]}>
      {isLoaded ? null : <PlaceholderImage name={placeholderName} style={StyleSheet.absoluteFill} />}
      {uri ? (
        <Image
          key={retryKey}
          accessibilityIgnoresInvertColors
          accessibilityLabel={accessibilityLabel}
          contentFit="cover"
          recyclingKey={uri}
          {...others}
          source={uri}
          style={StyleSheet.absoluteFill}
          onLoad={() => setLoadedUri(uri)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
