import { memo, useContext, useMemo } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { ThemeContext, useStylesContext } from '@/theme';
import { scaleWithFontSize } from '../device/scaleWithFontSize';
import { injectTestId } from '../testIds';
import { FittedLine } from './FittedLine';
import { HeaderTitleContainer, type HeaderTitleProps } from './HeaderTitleContainer';
import { getBlackOrWhite } from './headerColors';
import { COLLAPSED_SCALE, createScrollInterpolations } from './scrollInterpolations';

export const TITLE_TEXT_PROPS = { role: 'heading', numberOfLines: 1, maxFontSizeMultiplier: 1.5 } as const;

/**
 * Returns how far a title shrinks before it takes a second line. A single word would be broken there, so it shrinks
 * further.
 */
const getMinScale = (title: string) => (title.includes(' ') ? 2 / 3 : 0.6 / scaleWithFontSize(1));

/** A title that shrinks when the header collapses. If there is a scroll title, that one takes its place. */
export const TextHeader = memo(function TextHeader({
  title,
  scrollTitle,
  yOffset,
  completedScrollDistance: distance,
  style,
  styleOverrideKey,
  isCompact,
}: HeaderTitleProps & { isCompact?: boolean }) {
  const { h3 } = useContext(ThemeContext).theme.text;
  const { container } = useStylesContext(styleOverrideKey).styles.navigation.animatedHeader;
  const motion = useMemo(() => {
    const { animateScale, animateFadeIn, animateFadeOut } = createScrollInterpolations(yOffset);
    return {
      shrink: animateScale(distance),
      leave: animateFadeOut(distance / 2),
      enter: animateFadeIn(distance / 2),
    };
  }, [yOffset, distance]);
  const look = [h3, styles.title, { color: getBlackOrWhite(container.backgroundColor) }];
  // This text has its final font size. A text that is only scaled down can't use the full width of its line.
  const scrolledLook = [look, { fontSize: h3.fontSize * COLLAPSED_SCALE }];

  return (
    <HeaderTitleContainer style={style} styleOverrideKey={styleOverrideKey}>
      <FittedLine
        minScale={isCompact ? 0.75 : getMinScale(title)}
        style={[styles.fullWidth, isCompact && styles.closeToButtons]}
      >
        <Animated.Text
          {...TITLE_TEXT_PROPS}
          {...injectTestId('Header-titleText')}
          {...(isCompact && { maxFontSizeMultiplier: 1.2 })}
          numberOfLines={2}
          style={[
            look,
            isCompact && styles.compact,
            motion.shrink,
            scrollTitle ? motion.leave : styles.opaque,
          ]}
        >
          {title}
        </Animated.Text>
      </FittedLine>
      {scrollTitle ? (
        <Animated.Text
          {...TITLE_TEXT_PROPS}
          {...injectTestId('Header-scrollTitleText')}
          // Only repeats what has scrolled out of view.
          aria-hidden
          style={[scrolledLook, styles.fullWidth, styles.margins, motion.enter]}
        >
          {scrollTitle}
        </Animated.Text>
      ) : null}
    </HeaderTitleContainer>
  );
});

/** A smaller title for the narrow space between two text buttons. */
export const CompactTextHeader = (props: HeaderTitleProps) => <TextHeader {...props} isCompact />;

const styles = StyleSheet.create({
  fullWidth: { position: 'absolute', left: 0, right: 0 },
  margins: { marginHorizontal: 10 },
  // The accent of a Greek capital is to the left of the letter's box, and would be cut off without the padding.
  title: { textAlign: 'center', paddingHorizontal: 3 },
  compact: { fontSize: 17, lineHeight: 19 },
  // Text buttons have a padding of their own, so the title can be closer to them.
  closeToButtons: { left: -8, right: -8 },
  opaque: { opacity: 1 },
});
