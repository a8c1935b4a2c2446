import { useMemo } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useStylesContext } from '@/theme';
import { isRecord } from '@/theme/records';
import { HtmlText, type TagsStyles } from '../html/HtmlText';
import { type HtmlRow, parseHtmlRows } from '../html/parseHtmlRows';
import type { EditorData } from '../richText/editorData';
import { handleRTRLink } from '../richText/handleRTRLink';
import { RichTextRenderer } from '../richText/RichTextRenderer';
import { ExpandableContainer, MeasuredCopy } from './ExpandableContainer';
import { FadingEdge } from './FadingEdge';
import type { ReadMoreToggleOptions } from './ReadMoreToggle';

interface Props extends Omit<ReadMoreToggleOptions, 'toggleStyleOverride' | 'toggleTextColorOverride'> {
  /** Formatted text as `EditorData`, as `EditorData` in JSON, or as HTML. */
  text?: EditorData | string;
  /** Style of the text, if it is HTML. */
  textStyle?: StyleProp<TextStyle>;
  /** Height of the collapsed text, in points. */
  containerHeight?: number;
  /** The color behind the text. By default the theme's `base` color. */
  backgroundColor?: string;
  initiallyExpanded?: boolean;
  onToggle?: (expanded: boolean) => void;
  /** Styles by tag name, if the text is HTML. */
  tagsStyles?: TagsStyles;
  richTextWrapper?: StyleProp<ViewStyle>;
}

/** A formatted text that is truncated at a fixed height, with a button that expands it. */
export function TruncatedRTRText({
  text,
  textStyle,
  containerHeight = 100,
  backgroundColor,
  tagsStyles,
  richTextWrapper,
  ...others
}: Props) {
  const styles = useStylesContext().styles.truncatedText;
  const { htmlRows, editorData } = useMemo(() => readContent(text), [text]);

  const drawText = (isCopy: boolean) =>
    htmlRows ? (
      <HtmlText
        rows={htmlRows}
        style={[styles.text, textStyle]}
        tagsStyles={tagsStyles}
        testID={isCopy ? undefined : others.testID}
      />
    ) : (
      <RichTextRenderer editorData={editorData} handleEntity={isCopy ? undefined : handleRTRLink} />
    );

  return (
    <ExpandableContainer
      {...others}
      expandedStyle={richTextWrapper}
      cutEdge={<FadingEdge backgroundColor={backgroundColor} />}
      renderCopies={(reportCollapsed, reportExpanded) => (
        <MeasuredCopy
          onHeight={(height) => {
            reportExpanded(height);
            reportCollapsed(Math.min(height, containerHeight));
          }}
        >
          {drawText(true)}
        </MeasuredCopy>
      )}
    >
      {() => drawText(false)}
    </ExpandableContainer>
  );
}

function readContent(text: EditorData | string = ''): { htmlRows?: HtmlRow[]; editorData?: unknown } {
  const content = typeof text === 'string' ? parseJson(text) : text;
  return typeof content === 'string'
    ? { htmlRows: parseHtmlRows(withLineBreaks(content)) }
    : { editorData: content };
}

/**
 * Converts the line breaks of plain text to HTML, which would otherwise join the lines. Translations are often entered
 * as plain text.
 */
const withLineBreaks = (text: string) =>
  /<\/?[a-z]/i.test(text) ? text : text.trim().replace(/\r\n?|\n/g, '<br>');

/**
 * Returns the value of a text in JSON. All other texts are returned as they are, including those that are only valid
 * JSON by chance, such as "1.50" or "true".
 */
function parseJson(text: string): unknown {
  try {
    const value: unknown = JSON.parse(text);
    return typeof value === 'string' || isRecord(value) ? value : text;
  } catch {
    return text;
  }
}
