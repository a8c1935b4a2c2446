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
  /** Draws the icon in its own colors. */
  useOriginalColor?: boolean;
  /** Its size and tint win over those of the name and of `color`. */
  style?: StyleProp<ImageStyle>;
}

const FIELD = 256;
const OWN_SIZE = { width: 24, height: 24 };
const OWN_COLOR = '#5B6670';

/** Pins on a floor plan: a drawing on a disc of their own color. */
const MARKER_COLORS: { [Name in IconName]?: string } = Object.fromEntries(
  Object.values(MARKER_TYPES_DATA).map(({ iconName, iconColor }) => [iconName, iconColor]),
);

/** Tells the names that event data may hold from those that have a picture. */
export const isIconName = (name: string): name is IconName => Object.hasOwn(iconPaths, name);

const Marker = ({ path, color }: { path: string; color: string }) => (
  <>
    <Circle cx={FIELD / 2} cy={FIELD / 2} r={FIELD / 2} fill={color} />
    <Path d={path} fill="#1A2026" transform={`translate(${FIELD * 0.2} ${FIELD * 0.2}) scale(0.6)`} />
  </>
);

export function Icon({ name, color = 'black', useOriginalColor = false, style, ...others }: IconProps) {
  const { styles } = useStylesContext();
  const sizes: Partial<Record<string, ImageStyle>> = styles.icons ?? {};
  const sizeWord = name.slice(name.lastIndexOf('_') + 1);
  const { tintColor, ...box } = StyleSheet.flatten<ImageStyle>([OWN_SIZE, sizes[sizeWord], style]);
  const markerColor = useOriginalColor && !tintColor ? MARKER_COLORS[name] : undefined;
  return (
    <View
      role={others['aria-label'] || others.accessibilityLabel ? 'img' : undefined}
      {...others}
      style={box as ViewProps['style']}
    >
      <Svg width="100%" height="100%" viewBox={`0 0 ${FIELD} ${FIELD}`}>
        {markerColor ? (
          <Marker path={iconPaths[name]} color={markerColor} />
        ) : (
          <Path d={iconPaths[name]} fill={tintColor ?? (useOriginalColor ? OWN_COLOR : color)} />
        )}
      </Svg>
    </View>
  );
}
