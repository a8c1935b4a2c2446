import { type ReactNode, useContext, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { getTextColor, getTextColorOnDarkOrLight, ThemeContext } from '@/theme';
import { resolveTestId } from '../testIds';

interface Props {
  /** Headings that show one after the other, in a loop. */
  headers?: string[];
  body?: string;
  /** Shows between the heading and the body, such as a spinner. */
  children?: ReactNode;
  testID?: string;
  /** The color behind the texts. Overrides `onDark`. */
  backgroundColor?: string;
  onDark?: boolean;
  styleOverrides?: { header?: StyleProp<TextStyle>; body?: StyleProp<TextStyle> };
}

const NO_HEADERS: string[] = [];

/** Texts that show during a long operation. */
export function LoadingText({
  headers = NO_HEADERS,
  body,
  children,
  testID = 'loadingText',
  backgroundColor,
  onDark = false,
  styleOverrides = {},
}: Props) {
  const { theme } = useContext(ThemeContext);
  const { turn, offset, opacity } = useHeaderCycle(headers.length);
  const header = headers[turn % headers.length] ?? '';
  const color = backgroundColor
    ? getTextColor(theme, backgroundColor)
    : getTextColorOnDarkOrLight(theme, onDark);

  return (
    <>
      <Animated.View style={{ opacity, transform: [{ translateY: offset }] }}>
        <Text
          role="heading"
          aria-label={header}
          style={[theme.text.h2, styles.header, { color }, styleOverrides.header]}
          {...resolveTestId({ testID }, '-title')}
        >
          {header}
        </Text>
      </Animated.View>
      {children}
      {body ? (
        <Text
          style={[theme.text.body2, styles.body, { color }, styleOverrides.body]}
          {...resolveTestId({ testID }, '-body')}
        >
          {body}
        </Text>
      ) : null}
    </>
  );
}

/**
 * Animates the headings in a loop: each one fades in, moves up and fades out before the next one. `turn` counts the
 * headings shown so far.
 */
function useHeaderCycle(headerCount: number) {
  const [turn, setTurn] = useState(0);
  const [offset] = useState(() => new Animated.Value(0));
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!headerCount) return;
    const animate = (value: Animated.Value, toValue: number, duration: number) =>
      Animated.timing(value, {
        toValue,
        duration,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: false,
      });

    let cycle: Animated.CompositeAnimation;
    const startCycle = () => {
      offset.setValue(0);
      cycle = Animated.sequence([
        animate(opacity, 1, 75),
        animate(offset, -40, 3000),
        animate(opacity, 0, 700),
      ]);
      cycle.start(({ finished }) => {
        if (!finished) return;
        setTurn((current) => current + 1);
        startCycle();
      });
    };
    startCycle();
    return () => cycle.stop();
  }, [headerCount, offset, opacity]);

  return { turn, offset, opacity };
}

const styles = StyleSheet.create({
  header: { textAlign: 'center', marginBottom: 32, minHeight: 34 },
  body: { marginTop: 20 },
});
