import { useContext, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { ThemeContext } from '@/theme';

/** Fades out the end of a truncated text, since its container may cut through the middle of a line. */
export function FadingEdge({ backgroundColor }: { backgroundColor?: string }) {
  const { base } = useContext(ThemeContext).theme.colors;
  const id = `fade${useId().replace(/\W/g, '')}`;
  return (
    <View aria-hidden style={styles.edge}>
      <Svg width="100%" height="100%">
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={backgroundColor ?? base} stopOpacity={0} />
            <Stop offset="0.85" stopColor={backgroundColor ?? base} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  edge: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 32, pointerEvents: 'none' },
});
