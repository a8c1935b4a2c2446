import { useMemo } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { Icon } from '../icons/Icon';
import { findPlaceholderImage } from '../images/placeholderImages';
import { injectTestId } from '../testIds';
import { HeaderTitleContainer, type HeaderTitleProps } from './HeaderTitleContainer';
import { PHOTO_OVERHANG } from './headerHeights';
import { ProgressiveHeaderImage } from './ProgressiveHeaderImage';
import { createScrollInterpolations } from './scrollInterpolations';
import { TITLE_TEXT_PROPS } from './TextHeader';
import { useOpenPhoto } from './useOpenPhoto';

/** A photo that is replaced by the name when the header collapses. */
export function PhotoHeader(props: HeaderTitleProps) {
  const { title, scrollTitle, yOffset, completedScrollDistance: distance, style, styleOverrideKey } = props;
  const { titleText, titleImageContainer } =
    useStylesContext(styleOverrideKey).styles.navigation.animatedHeader;
  const motion = useMemo(() => {
    const { animateScale, animateFadeIn, animateFadeOut, interpolate } = createScrollInterpolations(yOffset);
    return {
      name: [animateScale(distance), animateFadeIn(distance / 2)],
      photo: {
        ...animateFadeOut(distance),
        transform: [
          { translateY: interpolate(0, distance, 0, -PHOTO_OVERHANG) },
          // Moves the faded photo away, because it would take presses on the content below it.
          { translateY: interpolate(distance, distance + 1, 0, -4 * PHOTO_OVERHANG) },
        ],
      },
    };
  }, [yOffset, distance]);
  if (!props.headerImage) return null;

  const name = scrollTitle || title;
  return (
    <HeaderTitleContainer style={style} styleOverrideKey={styleOverrideKey}>
      {name ? (
        <Animated.Text
          {...TITLE_TEXT_PROPS}
          {...injectTestId(name === title ? 'Header-titleText' : 'Header-scrollTitleText')}
          onPress={props.headerImageOnPress}
          style={[titleText, styles.name, motion.name]}
        >
          {name}
        </Animated.Text>
      ) : null}
      <Animated.View style={[titleImageContainer, styles.photoBox, motion.photo]}>
        <HeaderPhoto {...props} />
      </Animated.View>
    </HeaderTitleContainer>
  );
}

function HeaderPhoto({
  headerImage,
  headerImageAccessibilityLabel: label,
  headerImageEditable,
  headerImageOnPress,
  headerImagePlaceholder,
  headerImageStyle = 'profile',
  showBorder,
  styleOverrideKey,
}: HeaderTitleProps) {
  const { titleImage, titleImageEdit } = useStylesContext(styleOverrideKey).styles.navigation.animatedHeader;
  const openPhoto = useOpenPhoto(styleOverrideKey);
  const shape = titleImage[headerImageStyle];

  if (typeof headerImage !== 'string') {
    return (
      <Pressable
        {...injectTestId('header-image')}
        // The element that replaces the photo may be a button itself, which must not be inside another one.
        role={headerImageOnPress ? 'button' : 'group'}
        aria-label={label}
        onPress={headerImageOnPress}
        style={shape}
      >
        <View {...injectTestId('header-image-custom-component')} style={styles.filling}>
          {headerImage}
        </View>
      </Pressable>
    );
  }

  const enlarge = findPlaceholderImage(headerImage)
    ? undefined
    : () => openPhoto({ imageUri: headerImage, imageAccessibilityLabel: label });
  return (
    <View {...injectTestId('header-image')} style={shape}>
      <ProgressiveHeaderImage
        imageSource={headerImage}
        placeholderName={headerImagePlaceholder}
        accessibilityLabel={label}
        onPress={headerImageOnPress ?? enlarge}
        style={[shape, showBorder && titleImage.connection]}
      />
      {headerImageEditable && (
        <View {...injectTestId('header-image-editable')} style={[titleImageEdit, styles.badge]}>
          <Icon name="photo_medium" color="white" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  name: { flexShrink: 1, marginTop: 0 },
  // The box is as wide as the title, so its shadow would not fit the photo.
  photoBox: { pointerEvents: 'box-none', shadowOpacity: 0, elevation: 0 },
  filling: { flex: 1 },
  badge: { pointerEvents: 'none' },
});
