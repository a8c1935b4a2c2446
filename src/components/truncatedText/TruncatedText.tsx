import type { StyleProp, TextStyle } from 'react-native';
import { useStylesContext } from '@/theme';
import { ExpandableContainer, MeasuredCopy } from './ExpandableContainer';
import { HtmlStrippedText } from './HtmlStrippedText';
import type { ReadMoreToggleOptions } from './ReadMoreToggle';

interface Props extends ReadMoreToggleOptions {
  /** The text, whose HTML markup is removed. */
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  /** Maximum number of lines of the collapsed text. */
  numberOfLines?: number;
  initiallyExpanded?: boolean;
  /** Called after each press on the button that expands and collapses the text, whether it shows an icon or a label. */
  onIconClicked?: (expanded: boolean) => void;
  showSideBar?: boolean;
  enableClickableLinks?: boolean;
}

/** A plain text that is truncated to a few lines, with a button that expands it. */
export function TruncatedText({
  text = '',
  textStyle,
  numberOfLines = 4,
  onIconClicked,
  showSideBar,
  enableClickableLinks,
  testID = 'truncated-text',
  ...others
}: Props) {
  const styles = useStylesContext().styles.truncatedText;
  const content = { text, showSideBar, enableClickableLinks, style: [styles.text, textStyle] };
  return (
    <ExpandableContainer
      {...others}
      testID={testID}
      onToggle={onIconClicked}
      renderCopies={(reportCollapsed, reportExpanded) => (
        <>
          <MeasuredCopy onHeight={reportCollapsed}>
            <HtmlStrippedText {...content} numberOfLines={numberOfLines} />
          </MeasuredCopy>
          <MeasuredCopy onHeight={reportExpanded}>
            <HtmlStrippedText {...content} />
          </MeasuredCopy>
        </>
      )}
    >
      {(showExpandedText) => (
        <HtmlStrippedText
          {...content}
          numberOfLines={showExpandedText ? undefined : numberOfLines}
          testID={`${testID}-text`}
        />
      )}
    </ExpandableContainer>
  );
}
