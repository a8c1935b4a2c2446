import { StyleSheet, Text, type TextProps, useWindowDimensions } from 'react-native';

/** The horizontal margins of the page and the title, on both sides together. */
const MARGINS = 96;

/** The estimated width of a letter, as a share of the font size. */
const LETTER_WIDTH = 0.6;

/** A word in Latin, Greek or Cyrillic letters. Other scripts can break lines between any two characters. */
const WORD = /[a-z\u00C0-\u04FF]+/gi;

/**
 * A page's large title. To keep its longest word on one line, the title shrinks, or grows less with the system's font
 * size.
 */
export function LoginTitle({ children, style, ...others }: TextProps & { children: string }) {
  const room = useWindowDimensions().width - MARGINS;
  const letters = Math.max(1, ...(children.match(WORD) ?? []).map((word) => word.length));
  const fontSize = Math.floor(room / (letters * LETTER_WIDTH));
  const given = StyleSheet.flatten(style) ?? {};
  const shrinking = fontSize / (given.fontSize ?? fontSize);
  const smaller = { fontSize, lineHeight: given.lineHeight && Math.ceil(given.lineHeight * shrinking) };
  return (
    <Text
      role="heading"
      maxFontSizeMultiplier={Math.min(Math.max(shrinking, 1), 1.5)}
      {...others}
      style={[style, shrinking < 1 && smaller]}
    >
      {children}
    </Text>
  );
}
