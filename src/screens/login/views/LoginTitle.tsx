import { StyleSheet, Text, type TextProps, useWindowDimensions } from 'react-native';

/** Of the page and the title, on both sides together. */
const MARGINS = 96;

/** As a share of the font's size. */
const LETTER_WIDTH = 0.6;

/** In Latin, Greek or Cyrillic letters. The other scripts break their lines between any two signs. */
const WORD = /[a-z\u00C0-\u04FF]+/gi;

/** A page's large title, which shrinks, or grows less with the phone's texts, before its longest word would be broken. */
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
