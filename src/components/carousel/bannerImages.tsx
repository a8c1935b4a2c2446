/*
 * Loads banner pictures and falls back from the optimised URI to the original one. One component
 * fills its parent with the picture. The other fits the picture into a block of limited height and
 * puts a blurred copy behind it where space stays free, for which it needs the real size of the
 * picture at the chosen URI.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Blur } from '../overlays/Blur';
import { usePhotoSize } from '../overlays/usePhotoSize';
import type { BannerImageAsset } from './banner';
import { adjustImageDimensions, MAX_IMAGE_HEIGHT, MIN_IMAGE_HEIGHT } from './imageDimensions';

interface Props {
  imageAsset?: BannerImageAsset | null;
  testID?: string;
}

/** Returns the optimised picture, or the original one if the optimised one fails to load. */
function useBannerImage(imageAsset: Props['imageAsset']) {
  const { assetUriOptimized, assetUri } = imageAsset ?? {};
  // Keeps the URI that failed instead of a flag, so a new asset gets its optimised picture tried
  // again. If the original fails too, the state keeps its value and nothing loops.
  const [failedUri, setFailedUri] = useState<string | null>();
  const source = (failedUri !== assetUriOptimized && assetUriOptimized) || assetUri || '';
  return { source, onError: () => setFailedUri(assetUriOptimized) };
}

function useImageAndBlurDimensions({ imageUri, viewWidth }: { imageUri: string; viewWidth: number }) {
  const photo = usePhotoSize(imageUri);
  // Until the size is known, the picture measures 0 by 0 and the blurred copy fills the block.
  // After a failure the copy is left out as well.
  if (photo.is !== 'known') return { width: 0, height: 0, error: photo.is === 'failed' };
  const { width: imageWidth, height: imageHeight } = photo.size;
  const { adjustedWidth, adjustedHeight } = adjustImageDimensions({ imageWidth, imageHeight, viewWidth });
  return { width: adjustedWidth, height: adjustedHeight, error: false };
}

export const BannerBlur = () => <Blur noRefMode blurAmount={3} style={StyleSheet.absoluteFill} />;

export function CoverBannerImage({ imageAsset, testID }: Props) {
  const image = useBannerImage(imageAsset);
  return <Image {...image} accessibilityLabel="" style={StyleSheet.absoluteFill} testID={testID} />;
}

/** Shows the whole picture, with a blurred copy in the space around it. */
export function ContainBannerImage({ imageAsset, testID }: Props) {
  const viewWidth = useWindowDimensions().width;
  const image = useBannerImage(imageAsset);
  const { width, height, error } = useImageAndBlurDimensions({ imageUri: image.source, viewWidth });
  // At a view width of 390, a 780 by 200 picture becomes 390 by 100 and leaves no gap. A 100 by
  // 500 one becomes 30 by 150 and does.
  const leavesGaps = width !== viewWidth || height < MIN_IMAGE_HEIGHT;
  return (
    <View style={styles.block}>
      {leavesGaps && !error && (
        <>
          <CoverBannerImage imageAsset={imageAsset} />
          <BannerBlur />
        </>
      )}
      <Image {...image} accessibilityLabel="" style={{ width, height }} testID={testID} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    minHeight: MIN_IMAGE_HEIGHT,
    maxHeight: MAX_IMAGE_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
});
