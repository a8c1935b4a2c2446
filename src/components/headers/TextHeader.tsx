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

/** Several words take a second line before they shrink further. One would be broken, so it shrinks on. */
const getMinScale = (title: string) => (title.includes(' ') ? 2 / 3 : 0.6 / scaleWithFontSize(1));

/** A title that shrinks as the header collapses, and gives way to the scroll title if there is one. */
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
  // Set in its final size, since a text that is scaled down leaves a part of its line empty.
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
          // It only repeats what has scrolled out of sight.
          aria-hidden
          style={[scrolledLook, styles.fullWidth, styles.margins, motion.enter]}
        >
          {scrollTitle}
        </Animated.Text>
      ) : null}
    </HeaderTitleContainer>
  );
});

/** For the little room between two text buttons. */
export const CompactTextHeader = (props: HeaderTitleProps) => <TextHeader {...props} isCompact />;

const styles = StyleSheet.create({
  fullWidth: { position: 'absolute', left: 0, right: 0 },
  margins: { marginHorizontal: 10 },
  // The accent of a Greek capital stands before its letter's box.
  title: { textAlign: 'center', paddingHorizontal: 3 },
  compact: { fontSize: 17, lineHeight: 19 },
  // Text buttons have room of their own around them.
  closeToButtons: { left: -8, right: -8 },
  opaque: { opacity: 1 },
});
