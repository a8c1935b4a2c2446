import { useMemo } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useStylesContext } from '@/theme';
import { isRecord } from '@/theme/records';
import { HtmlText, type TagsStyles } from '../html/HtmlText';
import { type HtmlRow, parseHtmlRows } from '../html/parseHtmlRows';
import type { EditorData } from '../richText/editorData';
import { handleRTRLink } from '../richText/handleRTRLink';
import { RichTextRenderer } from '../richText/RichTextRenderer';
import { Copy, ExpandableContainer } from './ExpandableContainer';
import { FadingEdge } from './FadingEdge';
import type { ReadMoreToggleOptions } from './ReadMoreToggle';

interface Props extends Omit<ReadMoreToggleOptions, 'toggleStyleOverride' | 'toggleTextColorOverride'> {
  /** Formatted text, the same as JSON, or HTML. */
  text?: EditorData | string;
  /** For HTML. */
  textStyle?: StyleProp<TextStyle>;
  /** Of the collapsed text. */
  containerHeight?: number;
  /** The color that the text lies on, where that isn't the theme's base. */
  backgroundColor?: string;
  initiallyExpanded?: boolean;
  onToggle?: (expanded: boolean) => void;
  /** For HTML. */
  tagsStyles?: TagsStyles;
  richTextWrapper?: StyleProp<ViewStyle>;
}

/** A formatted text cut at a height, with a toggle that opens it. */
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
        <Copy
          onHeight={(height) => {
            reportExpanded(height);
            reportCollapsed(Math.min(height, containerHeight));
          }}
        >
          {drawText(true)}
        </Copy>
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

/** Translations are often typed as plain text, whose lines HTML would join. */
const withLineBreaks = (text: string) =>
  /<\/?[a-z]/i.test(text) ? text : text.trim().replace(/\r\n?|\n/g, '<br>');

/** Whatever isn't JSON stays as it is, and so does what is only by chance, like "1.50" or "true". */
function parseJson(text: string): unknown {
  try {
    const value: unknown = JSON.parse(text);
    return typeof value === 'string' || isRecord(value) ? value : text;
  } catch {
    return text;
  }
}
