import { useEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { useScreenReaderEnabled } from '../device/useScreenReaderEnabled';

/** A window onto a text whose two heights the caller measures. With a screen reader it is always open. */
export function useExpandable(initiallyExpanded: boolean) {
  const isScreenReaderOn = useScreenReaderEnabled();
  const [expanded, setExpanded] = useState(initiallyExpanded);
  const [showExpandedText, setShowExpandedText] = useState(false);
  const [collapsedHeight, setCollapsedHeight] = useState(0);
  const [expandedHeight, setExpandedHeight] = useState(0);
  const [height] = useState(() => new Animated.Value(0));
  const hasHeight = useRef(false);

  const isMeasured = collapsedHeight > 0 && expandedHeight > 0;
  const isOpen = expanded || isScreenReaderOn;
  const targetHeight = isOpen ? expandedHeight : collapsedHeight;

  useEffect(() => {
    if (!isMeasured) return;
    if (isOpen) setShowExpandedText(true);
    const animation = Animated.timing(height, {
      toValue: targetHeight,
      // The first height is no change to be seen.
      duration: hasHeight.current ? 300 : 0,
      easing: Easing.out(Easing.quad),
      useNativeDriver: false,
    });
    hasHeight.current = true;
    animation.start(({ finished }) => finished && setShowExpandedText(isOpen));
    return () => animation.stop();
  }, [isMeasured, isOpen, targetHeight, height]);

  return {
    /** What people have chosen. */
    expanded,
    setExpanded,
    /** Whether the text is drawn without its line limit. */
    showExpandedText,
    /** Whether there is more than the collapsed form shows. */
    truncated: isMeasured && !isScreenReaderOn && expandedHeight > collapsedHeight,
    setCollapsedHeight,
    setExpandedHeight,
    heightAnimStyle: { height },
  };
}
