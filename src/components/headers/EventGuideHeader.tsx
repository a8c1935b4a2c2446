import { type ReactElement, useContext, useMemo } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { ThemeContext, useStylesContext } from '@/theme';
import { injectTestId } from '../testIds';
import { getBlackOrWhite } from './headerColors';
import { calculateEventGuideHeaderHeight } from './headerHeights';
import { ProgressiveHeaderImage } from './ProgressiveHeaderImage';
import { StatusBarBackground } from './StatusBarBackground';
import { createScrollInterpolations, type ScrollOffset } from './scrollInterpolations';
import { TITLE_TEXT_PROPS } from './TextHeader';
import { useOpenPhoto } from './useOpenPhoto';
import { useSettledHeader } from './useSettledHeader';

export interface EventGuideHeaderProps {
  title: string;
  /** An element above the picture. Its component must declare its height: see `HeaderPartDeclaration`. */
  banner?: ReactElement | null;
  /** The URL of the event's image. */
  headerImage?: string | null;
  headerImageAccessibilityLabel?: string;
  /** By default, a press shows the image in full screen. */
  headerImageOnPress?: () => void;
  /** The label of the image in full screen. */
  eventImageAccessibilityLabel?: string;
  styleOverrideKey?: string;
}

const DISTANCE = 128;
const TITLE_LIFT = 8;

/** The tall header of the event guide. When it has collapsed, only the title is left. */
export function EventGuideHeader(props: EventGuideHeaderProps & { yOffset: ScrollOffset }) {
  const { title, banner, headerImage, styleOverrideKey, yOffset } = props;
  const { h3 } = useContext(ThemeContext).theme.text;
  const { navigation, headers } = useStylesContext(styleOverrideKey).styles;
  const { curtain } = navigation.eventGuideHeader;
  const openPhoto = useOpenPhoto(styleOverrideKey);
  const {
    banner: bannerHeight,
    headerImage: imageHeight,
    overallHeight,
  } = calculateEventGuideHeaderHeight(props);
  const titleTop = bannerHeight + imageHeight;
  useSettledHeader(yOffset, DISTANCE);

  const motion = useMemo(() => {
    const { animateTranslation, animateFadeOut, animateScale } = createScrollInterpolations(yOffset);
    return {
      rise: animateTranslation(DISTANCE, 0, -(titleTop + TITLE_LIFT)),
      banner: [animateFadeOut(DISTANCE), animateTranslation(DISTANCE)],
      image: [animateFadeOut(DISTANCE), animateTranslation(DISTANCE, bannerHeight, -imageHeight)],
      title: animateScale(DISTANCE),
    };
  }, [yOffset, titleTop, bannerHeight, imageHeight]);

  const enlarge = (imageUri: string) => () =>
    openPhoto({ imageUri, imageAccessibilityLabel: props.eventImageAccessibilityLabel });

  return (
    <>
      <StatusBarBackground styleOverrideKey={styleOverrideKey} backgroundColor={curtain.backgroundColor} />
      <Animated.View style={[curtain, { height: overallHeight }, motion.rise]} />
      {banner && <Animated.View style={[styles.layer, motion.banner]}>{banner}</Animated.View>}
      {headerImage ? (
        <Animated.View style={[headers.bannerImage.outerContainer, motion.image]}>
          <ProgressiveHeaderImage
            imageSource={headerImage}
            placeholderName="event_guide_placeholder"
            accessibilityLabel={props.headerImageAccessibilityLabel}
            onPress={props.headerImageOnPress ?? enlarge(headerImage)}
            style={headers.bannerImage.image}
          />
        </Animated.View>
      ) : null}
      <Animated.View style={[styles.layer, { top: titleTop }, motion.rise]}>
        <Animated.Text
          {...TITLE_TEXT_PROPS}
          {...injectTestId('Header-titleText')}
          adjustsFontSizeToFit
          style={[h3, styles.title, { color: getBlackOrWhite(curtain.backgroundColor) }, motion.title]}
        >
          {title}
        </Animated.Text>
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, width: '100%' },
  title: { marginVertical: 4, marginHorizontal: 10, textAlign: 'center' },
});
