/*
 * Looks up a drawing by its name and renders it in an SVG that fills a clipped box. The caller's
 * style is split on the way: `tintColor` becomes the SVG's color, which a drawing can use as
 * `currentColor`, and the rest lays out the box.
 */
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewProps } from 'react-native';
import Svg from 'react-native-svg';
import { VIEW_BOX_SIZE } from './illustrations';
import { findPlaceholderImage } from './placeholderImages';

export interface PlaceholderImageProps extends Omit<ViewProps, 'style' | 'children'> {
  /** A key of `placeholderImages`. For any other name, nothing renders. */
  name?: string;
  /** Must set the image's size. */
  style?: StyleProp<ImageStyle>;
  resizeMode?: 'cover' | 'contain' | 'stretch';
}

/**
 * In a box of 512 by 256, a square drawing of 256 units is doubled and cropped by "slice", but
 * keeps its size with "meet". Tiles have no view box, so nothing scales them.
 */
const ASPECT_RATIO_MODES = { cover: 'xMidYMid slice', contain: 'xMidYMid meet', stretch: 'none' };

export function PlaceholderImage({
  name = '',
  style,
  resizeMode = 'cover',
  ...others
}: PlaceholderImageProps) {
  const picture = findPlaceholderImage(name);
  if (!picture) return null;
  // Without a style, flattening returns undefined, which can't be destructured.
  const { tintColor, ...box } = StyleSheet.flatten<ImageStyle>(style) ?? {};
  return (
    <View
      role={others['aria-label'] ? 'img' : undefined}
      {...others}
      style={[styles.frame, box as ViewProps['style']]}
    >
      <Svg
        width="100%"
        height="100%"
        color={tintColor}
        viewBox={picture.isTile ? undefined : `0 0 ${VIEW_BOX_SIZE} ${picture.height ?? VIEW_BOX_SIZE}`}
        preserveAspectRatio={ASPECT_RATIO_MODES[picture.isWhole ? 'contain' : resizeMode]}
      >
        {picture.drawing}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
