import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { ThemeContext } from '@/theme';

interface Props {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Three waves across a field of 100 by 100, from the one behind to the one in front. */
const WAVES = [
  { outline: 'M0 58 C 20 48, 38 50, 56 58 S 88 68, 100 58 V 100 H 0 Z', opacity: 0.12 },
  { outline: 'M0 72 C 18 80, 34 78, 52 69 S 84 62, 100 72 V 100 H 0 Z', opacity: 0.2 },
  { outline: 'M0 88 C 22 78, 44 82, 62 88 S 90 92, 100 84 V 100 H 0 Z', opacity: 0.3 },
];

/** Waves in the color of the brand: what stands behind the app's own messages outside events. */
export function LandingPageBackground({ style, children }: Props) {
  const { colors } = useContext(ThemeContext).theme;
  return (
    <View style={[{ backgroundColor: colors.base }, style]}>
      <Svg
        width="100%"
        height="100%"
        viewBox="0 0 100 100"
        preserveAspectRatio="none"
        style={StyleSheet.absoluteFill}
        aria-hidden
      >
        {WAVES.map(({ outline, opacity }) => (
          <Path key={outline} d={outline} fill={colors.primary} fillOpacity={opacity} />
        ))}
      </Svg>
      {children}
    </View>
  );
}
