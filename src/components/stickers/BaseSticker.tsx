import { useState } from 'react';
import { type ColorValue, type ImageStyle, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useStylesContext } from '@/theme';
import { injectTestId } from '../testIds';

/** One color of a sticker: an outline on a field of 256 by 256. */
interface StickerLayer {
  path: string;
  /** Shrinks the shape towards the middle of the field. */
  scale?: number;
}

export interface StickerOptions {
  /** Draws the sticker grey, as something that isn't reached yet. */
  saturate?: boolean;
  sizeOverride?: { width: number; height: number };
  /** Draws the background alone, in its own color. */
  noTheme?: boolean;
  accessibilityLabel?: string;
  testID?: string;
}

interface Props extends StickerOptions {
  background: StickerLayer;
  accent: StickerLayer;
  foreground: StickerLayer;
}

interface LayerProps {
  layer: StickerLayer;
  color: ColorValue;
  style: ImageStyle;
  fitting?: string;
  label?: string;
}

function Layer({ layer, color, style, fitting = 'xMidYMid meet', label }: LayerProps) {
  const { path, scale = 1 } = layer;
  return (
    <View
      accessible={Boolean(label)}
      role={label ? 'img' : undefined}
      aria-label={label || undefined}
      style={style as object}
    >
      <Svg width="100%" height="100%" viewBox="0 0 256 256" preserveAspectRatio={fitting}>
        <Path d={path} transform={`translate(128 128) scale(${scale}) translate(-128 -128)`} fill={color} />
      </Svg>
    </View>
  );
}

/** Three one-colored pictures on each other, in the colors of the event. */
export function BaseSticker({
  background,
  accent,
  foreground,
  saturate = false,
  sizeOverride,
  noTheme = false,
  accessibilityLabel = '',
  testID,
}: Props) {
  const themed = useStylesContext().styles.stickers.default;
  const [measured, setMeasured] = useState(sizeOverride ?? { width: 0, height: 0 });
  const size = sizeOverride ?? measured;
  const layerStyle = StyleSheet.flatten([themed.floatingLayer, size]);
  const measure = sizeOverride
    ? undefined
    : ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
        setMeasured({ width: layout.width, height: layout.height });

  if (noTheme) {
    return (
      <View style={themed.container} onLayout={measure}>
        <Layer layer={background} color="black" style={layerStyle} fitting="xMidYMid slice" />
      </View>
    );
  }

  const backgroundTint = saturate ? themed.backgroundSaturate : themed.background;
  const accentTint = saturate ? themed.accentSaturate : themed.accent;
  const foregroundTint = saturate ? themed.foregroundSaturate : themed.foreground;
  return (
    <View
      style={[themed.container, saturate && styles.faded]}
      needsOffscreenAlphaCompositing={saturate}
      onLayout={measure}
      {...(testID ? injectTestId(testID) : undefined)}
    >
      <Layer
        layer={background}
        color={backgroundTint.tintColor}
        style={layerStyle}
        label={accessibilityLabel}
      />
      <Layer layer={accent} color={accentTint.tintColor} style={layerStyle} />
      <Layer layer={foreground} color={foregroundTint.tintColor} style={layerStyle} />
    </View>
  );
}

// Grey alone is no difference where the event's colors are dark.
const styles = StyleSheet.create({ faded: { opacity: 0.35 } });
