import type { ReactNode } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { useStylesContext } from '@/theme';
import { resolveTestId } from '../testIds';
import { ReadMoreToggle, type ReadMoreToggleOptions } from './ReadMoreToggle';
import { useExpandable } from './useExpandable';

interface Props extends ReadMoreToggleOptions {
  initiallyExpanded?: boolean;
  onToggle?: (expanded: boolean) => void;
  /** The look of the text's surroundings while it is open. */
  expandedStyle?: StyleProp<ViewStyle>;
  /** Lies over the lower end of a text that is cut. */
  cutEdge?: ReactNode;
  /** Copies of the text that nobody sees: they are as wide as it is and tell its heights. */
  renderCopies: (reportCollapsed: ReportHeight, reportExpanded: ReportHeight) => ReactNode;
  children: (showExpandedText: boolean) => ReactNode;
}

type ReportHeight = (height: number) => void;

/** Shows the beginning of a long text, and a toggle that opens and closes the rest. */
export function ExpandableContainer({
  initiallyExpanded = false,
  onToggle,
  expandedStyle,
  cutEdge,
  renderCopies,
  children,
  ...toggleOptions
}: Props) {
  const styles = useStylesContext().styles.truncatedText;
  const expandable = useExpandable(initiallyExpanded);
  const { expanded, truncated } = expandable;

  const toggle = () => {
    expandable.setExpanded(!expanded);
    onToggle?.(!expanded);
  };

  return (
    <View style={styles.container} {...resolveTestId(toggleOptions)}>
      <View style={expanded && expandedStyle}>
        <Animated.View style={[styles.expander, expandable.heightAnimStyle]}>
          <View style={styles.textWrapper}>{children(expandable.showExpandedText)}</View>
          {truncated && !expanded && cutEdge}
        </Animated.View>
      </View>
      {truncated && <ReadMoreToggle {...toggleOptions} expanded={expanded} onPress={toggle} />}
      <View
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        pointerEvents="none"
        style={[styles.measurementHider, unreachable]}
      >
        {renderCopies(expandable.setCollapsedHeight, expandable.setExpandedHeight)}
      </View>
    </View>
  );
}

export function Copy({ onHeight, children }: { onHeight: ReportHeight; children: ReactNode }) {
  const { measurement } = useStylesContext().styles.truncatedText;
  return (
    <View style={measurement} onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}>
      {children}
    </View>
  );
}

/** `visibility` keeps the browser's tab key out of the copies' links. */
const unreachable = { opacity: 0, visibility: 'hidden' } as ViewStyle;
