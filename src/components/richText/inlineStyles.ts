/*
 * Turns a block type and the names of inline styles into a single React Native style. Each name is
 * converted by itself, the results are merged from first to last, and the style of the block type
 * goes on top.
 */
import type { TextStyle } from 'react-native';
import { BlockTypes } from './editorData';

const BODY_TEXT_COLOR = 'rgba(26,32,38,0.7)';

const FORMATS: Record<string, TextStyle | undefined> = {
  bold: { fontWeight: 'bold' },
  italic: { fontStyle: 'italic' },
  underline: { textDecorationLine: 'underline' },
  strikethrough: { textDecorationLine: 'line-through' },
};

const HEADINGS: Record<string, TextStyle | undefined> = {
  [BlockTypes.HEADER_THREE]: { fontSize: 18 },
  [BlockTypes.HEADER_FOUR]: { fontSize: 14 },
  [BlockTypes.HEADER_FIVE]: { fontSize: 12, textTransform: 'uppercase' },
};

/** Returns the style of a text with these inline styles. Text colors only apply to headings. */
export function getTextStyle(blockType: string, inlineStyles: string[]): TextStyle {
  const style = inlineStyles.map(getInlineStyle).reduce(mergeStyles, {});
  // Spread last, so "color-red" in a paragraph gives way to the body color, while a heading sets
  // no color and stays red.
  return { ...style, ...(HEADINGS[blockType] ?? { color: BODY_TEXT_COLOR }) };
}

function getInlineStyle(name: string): TextStyle {
  if (!name.includes('color')) return FORMATS[name.toLowerCase()] ?? {};
  const [kind, color] = name.split('-');
  if (kind === 'color') return { color };
  return kind === 'bgcolor' ? { backgroundColor: color } : {};
}

function mergeStyles(style: TextStyle, next: TextStyle): TextStyle {
  // A plain spread would keep only the later decoration, so underline followed by strikethrough
  // needs one combined value.
  const isDecoratedTwice = style.textDecorationLine && next.textDecorationLine;
  return { ...style, ...next, ...(isDecoratedTwice && { textDecorationLine: 'underline line-through' }) };
}
