import type { StyleProp, TextStyle } from 'react-native';
import { useStylesContext } from '@/theme';
import { Copy, ExpandableContainer } from './ExpandableContainer';
import { HtmlStrippedText } from './HtmlStrippedText';
import type { ReadMoreToggleOptions } from './ReadMoreToggle';

interface Props extends ReadMoreToggleOptions {
  /** Its markup is left out. */
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  /** Of the collapsed text. */
  numberOfLines?: number;
  initiallyExpanded?: boolean;
  /** Called after each press on the toggle, be it an icon or not. */
  onIconClicked?: (expanded: boolean) => void;
  showSideBar?: boolean;
  enableClickableLinks?: boolean;
}

/** A plain text cut to a few lines, with a toggle that opens it. */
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
          <Copy onHeight={reportCollapsed}>
            <HtmlStrippedText {...content} numberOfLines={numberOfLines} />
          </Copy>
          <Copy onHeight={reportExpanded}>
            <HtmlStrippedText {...content} />
          </Copy>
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
