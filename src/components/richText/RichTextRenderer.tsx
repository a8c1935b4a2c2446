import { useContext, useMemo } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { filterStrings } from '@/services/lists';
import { Logger } from '@/services/logging/logger';
import { blendOver, getTextColor, isColor, isReadable, ThemeContext } from '@/theme';
import { asRecord } from '@/theme/records';
import { LinkText } from '../links/LinkText';
import { BlockTypes, type EditorEntity, ENTITY_TYPES } from './editorData';
import { type PresetColor, replaceInlineColors } from './inlineColors';
import { migrations } from './migrations';
import { layOutRichText, type RichTextRow, type TextSpan, type TextSpanGroup } from './richTextRows';

const PARAGRAPH_SPACING = 5;
const LIST_INDENT_WIDTH = 20;
const HYPERLINK_COLOR = '#2400f8';
const NO_COLORS: PresetColor[] = [];

const logger = new Logger('RichTextRenderer');

interface Props {
  /** `EditorData` of any version. May be malformed. */
  editorData: unknown;
  /** Style that overrides the style of all text. */
  externalStyle?: StyleProp<TextStyle>;
  presetColors?: PresetColor[];
  options?: {
    stylePreferences?: { paragraphSpacing?: number; listIndentWidth?: number; hyperlinkColor?: string };
  };
  /** Called when a link is pressed. */
  handleEntity?: (entity: EditorEntity) => unknown;
  testID?: string;
}

/**
 * Renders formatted text that the organisers' editor has saved. Paragraphs and list items are direct children of the
 * caller's container.
 */
export function RichTextRenderer({
  editorData,
  externalStyle,
  presetColors = NO_COLORS,
  options,
  handleEntity = () => undefined,
}: Props) {
  const { theme } = useContext(ThemeContext);
  const rows = useMemo(() => readRows(editorData, presetColors), [editorData, presetColors]);
  const { paragraphSpacing, listIndentWidth, hyperlinkColor } = options?.stylePreferences ?? {};
  const marginBottom = paragraphSpacing || PARAGRAPH_SPACING;
  const indent = listIndentWidth || LIST_INDENT_WIDTH;

  // Returns a readable text color if the saved one isn't readable. The editor's colors are made for white, while the
  // block or the text's own background may be dark.
  function getStyleInBlock({ color = 'black', backgroundColor }: TextStyle) {
    const { base, baseIsCloseToWhite } = theme.colors;
    const background = isColor(backgroundColor) ? blendOver(base, backgroundColor) : base;
    const isFine = baseIsCloseToWhite && (background === base || isReadable(String(color), background));
    return !isFine && { color: getTextColor(theme, background) };
  }

  const drawSection = ({ id, text, style }: TextSpan) => (
    <Text key={id} style={[style, getStyleInBlock(style), externalStyle]}>
      {text}
    </Text>
  );

  const drawGroup = ({ id, entity, sections }: TextSpanGroup) =>
    entity?.type === ENTITY_TYPES.Link ? (
      <LinkText
        key={id}
        url={entity.data?.url ?? ''}
        open={() => handleEntity(entity)}
        style={[styles.link, { color: hyperlinkColor || HYPERLINK_COLOR }, getStyleInBlock({})]}
      >
        {sections.map(drawSection)}
      </LinkText>
    ) : (
      sections.map(drawSection)
    );

  const drawRow = (row: RichTextRow) =>
    'marker' in row ? (
      <View key={row.id} style={[styles.item, { marginBottom, marginLeft: indent * row.depth }]}>
        <View style={{ width: indent }}>
          <Text style={[styles.text, externalStyle, styles.marker]}>{drawSection(row.marker)}</Text>
        </View>
        <View style={styles.itemText}>
          <Text style={[styles.text, externalStyle]}>{row.line.map(drawGroup)}</Text>
        </View>
      </View>
    ) : (
      <View key={row.id} style={{ marginBottom }}>
        <Text style={[styles.text, externalStyle, row.align && { textAlign: row.align }]}>
          {row.line.map(drawGroup)}
        </Text>
      </View>
    );

  return rows.map(drawRow);
}

function readRows(editorData: unknown, presetColors: PresetColor[]): RichTextRow[] {
  // A text such as "2025" becomes a number when it is parsed as JSON.
  if (typeof editorData === 'number') return layOutPlainly([`${editorData}`]);
  try {
    const { content } = migrations(editorData);
    return content?.blocks ? layOutRichText(replaceInlineColors(content, presetColors)) : [];
  } catch (failure) {
    logger.warn('A formatted text is malformed, and shown without its formats', failure);
    const { blocks } = asRecord(asRecord(editorData).content ?? editorData);
    return layOutPlainly(filterStrings(Array.isArray(blocks) && blocks.map((block) => asRecord(block).text)));
  }
}

const layOutPlainly = (paragraphs: string[]): RichTextRow[] =>
  layOutRichText({ blocks: paragraphs.map((text) => ({ type: BlockTypes.PARAGRAPH, text })), entityMap: {} });

const styles = StyleSheet.create({
  // With Android's setting for bold text, text without a `fontWeight` is drawn wider than it was measured, and its end
  // would be missing.
  text: { fontWeight: 'normal' },
  item: { flexDirection: 'row', alignItems: 'baseline' },
  itemText: { flexGrow: 1, width: 0 },
  marker: { textAlign: 'left' },
  link: { textDecorationLine: 'underline' },
});
