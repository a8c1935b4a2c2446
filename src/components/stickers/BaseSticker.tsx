import { useState } from 'react';
import { type ColorValue, type ImageStyle, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useStylesContext } from '@/theme';
import { injectTestId } from '../testIds';

/** A layer of a sticker in a single color: an SVG path in a view box of 256 by 256. */
interface StickerLayer {
  path: string;
  /** The factor by which the path is scaled. The middle of the view box stays in place. */
  scale?: number;
}

export interface StickerOptions {
  /** Whether to draw the sticker in grey, for something that the user hasn't reached yet. */
  saturate?: boolean;
  sizeOverride?: { width: number; height: number };
  /** Whether to draw only the background layer, in black instead of the event's colors. */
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

/** A sticker of three layers in the event's colors. */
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

// In events with dark colors, grey alone wouldn't be a visible difference.
const styles = StyleSheet.create({ faded: { opacity: 0.35 } });
