import {
  type ColorValue,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
} from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { useStylesContext } from '@/theme';
import { MARKER_TYPES_DATA } from '../maps/markerTypes';
import { iconPaths } from './iconPaths.generated';

export type IconName = keyof typeof iconPaths;

export interface IconProps extends Omit<ViewProps, 'style' | 'children'> {
  name: IconName;
  color?: ColorValue;
  /** Whether to draw the icon in its original colors instead of `color`. */
  useOriginalColor?: boolean;
  /** `width` and `height` override the size that belongs to the icon's name. `tintColor` overrides `color`. */
  style?: StyleProp<ImageStyle>;
}

const VIEW_BOX_SIZE = 256;
const DEFAULT_SIZE = { width: 24, height: 24 };
const ORIGINAL_COLOR = '#5B6670';

/** Colors of the discs behind the icons of floor plan markers. */
const MARKER_COLORS: { [Name in IconName]?: string } = Object.fromEntries(
  Object.values(MARKER_TYPES_DATA).map(({ iconName, iconColor }) => [iconName, iconColor]),
);

/** Whether an icon of this name exists. Event data may contain other names. */
export const isIconName = (name: string): name is IconName => Object.hasOwn(iconPaths, name);

const GLYPH_COLOR = '#1A2026';
/** Size of a marker's drawing, as a share of the disc behind it. */
const GLYPH_SHARE = 0.6;
const GLYPH_INSET = (VIEW_BOX_SIZE * (1 - GLYPH_SHARE)) / 2;

const Marker = ({ path, color }: { path: string; color: string }) => (
  <>
    <Circle cx={VIEW_BOX_SIZE / 2} cy={VIEW_BOX_SIZE / 2} r={VIEW_BOX_SIZE / 2} fill={color} />
    <Path
      d={path}
      fill={GLYPH_COLOR}
      transform={`translate(${GLYPH_INSET} ${GLYPH_INSET}) scale(${GLYPH_SHARE})`}
    />
  </>
);

const glyph = StyleSheet.create({
  box: { width: `${GLYPH_SHARE * 100}%`, height: `${GLYPH_SHARE * 100}%`, pointerEvents: 'none' },
});

/**
 * The drawing of a marker without its disc, for a view that draws the disc itself. With hundreds of markers, this
 * renders much faster than `Icon`.
 */
export const MarkerGlyph = ({ name }: { name: IconName }) => (
  <Svg style={glyph.box} viewBox={`0 0 ${VIEW_BOX_SIZE} ${VIEW_BOX_SIZE}`}>
    <Path d={iconPaths[name]} fill={GLYPH_COLOR} />
  </Svg>
);

export function Icon({ name, color = 'black', useOriginalColor = false, style, ...others }: IconProps) {
  const { styles } = useStylesContext();
  const sizes: Partial<Record<string, ImageStyle>> = styles.icons ?? {};
  const sizeWord = name.slice(name.lastIndexOf('_') + 1);
  const { tintColor, ...box } = StyleSheet.flatten<ImageStyle>([DEFAULT_SIZE, sizes[sizeWord], style]);
  const markerColor = useOriginalColor && !tintColor ? MARKER_COLORS[name] : undefined;
  return (
    <View
      role={others['aria-label'] || others.accessibilityLabel ? 'img' : undefined}
      {...others}
      style={box as ViewProps['style']}
    >
      <Svg width="100%" height="100%" viewBox={`0 0 ${VIEW_BOX_SIZE} ${VIEW_BOX_SIZE}`}>
        {markerColor ? (
          <Marker path={iconPaths[name]} color={markerColor} />
        ) : (
          <Path d={iconPaths[name]} fill={tintColor ?? (useOriginalColor ? ORIGINAL_COLOR : color)} />
        )}
      </Svg>
    </View>
  );
}
