import { type ReactNode, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';

// The pictures behind the default app's own screens. Each picture fills its parent, and light text is readable on
// every part of it.

type Shades = readonly [from: string, to: string];

const BLUE: Shades = ['#12307F', '#0062D1'];
const NIGHT: Shades = ['#0B1230', '#1C2C66'];
const DUSK: Shades = ['#1B2A78', '#5B3494'];

const WHOLE_FIELD = 'M0 0 H 100 V 100 H 0 Z';

/** From the back to the front. */
const WAVES = [
  'M0 58 C 20 50, 38 52, 56 58 S 88 66, 100 58 V 100 H 0 Z',
  'M0 70 C 18 76, 34 75, 52 68 S 84 62, 100 70 V 100 H 0 Z',
  'M0 80 C 22 73, 44 76, 62 80 S 90 83, 100 77 V 100 H 0 Z',
];

interface DrawingProps {
  shades: Shades;
  /** An SVG path in a view box of 100 by 100. */
  outline?: string;
  children?: ReactNode;
}

function Drawing({ shades: [from, to], outline = WHOLE_FIELD, children }: DrawingProps) {
  // In browsers, ids are shared by all SVGs on the page, and a gradient of a hidden screen can't be used. So each
  // drawing needs an id of its own.
  const id = `shades${useId().replace(/\W/g, '')}`;
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, styles.untouchable]}>
      <Svg width="100%" height="100%" viewBox="0 0 100 100" preserveAspectRatio="none">
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={from} />
            <Stop offset="1" stopColor={to} />
          </LinearGradient>
        </Defs>
        <Path d={outline} fill={`url(#${id})`} />
        {children}
      </Svg>
    </View>
  );
}

export const WavesBackdrop = ({ isDark = false }: { isDark?: boolean }) => (
  <Drawing shades={isDark ? NIGHT : BLUE}>
    {WAVES.map((outline) => (
      <Path key={outline} d={outline} fill={NIGHT[0]} fillOpacity={0.16} />
    ))}
  </Drawing>
);

export const ErrorBackdrop = () => <Drawing shades={DUSK} />;

/** A band whose lower edge is a wave. */
export const HeaderWave = ({ tintColor }: { tintColor?: string }) => (
  <Drawing
    shades={tintColor ? [tintColor, tintColor] : BLUE}
    outline="M0 0 H 100 V 86 C 84 104, 66 102, 48 94 S 16 86, 0 96 Z"
  />
);

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
