import { Image } from 'expo-image';
import { memo, useEffect, useState } from 'react';
import {
  Animated,
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  type ViewProps,
} from 'react-native';
import { NATIVE_DRIVER } from '@/platform/views/nativeDriver';
import { useStylesContext } from '@/theme';
import { PlaceholderImage } from '../images/PlaceholderImage';
import { findPlaceholderImage } from '../images/placeholderImages';
import { useImageRetryKey } from '../images/useImageRetryKey';
import { injectTestId } from '../testIds';

interface Props {
  /** A key of `placeholderImages`, or a URL. */
  imageSource: string;
  placeholderName?: string;
  onPress?: () => void;
  /** Must contain the size of the picture. */
  style?: StyleProp<ImageStyle>;
  accessibilityLabel?: string;
}

/** A photo from the cache loads in less time, so its placeholder never flashes. */
const PLACEHOLDER_DELAY_MS = 100;
const FADE_DURATION_MS = 200;

function RemotePhoto({ imageSource, placeholderName = 'profile_image_placeholder', style }: Props) {
  const { placeholderOverlay } = useStylesContext().styles.headers.headerImage;
  const [hasLoaded, setHasLoaded] = useState(false);
  const retryKey = useImageRetryKey(hasLoaded);
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const fade = Animated.timing(opacity, {
      ...(hasLoaded
        ? { toValue: 0, duration: FADE_DURATION_MS }
        : { toValue: 1, duration: 0, delay: PLACEHOLDER_DELAY_MS }),
      ...NATIVE_DRIVER,
    });
    fade.start();
    return fade.stop;
  }, [hasLoaded, opacity]);

  return (
    <>
      <Animated.View
        {...injectTestId('Header-image-progressive-loading-placeholder')}
        style={[StyleSheet.absoluteFill, { opacity }]}
      >
        <PlaceholderImage name={placeholderName} style={StyleSheet.absoluteFill} />
      </Animated.View>
      <Image
        key={retryKey}
        {...injectTestId('Header-image')}
        accessibilityIgnoresInvertColors
        accessibilityLabel=""
        source={imageSource}
        contentFit={StyleSheet.flatten(style)?.resizeMode === 'contain' ? 'contain' : 'cover'}
        transition={FADE_DURATION_MS}
        style={placeholderOverlay}
        onLoad={() => setHasLoaded(true)}
      />
    </>
  );
}

/** A photo that fades in over its placeholder. If the photo fails to load, the placeholder stays. */
export const ProgressiveHeaderImage = memo(function ProgressiveHeaderImage(props: Props) {
  const { imageSource, onPress, style, accessibilityLabel } = props;
  return (
    <Pressable
      {...injectTestId('Header-image-touchable')}
      role={onPress ? 'button' : 'img'}
      aria-label={accessibilityLabel}
      onPress={onPress}
      style={[styles.frame, style as ViewProps['style']]}
    >
      {findPlaceholderImage(imageSource) ? (
        <PlaceholderImage
          {...injectTestId('Header-image')}
          name={imageSource}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <RemotePhoto key={imageSource} {...props} />
      )}
    </Pressable>
  );
});

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
