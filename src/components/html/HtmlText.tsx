import { useContext } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { ThemeContext } from '@/theme';
import { LinkText } from '../links/LinkText';
import { resolveTestId } from '../testIds';
import type { HtmlRow, HtmlRun } from './parseHtmlRows';

export type TagsStyles = Record<string, StyleProp<TextStyle>>;

interface Props {
  rows: HtmlRow[];
  style?: StyleProp<TextStyle>;
  /** Text styles by tag name. They override the default ones. */
  tagsStyles?: TagsStyles;
  testID?: string;
}

const INDENT = 20;

/** Renders the rows of `parseHtmlRows` as native text. */
export function HtmlText({ rows, style, tagsStyles, testID }: Props) {
  const { colors } = useContext(ThemeContext).theme;

  const getTagStyle = (tag: string) => [TAG_STYLES[tag], tagsStyles?.[tag]];

  const drawRun = ({ id, text, tags, href }: HtmlRun) => {
    const runStyle = tags.map(getTagStyle);
    return href ? (
      <LinkText key={id} url={href} style={[{ color: colors.action }, runStyle]}>
        {text}
      </LinkText>
    ) : (
      <Text key={id} style={runStyle}>
        {text}
      </Text>
    );
  };

  const drawRow = ({ id, tag, depth, marker, isLast, runs }: HtmlRow) => {
    const textStyle = [{ color: colors.fontBase }, style, getTagStyle(tag)];
    const indentWidth = INDENT * Math.max(0, marker ? depth - 1 : depth);
    return (
      <View key={id} style={[styles.row, isLast && styles.last, { paddingLeft: indentWidth }]}>
        {marker && <Text style={[textStyle, styles.marker]}>{marker}</Text>}
        <Text style={[textStyle, styles.text]}>{runs.map(drawRun)}</Text>
      </View>
    );
  };

  return <View {...resolveTestId({ testID })}>{rows.map(drawRow)}</View>;
}

const heading = (fontSize: number): TextStyle => ({
  fontSize,
  lineHeight: Math.round(fontSize * 1.3),
  fontWeight: 'bold',
  marginBottom: 8,
});
const bold: TextStyle = { fontWeight: 'bold' };
const italic: TextStyle = { fontStyle: 'italic' };
const underlined: TextStyle = { textDecorationLine: 'underline' };
const struckThrough: TextStyle = { textDecorationLine: 'line-through' };

const TAG_STYLES: Record<string, TextStyle | undefined> = {
  p: { marginBottom: 12 },
  li: { marginBottom: 4 },
  h1: heading(22),
  h2: heading(20),
  h3: heading(18),
  h4: heading(16),
  h5: heading(15),
  h6: heading(13),
  th: bold,
  b: bold,
  strong: bold,
  i: italic,
  em: italic,
  u: underlined,
  ins: underlined,
  a: underlined,
  s: struckThrough,
  strike: struckThrough,
  del: struckThrough,
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  last: { marginBottom: 8 },
  marker: { minWidth: INDENT },
  text: { flex: 1 },
});
