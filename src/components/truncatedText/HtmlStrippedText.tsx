import { useContext, useMemo } from 'react';
import { StyleSheet, Text, type TextProps, View } from 'react-native';
import { ThemeContext } from '@/theme';
import { stripHtml } from '../html/stripHtml';
import { TextWithLinks } from '../links/TextWithLinks';

export interface HtmlStrippedTextProps extends Omit<TextProps, 'children'> {
  text?: string;
  /** Whether to show a colored bar beside the text. */
  showSideBar?: boolean;
  /** Whether web addresses in the text are links. */
  enableClickableLinks?: boolean;
}

/** Renders an HTML text without its markup. */
export function HtmlStrippedText({
  text,
  showSideBar,
  enableClickableLinks,
  ...others
}: HtmlStrippedTextProps) {
  const { colors } = useContext(ThemeContext).theme;
  const stripped = useMemo(() => text && stripHtml(text), [text]);
  const content = enableClickableLinks ? (
    <TextWithLinks text={stripped} {...others} />
  ) : (
    <Text {...others}>{stripped}</Text>
  );
  if (!showSideBar) return content;
  return (
    <View style={styles.row}>
      <View style={[styles.bar, { backgroundColor: colors.secondary }]} />
      <View style={styles.text}>{content}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginRight: 12 },
  bar: { width: 4, marginRight: 8 },
  text: { flex: 1 },
});
